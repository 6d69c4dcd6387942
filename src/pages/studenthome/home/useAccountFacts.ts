/*
 * Loads a few account fields for a logged-in user, writes two of them to the session on the way,
 * and returns just whether one of the coupons is valid. Until a load has given a value, that
 * answer is false.
 */
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { isValidCoupon } from '@/marketplace/money/coupons';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

/** At each focus, tells the session whether the e-mail address is verified and when the account was created. */
export const useAccountFacts = () => {
  const ask = useAsk();
  const getAccountFlagInfo = async () => {
    // Kept for a comparison after the wait. If the user has changed meanwhile, the answer is
    // dropped, so one account's facts never reach another's session.
    const userId = AppStatusManager.getId();
    return mapResult(await ask(requests.getAccountInfo(['flag', 'CreateDate', 'Coupon'])), ([account]) => {
      if (!account?.flag || userId !== AppStatusManager.getId()) return false;
      AppStatusManager.setEmailVerified(Boolean(account.flag.isEmailActivate));
      AppStatusManager.setAccountCreateDate(account.CreateDate ?? -1);
      return account.Coupon?.some(isValidCoupon) ?? false;
    });
  };
  const coupons = useLoad(getAccountFlagInfo, { on: 'focus', enabled: AppStatusManager.isUserLogin() });
  return { hasValidCoupon: coupons.value ?? false };
};
