import { showToast } from '@/components/dialogs/showToast';
import { useLoad } from '@/components/loading/useLoad';
import { isValidCoupon } from '@/marketplace/money/coupons';
import { loadWallet } from '@/marketplace/money/loading';
import { ask } from '@/net/ask';
import { failureText } from '@/net/failureText';
import type { Coupon } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { loadOwnRecord } from '../ownRecord';

const USED = 1;

const isCounted = (coupon: Coupon) =>
  isValidCoupon(coupon) || (coupon.Code === 'WELCOME_APRIL' && coupon.Status === USED);

const loadRecord = async () => {
  const record = await loadOwnRecord();
  if (record.kind === 'refused') showToast(failureText(record));
  return record;
};

/** The address and its state go into the session; the page needs only the count of coupons. */
const loadAccount = async () =>
  mapResult(await ask(requests.getAccountInfo(['Email', 'flag', 'Coupon'])), ([account]) => {
    if (!account) return 0;
    AppStatusManager.setEmail(account.Email ?? null);
    AppStatusManager.setEmailVerified(account.flag?.isEmailActivate === true);
    return account.Coupon?.filter(isCounted).length ?? 0;
  });

/** Loaded anew whenever the tab comes to the front; a guest asks for nothing. */
export const useAccountSummary = () => {
  const when = { on: 'focus', enabled: AppStatusManager.isUserLogin() } as const;
  const record = useLoad(loadRecord, when);
  const coupons = useLoad(loadAccount, when);
  const wallet = useLoad(loadWallet, when);
  return { sex: record.value?.Sex, couponCount: coupons.value, wallet };
};
