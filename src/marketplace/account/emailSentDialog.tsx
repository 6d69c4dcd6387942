import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

/** Tells to which address the verification mail was sent. */
export const emailSentDialog = (email: string): AlertsModalOptions => ({
  content: (
    <ButtonsRow size={Sizes.T8} color={Colors.SecondaryOrange} textAlign="center">
      <Text>{`${t('RegistrationEmailPage.sent')}\n${email}`}</Text>
    </ButtonsRow>
  ),
  middleWord: t('General.confirm'),
});
