import { useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useWhileOpen } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import type { SocialSignUpInfo } from '@/managers/routeParams/auth';
import { isTutor } from '@/marketplace/account/role';
import { ask } from '@/net/ask';
import { failureText } from '@/net/failureText';
import { requests } from '@/net/requests';
import { logRegistration } from './registrationEvents';

const PHONE_TAKEN = -1007;
const EMAIL_TAKEN = -1101;

interface NewUser {
  phoneNo: string;
  email: string;
  /** Null for a social sign-up, which names its `platform` instead. */
  password: string | null;
  platform?: SocialSignUpInfo['platform'];
  deviceId: string | null;
  couponCode?: string;
  whatsappPhoneno?: string;
}

const SOCIAL_LOGINS = {
  Apple: LoginManager.loginOrRegisterWithApple,
  Google: LoginManager.loginOrRegisterWithGoogle,
  FB: LoginManager.loginOrRegisterWithFb,
};

/** True when these details belong to an account. */
const logIn = async ({ platform, email, password }: NewUser): Promise<boolean> => {
  let isIn = false;
  LoginManager.registerLoginListener((success) => {
    isIn = success;
  });
  if (platform) await SOCIAL_LOGINS[platform.type]();
  else await LoginManager.normalLogin(email, password ?? '');
  return isIn;
};

/** The account of one sign-up: made once, however often the user has to try. */
export const useAccountCreation = () => {
  const whileOpen = useWhileOpen();
  const [hasAccount, setHasAccount] = useState(false);
  /** A request that got no answer may have made the account all the same. */
  const mayExist = useRef(false);

  /** Makes the account and logs its user in. False when that failed, and the user has been told why. */
  const createAccount = async (details: NewUser): Promise<boolean> => {
    if (hasAccount) return true;
    const user = { ...details, email: details.email.replace(/\s/g, '') };
    const outcome = await ask(
      requests.createNewAccount({
        userType: isTutor() ? 'TUTOR' : 'STUDENT',
        nickname: '',
        email: user.email,
        phone: user.phoneNo,
        password: user.password,
        deviceId: user.deviceId,
        couponCode: user.couponCode ?? '',
        platform: user.platform,
        whatsappPhone: user.whatsappPhoneno,
      }),
    );
    if (outcome.kind === 'done') {
      logRegistration(outcome.value.ID, user.platform?.type);
      await LoginManager.enterNewAccount(outcome.value, user.email, Boolean(user.platform));
      setHasAccount(true);
      return true;
    }
    const isTaken = outcome.kind === 'refused' && [PHONE_TAKEN, EMAIL_TAKEN].includes(outcome.code);
    if (mayExist.current && isTaken && (await logIn(user))) {
      setHasAccount(true);
      return true;
    }
    if (outcome.kind === 'noConnection') mayExist.current = true;
    const isEmailTaken = outcome.kind === 'refused' && outcome.code === EMAIL_TAKEN;
    showToast(isEmailTaken ? t('RegistrationDetailPage.emailReged') : failureText(outcome));
    return false;
  };

  // An account that was made is entered even when its page has closed.
  return { hasAccount, createAccount: (details: NewUser) => whileOpen(createAccount(details)) };
};
