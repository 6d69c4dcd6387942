/*
 * Lays out one row of a history from a finished `TransactionLook`, so the transaction itself is
 * not read here. The title and its status tag come first, then `details`, then the subtitle and
 * `buttons` with the amount at the right, and last the deductions. Texts, signs and colours are
 * taken from the look as they are; only the sums of the deductions are formatted here.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';
import type { StatusLook, TransactionLook } from './transactionLooks';

/**
 * The border has the colour of the text unless `outline` gives another. `TransactionRow` spreads
 * `look.status` into it and so gets the default.
 */
export const StatusTag = ({ text, color, outline = color }: StatusLook & { outline?: string }) => (
  <ButtonsRow size={Sizes.T9} color={color} viewStyles={[styles.tag, { borderColor: outline }]}>
    {text}
  </ButtonsRow>
);

/**
 * The label of a deduction is also its React key, so the labels within one row must differ.
 */
interface TransactionRowProps {
  /** From `tutorLook` or `studentLook`. */
  look: TransactionLook;
  /** Buttons below the subtitle. */
  buttons?: ReactNode;
  /** Shown between title and subtitle, over the whole width. */
  details?: ReactNode;
  /** Lines below the amount, each with a sum that was deducted. Lines without a sum are left out. */
  deductions?: readonly { label: string; amount?: number }[];
}

/** One movement of money in a history. */
export const TransactionRow = ({ look, buttons, details, deductions }: TransactionRowProps) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <ButtonsRow size={Sizes.T5} color={look.textColor}>
        {look.title}
      </ButtonsRow>
      <StatusTag {...look.status} />
    </View>
    {details}
    <View style={styles.line}>
      <View style={[styles.words, styles.wide]}>
        <ButtonsRow size={Sizes.T7} color={look.textColor}>
          {look.subtitle}
        </ButtonsRow>
        {buttons}
      </View>
      <ButtonsRow size={Sizes.T2} color={look.amountColor}>
        {look.amount}
      </ButtonsRow>
    </View>
    {deductions?.map(({ label, amount }) =>
      amount ? <Deduction key={label} label={label} amount={amount} color={look.amountColor} /> : null,
    )}
  </View>
);

/**
 * Prints the sum as negative whatever its own sign: 12.5 and -12.5 both become -12.50. The caller
 * has already dropped sums that are missing or zero.
 */
const Deduction = ({ label, amount, color }: { label: string; amount: number; color: string }) => (
  <View style={styles.line}>
    <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} viewStyles={styles.wide}>
      {label}
    </ButtonsRow>
    <ButtonsRow size={Sizes.T7} color={color}>
      {(-Math.abs(amount)).toFixed(2)}
    </ButtonsRow>
  </View>
);

/**
 * `wide` takes the width that is left in a `line`, which pushes the amount to the right edge.
 * `words` may wrap, so a long title moves its tag to the next line instead of squeezing it.
 */
const styles = StyleSheet.create({
  row: {
    gap: 6,
    marginHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 6 },
  wide: { flex: 1 },
  tag: { paddingHorizontal: 6, paddingVertical: 1, borderWidth: 1, borderRadius: Sizes.buttonRadius },
});
