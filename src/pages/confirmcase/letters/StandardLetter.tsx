/*
 * Shows the letter for a case without terms to tick: the first lesson's date and time, the rules
 * in folding remarks, and a fee box. The box explains and prices the fee in one of two ways,
 * depending on whether the case has a fixed price. The coupon's price comes from the parent, and a
 * tap on the link only asks the parent to open the coupon list. Each explanation keeps its own
 * dialog, so the letter itself has no state.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { getTutorialPrice } from '@/data/fees';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isQuickMatch } from '@/marketplace/case/caseRules';
import { CouponLink, Fact, FoldingRemark, Letter, Remark } from './LetterParts';
import { dateText, timeText } from './lessonTexts';
import type { ConfirmationLetterData } from './letterData';
import { couponNote, lessonTuition } from './letterSums';
import { ModalChatroomFeeDetail } from './ModalChatroomFeeDetail';

const WORDS = 'TutorConfirmationLetterView';

interface StandardLetterProps {
  data: ConfirmationLetterData;
  /**
   * Three ranges matter: 0 shows the coupon link, an amount above 0 shows the note about the
   * coupon instead, and a negative value such as `NO_COUPONS` shows neither.
   */
  couponPrice: number;
  onChooseCoupon: () => void;
}

/** The letter for a quick match and for an ordinary case, in which the student pays the tutor directly. */
export const StandardLetter = ({ data, couponPrice, onChooseCoupon }: StandardLetterProps) => {
  // Without a first lesson time both rows stay, with empty values, and the time is never
  // formatted.
  const { caseDetail, firstLessonTime } = data;
  const { ExamType, Subject, Level, TutorialMode2, isFixedPrice } = caseDetail;
  // The time is given this letter's own `WORDS`, since `timeText` would otherwise take its words
  // for morning and afternoon from the course letter. In the fee box, a fixed price is worked out
  // from the case alone, while the other amount is the tuition of a lesson worked out from the
  // letter's data. The explanation and the amount depend on the same flag, so they have to change
  // together.
  return (
    <Letter>
      <FoldingRemark startsOpen text={t(`${WORDS}.phrase0`)} link={t(`${WORDS}.caseInfo`)}>
        <Fact name={t(`${WORDS}.temp1`)} value={firstLessonTime ? dateText(firstLessonTime) : ''} />
        <Fact name={t(`${WORDS}.temp2`)} value={firstLessonTime ? timeText(firstLessonTime, WORDS) : ''} />
      </FoldingRemark>
      <Remark>{t(`${WORDS}.temp3`)}</Remark>
      <FoldingRemark text={t(`${WORDS}.temp4`)} link={t(`${WORDS}.rule`)}>
        <Remark icon="icon_green_tick">{t(`${WORDS}.temp5`)}</Remark>
        <Remark icon="icon_circle_cross_orange">{t(`${WORDS}.temp6`)}</Remark>
      </FoldingRemark>
      <Remark>{t(`${WORDS}.${isQuickMatch(caseDetail) ? 'temp7_quickMatch' : 'temp7'}`)}</Remark>
      <View style={styles.fees}>
        {isFixedPrice ? <FixedFeeExplanation /> : <OldFeeExplanation />}
        <Fact
          name={PreLoadDataManager.getPriceGroupString(ExamType, Subject, Level, TutorialMode2) ?? ''}
          value={`$${isFixedPrice ? getTutorialPrice(caseDetail) : lessonTuition(data)}`}
        />
        {couponPrice === 0 && <CouponLink onPress={onChooseCoupon} />}
        {couponPrice > 0 && <Paragraph style={styles.coupon}>{couponNote(couponPrice)}</Paragraph>}
      </View>
    </Letter>
  );
};

/**
 * The text and the icon are in one button, so a tap on either opens the explanation.
 */
const ExplanationRow = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Buttons hitSlop={8} style={styles.explanation} onPress={onPress}>
    <Paragraph style={styles.heading}>{text}</Paragraph>
    <Icon name="btn_info_blue_green" size={16} />
  </Buttons>
);

/**
 * The visibility is held here, and the layer stays mounted while closed. That is how it can
 * remember which answers were unfolded when it is opened again.
 */
const FixedFeeExplanation = () => {
  const [isShowFeeDetail, setIsShowFeeDetail] = useState(false);
  return (
    <>
      <ExplanationRow text={t(`${WORDS}.temp8`)} onPress={() => setIsShowFeeDetail(true)} />
      <ModalChatroomFeeDetail modalVisible={isShowFeeDetail} cancel={() => setIsShowFeeDetail(false)} />
    </>
  );
};

const OldFeeExplanation = () => {
  // This dialog is opened by a call on its handle and gets its content then, so no visibility
  // state is needed here. Before the dialog is mounted the handle is null and the call does
  // nothing.
  const dialog = useRef<AlertsModalHandle>(null);
  const explain = () =>
    dialog.current?.openModal({
      width: '90%',
      title: t(`${WORDS}.old`),
      content: `${t(`${WORDS}.temp9`)}\n${t(`${WORDS}.temp10`)}`,
      middleWord: t('General.confirm2'),
    });
  return (
    <>
      <ExplanationRow text={t(`${WORDS}.temp11`)} onPress={explain} />
      <AlertsModal ref={dialog} />
    </>
  );
};

const styles = StyleSheet.create({
  fees: { padding: 12, borderRadius: Sizes.selectorRadius, backgroundColor: Colors.Background1 },
  explanation: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  heading: { fontWeight: 'bold', color: Colors.DarkGray },
  coupon: { textAlign: 'right', color: Colors.SecondaryOrange },
});
