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

/** Returns the number of coupons. The session learns the e-mail address and whether it is verified. */
const loadAccount = async () =>
  mapResult(await ask(requests.getAccountInfo(['Email', 'flag', 'Coupon'])), ([account]) => {
    if (!account) return 0;
    AppStatusManager.setEmail(account.Email ?? null);
    AppStatusManager.setEmailVerified(account.flag?.isEmailActivate === true);
    return account.Coupon?.filter(isCounted).length ?? 0;
  });

/** The data of the account tab, loaded whenever it comes to the front. For a guest, nothing is loaded. */
export const useAccountSummary = () => {
  const when = { on: 'focus', enabled: AppStatusManager.isUserLogin() } as const;
  const record = useLoad(loadRecord, when);
  const coupons = useLoad(loadAccount, when);
  const wallet = useLoad(loadWallet, when);
  return { sex: record.value?.Sex, couponCount: coupons.value, wallet };
};
