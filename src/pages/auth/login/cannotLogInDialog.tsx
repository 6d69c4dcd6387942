import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';

/** Says why somebody can neither log in nor sign up this way. */
export const cannotLogInDialog = (reason: TranslationKey, button: TranslationKey): AlertsModalOptions => ({
  title: t('LoginSystem.cannotRegOrLogin'),
  content: <ButtonsRow size={Sizes.T6} color={Colors.gray} textAlign="center" tx={reason} />,
  middleWord: t(button),
});
