import { useRef, useState } from 'react';
import { showToast } from '@/components/dialogs/showToast';
import { useWhileOpen } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import { LoginManager } from '@/managers/LoginManager';
import { linkCoupon } from '@/managers/linkCoupon';
import type { SocialSignUpInfo } from '@/managers/routeParams/auth';
import { ask } from '@/net/ask';
import { askAfterLoss } from '@/net/askRepeatable';
import { failureText, NO_CONNECTION } from '@/net/failureText';
import { CouponResultCode } from '@/net/records';
import { requests } from '@/net/requests';
import { isReplyLost } from '@/net/results';
import { now } from '@/platform/clock';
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
  /** That of a link, where the sign-up doesn't ask for one. */
  couponCode?: string;
  whatsappPhoneno?: string;
}

type Recovery = 'recovered' | 'notMade' | 'noConnection';

/**
 * Logs in to the account that an unanswered request has made. Only the verified phone number finds it, or the outside
 * identity that had no account before: the e-mail address may be that of an older account.
 */
const recover = async ({ platform, phoneNo, email, password }: NewUser): Promise<Recovery> => {
  let result: Recovery = 'noConnection';
  LoginManager.registerLoginListener((success, _status, _block, code) => {
    const ID = AppStatusManager.getId();
    if (success && ID) {
      logRegistration(ID, platform?.type);
      AppStatusManager.setAccountCreateDate(now());
      result = 'recovered';
    } else if (code !== NO_CONNECTION) result = 'notMade';
  });
  if (platform) await LoginManager.loginWithIdentity(platform.type, { token: platform.id, email });
  else await LoginManager.normalLogin(phoneNo, password ?? '');
  return result;
};

/** The reply that told what became of a coupon's code was lost. Entering the code again does no harm. */
const enterCouponAgain = async (code: string): Promise<void> => {
  const outcome = await askAfterLoss(requests.addCoupon(code));
  if (outcome.kind === 'noConnection') showToast(t('RegistrationDetailPage.couponUnknown'));
  else if (outcome.kind === 'refused' && outcome.code !== CouponResultCode.heldAlready)
    showToast(t('RegistrationDetailPage.couponNotAdded'));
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
    const asTutor = isTutor();
    const userId = AppStatusManager.getId();
    const couponCode = user.couponCode ?? (await linkCoupon.read());
    const outcome = await ask(
      requests.createNewAccount({
        userType: asTutor ? 'TUTOR' : 'STUDENT',
        nickname: '',
        email: user.email,
        phone: user.phoneNo,
        password: user.password,
        deviceId: user.deviceId,
        couponCode,
        platform: user.platform,
        whatsappPhone: user.whatsappPhoneno,
      }),
    );
    // Whoever has left meanwhile for the other side, or for another account, stays there.
    if (asTutor !== isTutor() || AppStatusManager.getId() !== userId) return false;
    if (outcome.kind === 'done') {
      logRegistration(outcome.value.ID, user.platform?.type);
      await LoginManager.enterNewAccount(outcome.value, user.email, Boolean(user.platform));
      setHasAccount(true);
      linkCoupon.forget();
      if ((outcome.value.CouponResCode ?? CouponResultCode.added) !== CouponResultCode.added)
        showToast(t('RegistrationDetailPage.couponNotAdded'));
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
      setHasAccount(true);
      linkCoupon.forget();
      if (couponCode) enterCouponAgain(couponCode);
      return true;
    }
    const isEmailTaken = outcome.kind === 'refused' && outcome.code === EMAIL_TAKEN;
    showToast(isEmailTaken ? t('RegistrationDetailPage.emailReged') : failureText(outcome));
    return false;
  };

  // An account that was made is entered even when its page has closed.
  return { hasAccount, createAccount: (details: NewUser) => whileOpen(createAccount(details)) };
};
