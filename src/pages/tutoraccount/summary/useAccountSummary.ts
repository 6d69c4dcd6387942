/*
 * Loads three things for the account tab: the tutor record, the wallet and the coupon count. Each
 * has its own useLoad under the same conditions, so they keep separate states. The count goes out
 * as a bare value, the other two as whole loads.
 */
import { useLoad } from '@/components/loading/useLoad';
import type { PageHandle } from '@/components/page/usePage';
import { currentRoute } from '@/managers/navigation';
import { isValidCoupon } from '@/marketplace/money/coupons';
import { loadWallet } from '@/marketplace/money/loading';
import { loadTutorFields } from '@/marketplace/tutor/ownRecord';
import { ask } from '@/net/ask';
import type { TutorField } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';

const FIELDS: readonly TutorField[] = [
  'Education_level',
  'UniversityLevel',
  'University',
  'Major',
  'subject_group',
  'IELTS',
  'Teach_student_level',
  'Teach_exp',
  'Expected_teach_area',
  'expected_salary',
  'selfIntros',
  'Expected_Teach_Subject',
  'TotalLessonNum',
  'RenewalRate',
  'Sex',
  'CaseRejectQuote',
  'SignInInfo',
  'CompletedProfile',
  'ResponseTime',
  'Rank',
  'RankCount',
];

/** Returns the number of coupons. The session learns whether the e-mail address is verified. */
const loadCouponCount = async () =>
  mapResult(await ask(requests.getAccountInfo(['Coupon', 'flag'])), ([account]) => {
    // Anything but true, a missing account included, counts as not verified.
    AppStatusManager.setEmailVerified(account?.flag?.isEmailActivate === true);
    // A missing account or coupon list counts as 0, and coupons that fail isValidCoupon are left
    // out.
    return account?.Coupon?.filter(isValidCoupon).length ?? 0;
  });

/** The data of the account tab, loaded whenever it comes to the front. For a guest, nothing is loaded. */
export const useAccountSummary = (page: PageHandle) => {
  const when = { on: 'focus', enabled: AppStatusManager.isUserLogin() } as const;
  const loadTutor = async () => {
    const outcome = await loadTutorFields(FIELDS);
    // The answer may come after the tutor has moved on, so a refusal is shown only while this
    // route is the current one. The outcome is returned either way.
    if (outcome.kind === 'refused' && currentRoute() === 'AccountSummary') page.showError(outcome);
    return outcome;
  };
  return {
    couponCount: useLoad(loadCouponCount, when).value,
    wallet: useLoad(loadWallet, when),
    tutor: useLoad(loadTutor, when),
  };
};
