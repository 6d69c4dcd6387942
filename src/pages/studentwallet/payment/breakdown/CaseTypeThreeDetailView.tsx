import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { PremiumBookingDetail } from '@/managers/routeParams/studentwallet';
import type { LessonDateTime } from '@/net/records';
import { inHongKong } from '@/tools/dates';
import { HOUR } from '@/tools/durations';
import { type BookingKind, lessonCount, RENEWAL_OFFER } from '../amounts';
import { words } from '../words';
import { AmountRow, DeductionRow, DiscountRow, Divider, FeeRow, type Figures, Pill } from './FeeRows';

const SUNDAY = 7;
const PLACES = ['first', 'second', 'third', 'fourth'] as const;

const lessonLine = ({ Time, EndTime }: LessonDateTime, place: number, kind: BookingKind): string => {
  const label = t(`Payment.premium.${kind === 'trial' ? 'trial' : (PLACES[place] ?? 'later')}`, {
    count: place + 1,
  });
  const [start, end] = [inHongKong(Time), inHongKong(EndTime || Time + HOUR)];
  const weekDay = PreLoadDataManager.getWeekDay(String(start.day() || SUNDAY));
  return `${label} ${weekDay} ${start.format('MM月DD日 HH:mm')}-${end.format('HH:mm')}`;
};

interface BookingFigures extends Figures {
  booking: PremiumBookingDetail;
  kind: BookingKind;
  tuition: number;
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
  const fullPrice = isTrial ? Math.floor(tuition / 2) : tuition;
  const lessons = t('Payment.lessons', { count: lessonCount(booking) }) + words('fee');
  return (
    <View>
      <Pill text={t('Payment.premium.times')} />
      <View style={styles.lessons}>
        {booking.LessonDateTime?.map((lesson, place) => (
          <ButtonsRow key={lesson.Time} size={Sizes.T5} color={Colors.ContentGray}>
            {lessonLine(lesson, place, kind)}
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
