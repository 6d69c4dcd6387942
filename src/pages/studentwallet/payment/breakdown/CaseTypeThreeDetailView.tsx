/*
 * Lists the lesson times of a premium booking and explains its fee. The booking's kind steers the
 * rows: a renewal starts from the full tuition and may show a scholarship or coupon, while a trial
 * or first period shows the gap between full price and fee as an offer. The deductions are for
 * display only, since the amount arrives already worked out.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import { lessonCount } from '@/marketplace/case/tuition';
import { generateLessonDateTime } from '@/marketplace/schedule/timeLines';
import { type BookingKind, RENEWAL_OFFER } from '../amounts';
import { words } from '../words';
import { AmountRow, DeductionRow, DiscountRow, Divider, FeeRow, type Figures, Pill } from './FeeRows';

interface BookingFigures extends Figures {
  booking: PremiumBookingDetail;
  /**
   * Also completes the translation key of the offer row, so a new kind other than a renewal needs
   * a matching "Offer" text.
   */
  kind: BookingKind;
  /**
   * The price before any offer, from which the first fee row is derived.
   */
  tuition: number;
  /**
   * What the booking costs by its kind. It must not exceed the full price shown, or the offer row
   * would carry a second minus sign.
   */
  fee: number;
}

/** The times and the fee of lessons with a premium tutor. */
export const CaseTypeThreeDetailView = ({
  booking,
  kind,
  tuition,
  fee,
  amount,
  balance,
  discount,
}: BookingFigures) => {
  const isTrial = kind === 'trial';
  // A trial is measured against half the tuition: for 1800 the row shows $900, and a fee of 720
  // makes the offer $180. A first period with a fee of 1532 shows $1800 less $268.
  const fullPrice = isTrial ? Math.floor(tuition / 2) : tuition;
  // The label for a first period or renewal. A trial has its own label without a lesson count.
  const lessons = t('Payment.lessons', { count: lessonCount(booking) }) + words('fee');
  return (
    <View>
      <Pill text={t('Payment.premium.times')} />
      <View style={styles.lessons}>
        {generateLessonDateTime(booking.LessonDateTime ?? [], isTrial).map((line) => (
          <ButtonsRow key={line} size={Sizes.T5} color={Colors.ContentGray}>
            {line}
          </ButtonsRow>
        ))}
      </View>
      <Pill text={words('feedetail')} />
      <FeeRow label={isTrial ? t('Payment.premium.tuition') : lessons} dollars={fullPrice} />
      {booking.isTrialDiscount && (
        <DeductionRow label={t('Payment.premium.renewalOffer')} dollars={RENEWAL_OFFER} />
      )}
      {kind === 'renewal' ? (
        <Buttons
          class="TouchableWithoutFeedback"
          isVisible={discount.scholarship + discount.couponValue > 0}
          onPress={() => AnalyticsManager.logEvent('C_Student_DP3_ScholarshipCoupon')}
        >
          <DiscountRow discount={discount} />
        </Buttons>
      ) : (
        <DeductionRow label={t(`Payment.premium.${kind}Offer`)} dollars={Math.floor(fullPrice - fee)} />
      )}
      <Divider />
      <AmountRow label={words('shouldpayfee')} amount={amount} />
      <FeeRow bold label={words('remain')} dollars={balance} />
    </View>
  );
};

const styles = StyleSheet.create({
  lessons: { alignSelf: 'center', alignItems: 'flex-end', gap: 6, marginBottom: 18 },
});
