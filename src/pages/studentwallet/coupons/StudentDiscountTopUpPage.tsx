/*
 * Lets a student pick either a coupon or the scholarship for a payment, on two tabs. Both tabs end
 * in `offer`, which asks for confirmation, passes the choice to the opener's `updateAmount` and
 * then closes the page. The coupon tab reuses `StudentCouponView` with `onChoose`, so a tap there
 * chooses a coupon and never redeems a gift. Coupons and scholarship come in as route parameters;
 * nothing is loaded here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { UpdateAmount } from '@/managers/routeParams/studentwallet';
import { usePageKey, useParams } from '@/managers/useParams';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { leavePage } from '../leavePage';
import { OfferCard } from './CouponCard';
import { discountQuestion } from './discountQuestion';
import { StudentCouponView } from './StudentCouponView';

/** The student chooses a coupon or the whole scholarship for a payment. The opener gets the choice. */
export const StudentDiscountTopUpPage = () => {
  const page = usePage('S_Student_StudentDiscountTopUpPage');
  const pageKey = usePageKey();
  // The defaults let the page open without parameters: it then has no coupon cards and shows the
  // scholarship as insufficient.
  const { couponDetailArr = [], scholarship = 0, updateAmount } = useParams<'StudentDiscountTopUpPage'>();
  const tabs = (['coupon', 'scholarship'] as const).map((id) => ({
    id,
    name: t(`Tab3_Student.StudentDiscountTopUpPage.${id}`),
  }));
  const [shown, setShown] = useState<'coupon' | 'scholarship'>('coupon');
  // Runs once, on mounting. `void` discards what `save` returns, since an effect may return only a
  // cleanup function or nothing.
  useEffect(() => void AsyncStorageManager.save(StorageKeys.lastSeenPage, 'StudentDiscountTopUpPage'), []);

  const leave = () => leavePage(pageKey);
  // The choice is scholarship, coupon price and code, in that order. A coupon with a `Price` of 50
  // sends 0, 50 and its code; a scholarship of 200 sends 200, 0 and null. One of the two amounts
  // is thus 0, and the two offers are never combined.
  const offer = (what: 'Scholarship' | 'Coupon', ...choice: Parameters<UpdateAmount>) =>
    page.openDialog(
      discountQuestion(what, () => {
        // The opener is told first, while this page is still open. Its callback may close the page
        // itself; `leavePage` then finds it closed and does nothing, so no second page is popped.
        updateAmount?.(...choice);
        leave();
      }),
    );

  // The coupon tab keeps only coupons with a `Price` above 0, because the choice carries an amount
  // of money. One that gives just a percentage has no such amount and is left out.
  return (
    <Page page={page} title={t('Tab3_Student.StudentDiscountTopUpPage.headerText')}>
      <TopTabs tabs={tabs} shown={shown} onPress={setShown} />
      <TabPages tabs={tabs} shown={shown} onSwipe={setShown}>
        {(tab) => (
          <PageScroll contentContainerStyle={styles.list}>
            {tab === 'coupon' ? (
              <StudentCouponView
                page={page}
                couponDetailArr={couponDetailArr.filter(({ Price = 0 }) => Price > 0)}
                onChoose={({ Price = 0, Code }) => offer('Coupon', 0, Price, Code)}
                leave={leave}
              />
            ) : (
              <StudentScholarShipView
                scholarship={scholarship}
                onUse={() => offer('Scholarship', scholarship, 0, null)}
              />
            )}
            <ButtonsRow
              size={Sizes.T8}
              color={Colors.RegularGray}
              tx="Tab3_Student.StudentDiscountTopUpPage.remark"
            />
          </PageScroll>
        )}
      </TabPages>
    </Page>
  );
};

/**
 * The banner is shown in both cases, but the card to use the scholarship only above 0, so `onUse`
 * can't offer an empty amount.
 */
const StudentScholarShipView = ({ scholarship, onUse }: { scholarship: number; onUse: () => void }) => {
  useEffect(() => AnalyticsManager.setCurrentScreen('S_Student_Scholarship'), []);
  // Picks the translation key: 200 gives the remaining-amount text, while 0 or less gives the
  // insufficient one. Both get the number as `value`.
  const state = scholarship > 0 ? 'remainScholarship' : 'insufficientScholarship';
  return (
    <>
      <View style={styles.banner}>
        <ButtonsRow bold color={Colors.white}>
          {t(`Tab3_Student.StudentDiscountTopUpPage.${state}`, { value: scholarship })}
        </ButtonsRow>
        <ButtonsRow
          size={Sizes.T8}
          color={Colors.white}
          tx="Tab3_Student.StudentDiscountTopUpPage.scholarshipRule"
        />
      </View>
      {scholarship > 0 && (
        <OfferCard
          badge={<Icon name="icn_deposit_orange" size={34} color={Colors.white} />}
          color={Colors.SecondaryOrange}
          title={t('Tab3_Student.StudentDiscountTopUpPage.useScholarship')}
          onPress={onUse}
        />
      )}
    </>
  );
};

/**
 * The banner's height of 70 equals that of an `OfferCard`, so the two line up as rows of the same
 * size.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  banner: {
    height: 70,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.PrimaryGreen,
  },
});
