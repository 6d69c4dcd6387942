/*
 * Shows what makes up a course payment: its price, add-ons, discount or referral, and wallet
 * balance, then the amount due and the order number. The rows explain a sum that the caller has
 * already worked out.
 */
import { View } from 'react-native';
import { t } from '@/i18n/Translations';
import type { CoursePayment } from '@/managers/routeParams/studentwallet';
import { lessonCount } from '@/marketplace/case/tuition';
import { REFERRAL_OFFER } from '../amounts';
import { words } from '../words';
import { AmountRow, DeductionRow, DiscountRow, Divider, FeeRow, type Figures, SmallPrint } from './FeeRows';

/**
 * A free course leaves out the price row but still lists its add-ons. For a price of 398, an
 * add-on of 60, a referral of 100 and a balance of 50, the rows lead to 398 - 50 + 60 - 100 = 308.
 * Add-ons are keyed by Code, so codes must differ within a course.
 */
export const ViewLivePaymentDetail = ({
  course,
  amount,
  balance,
  discount,
}: Figures & { course: CoursePayment }) => (
  <View>
    {course.Price > 0 && (
      <FeeRow
        label={t('Payment.lessons', { count: lessonCount(course) }) + words('fee')}
        dollars={course.Price}
      />
    )}
    {Boolean(course.AdditionItem?.length) && <FeeRow label={t('Payment.addOns')} />}
    {course.AdditionItem?.map(({ Code, Title, Price }) => (
      <FeeRow key={Code} label={`- ${Title}`} dollars={Price} />
    ))}
    <DiscountRow discount={discount} />
    {discount.referralID !== undefined && (
      <DeductionRow label={t('Payment.referral')} dollars={REFERRAL_OFFER} />
    )}
    <FeeRow label={words('remain')} dollars={balance} />
    <Divider />
    <AmountRow label={words('shouldpayfee')} amount={amount} />
    <SmallPrint text={`${words('caution')}\n1. ${words('phrase0')}`} />
    <SmallPrint text={`${words('ordernum')}:${course.Code}`} />
  </View>
);
