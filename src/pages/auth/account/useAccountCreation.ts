import { useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useWhileOpen } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { linkCoupon } from '@/managers/linkCoupon';
import type { SocialSignUpInfo } from '@/managers/routeParams/auth';
import { ask } from '@/net/ask';
import { failureText, NO_CONNECTION } from '@/net/failureText';
import { requests } from '@/net/requests';
import { isReplyLost } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';
import { EMAIL_TAKEN, PHONE_TAKEN } from '../refusals';
import { logRegistration } from './registrationEvents';

interface NewUser {
  phoneNo: string;
  email: string;
  /** Null for a social sign-up, which names its `platform` instead. */
  password: string | null;
  platform?: SocialSignUpInfo['platform'];
  deviceId: string | null;
  /** A social sign-up has none. */
  couponCode?: string;
  whatsappPhoneno?: string;
}

type Recovery = 'recovered' | 'notMade' | 'noConnection';

/**
 * Logs in to an account that may exist although the reply to its creation was lost. The verified phone number or the
 * outside identity finds it; the e-mail address alone wouldn't do, as it may belong to an older account.
 */
const recover = async ({ platform, phoneNo, email, password }: NewUser): Promise<Recovery> => {
  let result: Recovery = 'noConnection';
  LoginManager.registerLoginListener((success, _status, _block, code) => {
    const ID = AppStatusManager.getId();
    if (success && ID) {
      logRegistration(ID, platform?.type);
      AppStatusManager.setAccountCreateDate(serverTime());
      result = 'recovered';
    } else if (code !== NO_CONNECTION) result = 'notMade';
  });
  if (platform) await LoginManager.loginWithIdentity(platform.type, { token: platform.id, email });
  else await LoginManager.normalLogin(phoneNo, password ?? '');
  return result;
};

/** Creates the account of one sign-up: only once, however often the user has to try. */
export const useAccountCreation = () => {
  const whileOpen = useWhileOpen();
  const [hasAccount, setHasAccount] = useState(false);
  /** True after a lost reply: the server may have made the account. */
  const mayExist = useRef(false);

  /** Makes the account and logs its user in. False when that failed, and the user has been told why. */
  const createAccount = async (details: NewUser): Promise<boolean> => {
    if (hasAccount) return true;
    const user = { ...details, email: details.email.replace(/\s/g, '') };
    const noteAccount = () => {
      setHasAccount(true);
      // Only the form of a sign-up by phone sends a link's coupon.
      if (!user.platform) linkCoupon.forget();
    };
    const asTutor = isTutor();
    const userId = AppStatusManager.getId();
    const outcome = await ask(
      requests.createNewAccount({
        userType: asTutor ? 'TUTOR' : 'STUDENT',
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
    // The user has changed the role or the account meanwhile: leave that as it is.
    if (asTutor !== isTutor() || AppStatusManager.getId() !== userId) return false;
    if (outcome.kind === 'done') {
      logRegistration(outcome.value.ID, user.platform?.type);
      await LoginManager.enterNewAccount(outcome.value, user.email, Boolean(user.platform));
      noteAccount();
      return true;
    }
    const isTaken = outcome.kind === 'refused' && [PHONE_TAKEN, EMAIL_TAKEN].includes(outcome.code);
    const isLost = isReplyLost(outcome);
    if (isLost) mayExist.current = true;
    const recovery = isLost || (mayExist.current && isTaken) ? await recover(user) : undefined;
    if (recovery === 'noConnection') {
      showToast(failureText({ kind: recovery }));
      return false;
    }
    if (recovery === 'recovered') {
      noteAccount();
      return true;
    }
    const isEmailTaken = outcome.kind === 'refused' && outcome.code === EMAIL_TAKEN;
    showToast(isEmailTaken ? t('RegistrationDetailPage.emailReged') : failureText(outcome));
    return false;
  };

  // The work goes on when the page closes, so that a new account is logged in all the same.
  return { hasAccount, createAccount: (details: NewUser) => whileOpen(createAccount(details)) };
};
