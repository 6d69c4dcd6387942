import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';

/** For a request that moves money and got no reply: it may have gone through, and only the history can tell. */
export const unknownOutcomeDialog = (): AlertsModalOptions => ({
  title: t('Wallet.unknownOutcome'),
  content: t('Wallet.unknownOutcomeAdvice'),
  cancelable: false,
  topWord: t('Wallet.seeHistory'),
  topOnPress: () => navigate('AccountTransactionList'),
  bottomWord: t('General.close'),
});
