/*
 * Shows how the payment for a case comes about, from its price and lesson length through the
 * discount to the amount due, with the wallet balance and an order number below. It calculates no
 * money itself: amount, balance and discount come ready from the caller.
 */
import { View } from 'react-native';
import { Tooltip } from '@/components/text/Tooltip';
import { t } from '@/i18n/Translations';
import { feeLabel, lengthText } from '@/marketplace/case/caseTexts';
import { lessonCount } from '@/marketplace/case/tuition';
import type { MatchCaseRecord } from '@/net/records';
import { padLeadingZeros } from '@/tools/texts';
import { words } from '../words';
import { AmountRow, DiscountRow, Divider, FeeRow, type Figures, Pill, SmallPrint } from './FeeRows';

const ID_DIGITS = 5;

/**
 * IDs of 12345, 23456 and 34567 with a ContinuedCaseCount of 2 give T12345S23456C34567(2). A count
 * of zero, or none, drops the brackets.
 */
const orderNumber = ({ TID, SID, ID, ContinuedCaseCount }: MatchCaseRecord): string => {
  const [tutor, student, own] = [TID, SID, ID].map((id) => padLeadingZeros(id, ID_DIGITS));
  return `T${tutor}S${student}C${own}${ContinuedCaseCount ? `(${ContinuedCaseCount})` : ''}`;
};

/**
 * The first row shows the case's Price, not its tuition: at $250 for two lessons of 1.5 hours it
 * reads $250, while the amount without balance or discount is $750.
 */
export const CaseBreakdown = ({
  caseDetail,
  amount,
  balance,
  discount,
}: Figures & { caseDetail: MatchCaseRecord }) => (
  <View>
    <Pill text={words('feedetail')} />
    <FeeRow label={feeLabel(caseDetail)} dollars={caseDetail.Price} />
    <FeeRow label={`${words('eachlesson')}${lengthText(caseDetail)}`} />
    <DiscountRow discount={discount} shareOf={t('Payment.firstLesson')} />
    <Divider />
    <AmountRow
      label={`${words('shouldpayfee')}(${t('Payment.lessons', { count: lessonCount(caseDetail) })})`}
      hint={<Tooltip label={t('Payment.aboutAmount')} text={words('paymentInstruction')} width={250} />}
      amount={amount}
    />
    <FeeRow bold label={words('remain')} dollars={balance} />
    <SmallPrint text={`${words('ordernum')}: ${orderNumber(caseDetail)}`} textAlign="right" />
  </View>
);
