import { useLoad } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { loadOwnTransactions } from '@/marketplace/account/ownTransactions';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isWaitingTopUp } from './deposits';
import { PaidAlready } from './PaidAlready';

/** Tells a tutor, who is asked for money, of a top-up that is on its way. Without one it shows nothing. */
export const WaitingTopUp = () => {
  const history = useLoad(loadOwnTransactions, { enabled: AppStatusManager.isUserLogin() });
  const waiting = history.value?.find((row) => isWaitingTopUp(row, serverTime()));
  if (!waiting) return null;
  const text = waiting.ReceiptDue ? 'topUpReceiptDue' : 'topUpUnderWay';
  return <PaidAlready text={t(`Payment.${text}`, { sum: `$${waiting.Amount}` })} />;
};
