/*
 * Builds the dialog that explains the scholarship: pictures of its advantages, a text, the table
 * of rates and, if known, the student's balance. scholarshipDialog wraps this content with a title
 * and a closing word and returns only options, so the caller has to hand them to the alert that
 * displays them. The table is exported as well, for use without the dialog.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { FigureTable } from '@/components/lists/FigureTable';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { CaptionedPictures } from '@/components/text/CaptionedPictures';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { toCents } from './balance';
import { scholarshipRates } from './scholarship';

const advantages = [
  { icon: 'icon_pricetag_orange', caption: 'ScholarshipInfo.reduce' },
  { icon: 'icon_wallet_orange', caption: 'ScholarshipInfo.more' },
  { icon: 'icon_logo_orange', caption: 'ScholarshipInfo.continue' },
] as const;

/**
 * The rows follow scholarshipRates in its order, so a changed rate needs no edit here. An entry
 * with 10 lessons and 5 percent would give a cell that starts with 10 and one that ends with 5%.
 */
export const ScholarshipTable = () => (
  <FigureTable
    rowHeight={35}
    widths={[2, 3]}
    rows={scholarshipRates.map(({ lessons, percent }) => [
      `${lessons}${t('ScholarshipInfo.course')}`,
      `${t('ScholarshipInfo.totalper')}${percent}%`,
    ])}
  />
);

/**
 * The test is for undefined and not for a falsy value, so a balance of 0 still gets its line.
 * Rounding to cents keeps a sum such as 0.30000000000000004 from being shown in full.
 */
const ScholarshipInfo = ({ balance }: { balance?: number }) => (
  <View style={styles.info}>
    <CaptionedPictures pictures={advantages} />
    <ButtonsRow size={Sizes.T6} color={Colors.MediumGrey} textAlign="center" tx="ScholarshipInfo.content" />
    <View style={styles.rule} />
    <ButtonsRow
      bold
      size={Sizes.T5}
      color={Colors.DarkGray}
      textAlign="center"
      tx="ScholarshipInfo.percent"
    />
    <ScholarshipTable />
    {balance !== undefined && (
      <ButtonsRow
        bold
        size={Sizes.T6}
        color={Colors.SecondaryOrange}
        textAlign="center"
        tx="ScholarshipInfo.scholarshipRemain"
        txParams={{ value: toCents(balance) }}
      />
    )}
    <ButtonsRow
      size={Sizes.T8}
      color={Colors.RegularGray}
      textAlign="center"
      tx="ScholarshipInfo.scholarshipValueEqual"
    />
  </View>
);

/** Explains the scholarship, and shows the student's balance if it is known. */
export const scholarshipDialog = (balance?: number): AlertsModalOptions => ({
  title: (
    <ButtonsRow
      bold
      role="heading"
      size={Sizes.T2}
      color={Colors.SecondaryOrange}
      textAlign="center"
      tx="ScholarshipInfo.title"
    />
  ),
  content: <ScholarshipInfo balance={balance} />,
  middleWord: t('ScholarshipInfo.close'),
});

const styles = StyleSheet.create({
  info: { gap: 12 },
  rule: { height: 1, backgroundColor: Colors.horizontalDivider },
});
