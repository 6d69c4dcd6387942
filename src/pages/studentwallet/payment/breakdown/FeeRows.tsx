/*
 * The shared rows from which the payment breakdowns are built, so that money and deductions look
 * alike in all of them. Callers pass plain numbers, and the rows add the dollar and minus signs.
 * DiscountRow turns a Discount into a DeductionRow, or into nothing when there is no value to
 * show.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { percentText } from '../../coupons/couponTexts';
import type { Discount } from '../amounts';
import { words } from '../words';

/** The figures that every breakdown shows. */
export interface Figures {
  /**
   * What is left to pay, after balance and discount.
   */
  amount: number;
  balance: number;
  discount: Discount;
}

export const Pill = ({ text }: { text: string }) => (
  <ButtonsRow bold role="heading" size={Sizes.T6} color={Colors.Trousers} viewStyles={styles.pill}>
    {text}
  </ButtonsRow>
);

/**
 * Leaving out dollars makes a row with a label alone, as for the lesson length or a heading above
 * add-ons. A zero isn't left out: it shows as $0.
 */
export const FeeRow = ({ label, dollars, bold }: { label: string; dollars?: number; bold?: boolean }) => (
  <LabelValueRow
    label={label}
    value={dollars === undefined ? '' : `$${dollars}`}
    bold={bold}
    style={styles.row}
  />
);

export const DeductionRow = ({
  label,
  dollars,
  note = '',
}: {
  label: string;
  /**
   * Passed as a positive number, since the minus sign is added here: 30 shows as -$30.
   */
  dollars: number;
  /**
   * Stands directly before the sum, in the same text.
   */
  note?: string;
}) => (
  <LabelValueRow
    label={label}
    value={`${note}-$${dollars}`}
    valueColor={Colors.SecondaryOrange}
    style={styles.row}
  />
);

/** The scholarship or coupon, if one is chosen. `shareOf` says what a percentage applies to. */
export const DiscountRow = ({ discount, shareOf = '' }: { discount: Discount; shareOf?: string }) => {
  // A discount holds either scholarship or coupon, so a scholarship of 0 falls through to the
  // coupon's value. Adding other kinds here would need a new rule for which one is named.
  const dollars = discount.scholarship || discount.couponValue;
  // Only a percentage coupon has a share. Its note follows shareOf inside the brackets, while the
  // row's sum still comes from couponValue.
  const note = discount.share ? `(${shareOf}${percentText(discount.share)})` : '';
  return dollars > 0 && <DeductionRow label={words('couponOrScholarship')} dollars={dollars} note={note} />;
};

/**
 * The hint is an optional element beside the label, such as the tooltip in CaseBreakdown.
 */
export const AmountRow = ({ label, amount, hint }: { label: string; amount: number; hint?: ReactNode }) => (
  <LabelValueRow
    bold
    label={label}
    hint={hint}
    style={styles.amount}
    value={<ButtonsRow bold size={Sizes.T0} color={Colors.Trousers}>{`$${amount}`}</ButtonsRow>}
  />
);

export const Divider = () => <View style={styles.divider} />;

export const SmallPrint = ({ text, textAlign }: { text: string; textAlign?: 'right' }) => (
  <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} textAlign={textAlign} viewStyles={styles.small}>
    {text}
  </ButtonsRow>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginBottom: 8,
    paddingHorizontal: 20,
    paddingVertical: 5,
    borderRadius: 16,
    backgroundColor: Colors.LogoLight,
  },
  row: { paddingVertical: 4 },
  amount: { paddingTop: 4, paddingBottom: 10 },
  divider: { height: 1, marginVertical: 6, backgroundColor: Colors.horizontalDivider },
  small: { marginTop: 4 },
});
