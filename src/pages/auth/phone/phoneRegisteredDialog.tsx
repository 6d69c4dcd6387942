import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { storedLoginId } from '@/session/storedLoginId';
import { PhoneNumber } from './PhoneNumber';

const logInWith = async (phoneNo: string): Promise<void> => {
  await storedLoginId.save(phoneNo);
  navigate('StudentLoginPage');
};

/** Says that the number has an account, and leads its owner to the login page. */
export const phoneRegisteredDialog = (phoneNo: string): AlertsModalOptions => ({
  title: t('LoginSystem.phoneReged'),
  content: <PhoneNumber phoneNo={phoneNo} tx="LoginSystem.phoneSolution" />,
  leftWord: t('LoginSystem.back'),
  rightWord: t('LoginSystem.loginNow'),
  rightOnPress: () => void logInWith(phoneNo),
});
