/*
 * Shows a confirmation letter as one column: student count, price and lesson times, then a fee
 * box, two remarks and the terms that the tutor has to tick. It holds no state itself. The ticked
 * terms and the coupon's price come down as props, and a tick or a tap on the coupon link goes
 * back up through callbacks. The parent then renders the letter again with new sums from the
 * shared letter functions.
 */
import { StyleSheet, View } from 'react-native';
import { TickBox } from '@/components/fields/TickBox';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { isGroupCase, isManualCase } from '@/marketplace/case/caseRules';
import { CaseStatus } from '@/net/records';
import { without } from '@/tools/lists';
import { CouponLink, LessonTimes, Letter, Point, PriceAndLength, Remark } from './LetterParts';
import { letterText } from './lessonTexts';
import type { ConfirmationLetterData } from './letterData';
import { getFeeDetails, letterPlatformFee, prepaidTuition } from './letterSums';

const WORDS = 'TutorConfirmationLetterView';

/**
 * The numbers are also the endings of the translation keys, `checkbox_group_item_1` to
 * `checkbox_group_item_4`, so a new term needs its text too. The parent compares the number of
 * ticked terms with the length of this list to decide whether all are accepted.
 */
export const TERMS = [1, 2, 3, 4] as const;
export type Term = (typeof TERMS)[number];

interface TermsProps {
  /**
   * A term may stand here once at the most. The parent counts the entries, so a duplicate would
   * pass for another ticked term.
   */
  ticked: readonly Term[];
  /**
   * Receives the whole new list, not the term that changed.
   */
  onTicked: (terms: readonly Term[]) => void;
}

interface FixedChargeLetterProps extends TermsProps {
  data: ConfirmationLetterData;
  /**
   * At exactly 0 the letter offers the coupon link. A chosen coupon's price or `NO_COUPONS` (-1)
   * hides it.
   */
  couponPrice: number;
  onChooseCoupon: () => void;
}

/** The letter for a case whose student prepays two lessons. The platform takes its fee out of that payment. */
export const FixedChargeLetter = ({
  data,
  couponPrice,
  onChooseCoupon,
  ...terms
}: FixedChargeLetterProps) => {
  const { caseDetail } = data;
  // `split` can be empty, as for a negative fee or a tuition of 0, and its paragraph is then left
  // out.
  const { split, total } = getFeeDetails(data, couponPrice);
  // Chooses the texts of the two numbered notes only. The remarks around them use the `typetwo`
  // texts for both kinds, and a manual case shows no notes at all.
  const kind = caseDetail.CaseType === CaseType.fixedCharge ? 'typefive' : 'typetwo';
  return (
    <Letter>
      <View>
        <Paragraph>
          {letterText('studentnum', {
            value: isGroupCase(caseDetail) ? Number(caseDetail.TutorialMode3) : 1,
          })}
        </Paragraph>
        <PriceAndLength data={data} />
        <Paragraph>{letterText('totalfee', { value: `$${prepaidTuition(data)}` })}</Paragraph>
        <LessonTimes lessons={data.lessonGroup} />
      </View>
      <View style={styles.fees}>
        <Paragraph
          style={styles.fee}
        >{`${letterText('platformfee')}: $${letterPlatformFee(data)}`}</Paragraph>
        <Paragraph style={styles.strong}>{t(`${WORDS}.feeDetails`)}</Paragraph>
        {split ? <Paragraph>{split}</Paragraph> : null}
        <Paragraph style={styles.strong}>{total}</Paragraph>
        {couponPrice === 0 && <CouponLink onPress={onChooseCoupon} />}
      </View>
      <Point>
        <Paragraph>
          {t(`${WORDS}.typetwo_remark1_pre`)}
          <Highlighted>{t(`${WORDS}.typetwo_remark1_hl`)}</Highlighted>
          {t(`${WORDS}.typetwo_remark1_suf`)}
        </Paragraph>
        {!isManualCase(caseDetail) &&
          ([1, 2] as const).map((note) => (
            <Paragraph
              key={note}
              style={styles.note}
            >{`${note}. ${t(`${WORDS}.${kind}_remark1_p${note}`)}`}</Paragraph>
          ))}
      </Point>
      <Remark>{t(`${WORDS}.typetwo_remark2`)}</Remark>
      <Terms {...terms} isEditable={caseDetail.Status < CaseStatus.awaitingPayment} />
    </Letter>
  );
};

/**
 * While the status is below `awaitingPayment` each term is a tick box. From then on the terms are
 * plain lines with a green tick, whatever `ticked` holds, and can't be changed.
 */
const Terms = ({ ticked, onTicked, isEditable }: TermsProps & { isEditable: boolean }) => (
  <View style={styles.terms}>
    <Paragraph style={styles.demand}>{t(`${WORDS}.checkbox_group_title`)}</Paragraph>
    {TERMS.map((term) => {
      const text = t(`${WORDS}.checkbox_group_item_${term}`);
      return isEditable ? (
        <TickBox
          key={term}
          label={text}
          isTicked={ticked.includes(term)}
          onChange={(isTicked) => onTicked(isTicked ? [...ticked, term] : without(ticked, term))}
        />
      ) : (
        <Remark key={term} icon="icon_green_tick">
          {text}
        </Remark>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  fees: { gap: 2, padding: 12, borderRadius: Sizes.selectorRadius, backgroundColor: Colors.Background1 },
  fee: { marginBottom: 4, fontSize: Sizes.T4, fontWeight: 'bold', color: Colors.SecondaryOrange },
  strong: { fontWeight: 'bold', color: Colors.DarkGray },
  note: { marginTop: 4, fontSize: Sizes.T8, lineHeight: 18 },
  terms: { gap: 8 },
  demand: { fontWeight: 'bold', color: Colors.NotificationRed },
});
