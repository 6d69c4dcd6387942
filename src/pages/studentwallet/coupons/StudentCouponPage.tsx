/*
 * Shows a page with two tabs, the list of held coupons and the entry of a code, with an optional
 * picture over it. The route's parameters decide the start: a code opens the entry tab, an image
 * URL opens the picture, and `from` decides where going back leads. `shown` drives the tabs and
 * also whether the coupon list is loaded. After a redemption, the list calls `leave`, which closes
 * the page or makes the list load anew.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { isFromPush } from '@/managers/outsideParams';
import type { RouteParams } from '@/managers/routeParams';
import { openHome } from '@/managers/targets';
import { usePageKey, useParams } from '@/managers/useParams';
import { isListedCoupon } from '@/marketplace/money/coupons';
import { loadCoupons } from '@/marketplace/money/loading';
import { isStudent } from '@/session/role';
import { leavePage } from '../leavePage';
import { CodeEntry } from './CodeEntry';
import { openAccountTab } from './openAccountTab';
import { StudentCouponView } from './StudentCouponView';

/** The coupons of a student or a tutor, and a field to enter a code. */
export const StudentCouponPage = () => {
  const params = useParams<'StudentCouponPage'>();
  // A notification can pass a new code while the page is open: then the page starts afresh.
  return <CouponPage key={params.CouponCode} {...params} />;
};

const CouponPage = ({ CouponCode, imageUrl, from }: NonNullable<RouteParams['StudentCouponPage']>) => {
  const page = usePage();
  const pageKey = usePageKey();
  const tabs = (['list', 'conversion'] as const).map((id) => ({
    id,
    name: t(`Tab4_Student.StudentCouponPage.${id}`),
  }));
  // Only the first value comes from the code; afterwards the tabs and the entry's `back` change
  // it. A different code remounts the component through its key and so is read again.
  const [shown, setShown] = useState<'list' | 'conversion'>(CouponCode ? 'conversion' : 'list');
  const [isPictureShown, setIsPictureShown] = useState(Boolean(imageUrl));
  /** Counts the gifts redeemed here. The old list must go at once: a tap on the same gift would spend the next one. */
  const [redeemed, setRedeemed] = useState(0);
  // The counter is part of the load's key, so raising it asks for a different load instead of
  // refreshing the old one. Nothing is requested while the entry tab is shown.
  const coupons = useLoad(() => loadCoupons(isListedCoupon), { key: redeemed, enabled: shown === 'list' });
  // If the page is in front, it closes. If not, it stays open and the raised counter replaces the
  // list, which still holds the spent gift.
  const leave = () => (page.isInFront() ? leavePage(pageKey) : setRedeemed(redeemed + 1));
  const none = (
    <EmptyView
      text={t('Tab4_Student.StudentCouponPage.none')}
      hint={t('Tab4_Student.StudentCouponPage.noneHint')}
    />
  );

  // Pressing the tab that is already shown reloads the coupons; pressing the other one switches.
  // For a page opened from a notification, back goes to the home of the user's role and the code
  // entry's `back` to the account tab; otherwise they go to the previous page and to the list tab.
  return (
    <Page
      page={page}
      title={t('Tab4_Student.StudentCouponPage.myCoupon')}
      onBack={isFromPush(from) ? () => openHome(isStudent() ? 'STUDENT' : 'TUTOR') : goBack}
    >
      <TopTabs
        tabs={tabs}
        shown={shown}
        onPress={(tab) => (tab === shown ? coupons.reload() : setShown(tab))}
      />
      <TabPages tabs={tabs} shown={shown}>
        {(tab) =>
          tab === 'list' ? (
            <PageScroll refreshes={coupons} contentContainerStyle={styles.list}>
              <Loaded load={coupons} empty={none}>
                {(held) => <StudentCouponView page={page} couponDetailArr={held} leave={leave} />}
              </Loaded>
            </PageScroll>
          ) : (
            <CodeEntry
              page={page}
              firstCode={CouponCode}
              back={isFromPush(from) ? openAccountTab : () => setShown('list')}
            />
          )
        }
      </TabPages>
      {imageUrl ? (
        <ModalImagePreview
          visible={isPictureShown}
          image={imageUrl}
          onRequestClose={() => setIsPictureShown(false)}
        />
      ) : null}
    </Page>
  );
};

const styles = StyleSheet.create({ list: { gap: 12 } });
