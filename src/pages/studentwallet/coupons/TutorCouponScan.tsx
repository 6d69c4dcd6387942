/*
 * Wraps the code entry in a page of its own, with no list of coupons beside it.
 */
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import { useParams } from '@/managers/useParams';
import { CodeEntry } from './CodeEntry';
import { openAccountTab } from './openAccountTab';

/** A page to enter a coupon code, for students too. */
export const TutorCouponScan = () => {
  const page = usePage();
  const { from } = useParams<'TutorCouponScan'>();
  // Used for the page's back button and for the entry's own `back`, so both lead to the same
  // place: the account tab after a notification, otherwise the previous page.
  const back = isFromPush(from) ? openAccountTab : goBack;
  return (
    <Page page={page} title={t('Tab4_Tutor.Discountcode.redeem')} onBack={back}>
      <CodeEntry page={page} back={back} />
    </Page>
  );
};
