/*
 * Lays out the facts of a coupon as rows of label and value, for the dialogs and the swipe sheet,
 * and the summary shown once a gift is redeemed. Both views build their rows from `Fact`, which
 * drops a row whose value is undefined. Callers therefore choose between hiding a fact (undefined)
 * and showing that it is empty ('-').
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { TranslationKey } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getCouponCaseTypeLabel } from '@/marketplace/money/coupons';
import type { CouponListItem } from '@/net/records';
import { inHongKong } from '@/tools/dates';

/**
 * A missing time and 0 both give '-'. Other times are written in Hong Kong time, whatever zone the
 * device is in.
 */
const dateText = (time?: number) => (time ? inHongKong(time).format('YYYY-MM-DD HH:mm') : '-');

/** One line about a coupon. Without a value, it is left out. */
const Fact = ({ label, value }: { label: TranslationKey; value?: string }) =>
  value !== undefined && (
    <View style={styles.fact}>
      <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx={label} />
      <ButtonsRow size={Sizes.T6} color={Colors.DarkGray} viewStyles={styles.value}>
        {value}
      </ButtonsRow>
    </View>
  );

/**
 * A null or missing description becomes '-', so its row stays, while the restriction rows vanish
 * when they have no value. The level lookup runs only if `StudentLevel` is set, since otherwise
 * there is nothing to look up and the row must go.
 */
export const CouponFacts = ({
  coupon,
  withRestrictions,
}: {
  coupon: CouponListItem;
  /**
   * Adds the case type and student level rows. The gift dialogs and the swipe sheet leave it out;
   * the plain details dialog sets it.
   */
  withRestrictions?: boolean;
}) => (
  <View style={styles.facts}>
    <Fact label="Tab4_Tutor.TutorAccountSummaryPage.heading" value={coupon.Name} />
    <Fact label="Tab4_Tutor.TutorAccountSummaryPage.description" value={coupon.Description ?? '-'} />
    {withRestrictions && (
      <>
        <Fact
          label="Tab4_Tutor.TutorAccountSummaryPage.specific_case_type"
          value={getCouponCaseTypeLabel(coupon.CaseType)}
        />
        <Fact
          label="Tab4_Tutor.TutorAccountSummaryPage.specific_student_level"
          value={coupon.StudentLevel ? PreLoadDataManager.getStudentLevels(coupon.StudentLevel) : undefined}
        />
      </>
    )}
    <Fact label="Tab4_Tutor.TutorAccountSummaryPage.redeemDate" value={dateText(coupon.CreateTime)} />
    <Fact label="Tab4_Tutor.TutorAccountSummaryPage.expireDate" value={dateText(coupon.ExpiredTime)} />
  </View>
);

/** What the user shows the shop after redeeming a gift. */
export const RedeemedGift = ({ name, time }: { name: string; time: number }) => (
  <View style={styles.facts}>
    <View style={styles.praise}>
      <Icon name="icon_gift_redeem_success" size={125} />
      <ButtonsRow bold size={Sizes.T0} color={Colors.DarkGray} tx="Coupon.redeemGift_success" />
      <ButtonsRow size={Sizes.T6} color={Colors.RegularGray} tx="Coupon.redeemGift_success_desp" />
    </View>
    <Fact label="Coupon.redeemGift_date" value={inHongKong(time).format('YYYY-MM-DD')} />
    <Fact label="Coupon.redeemGift_time" value={inHongKong(time).format('HH:mm')} />
    <Fact label="Coupon.redeemGift_product" value={name} />
  </View>
);

/**
 * `flex: 1` on the value gives it the width left beside the label, so a long description wraps
 * there instead of running out of the row.
 */
const styles = StyleSheet.create({
  facts: { gap: 8, alignSelf: 'stretch' },
  fact: { flexDirection: 'row', gap: 4 },
  value: { flex: 1 },
  praise: { alignItems: 'center', gap: 6, marginVertical: 8 },
});
