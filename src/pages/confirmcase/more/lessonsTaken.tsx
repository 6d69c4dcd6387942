import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { InputGuard } from '@/components/page/InputGuard';
import { ModalOptionSelector, type ModalOptionSelectorHandle } from '@/components/sheets/ModalOptionSelector';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { settlementTime } from '@/data/settlement';
import { t } from '@/i18n/Translations';
import { isPaidOnPlatform, prepaysTwoLessons } from '@/marketplace/case/caseRules';
import { feeLabel, lengthText } from '@/marketplace/case/caseTexts';
import { lessonCount, lessonTuition } from '@/marketplace/case/tuition';
import type { MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';

/** Lessons of earlier terms and those before the payment don't count. */
export const hasTermBegun = (
  { LessonDateTime = [], StudentPaymentTime = 0 }: MatchCaseRecord,
  time: number,
): boolean => LessonDateTime.some(({ Time }) => Time >= StudentPaymentTime && Time <= time);

const lessonsTakenWords = ({ isContinuedCase }: MatchCaseRecord): string =>
  t(isContinuedCase ? 'Modal.classtakenThisTerm' : 'Modal.classtaken');

interface LessonsTakenPickerProps {
  caseDetail: MatchCaseRecord;
  fewest: number;
  /** Selected when the list opens. */
  suggested?: number;
  setValue: (lessons: number) => void;
  ref?: Ref<ModalOptionSelectorHandle>;
}

/** Asks how many lessons of a matched case have taken place. */
export const LessonsTakenPicker = ({
  caseDetail,
  fewest,
  suggested,
  setValue,
  ref,
}: LessonsTakenPickerProps) => (
  <ModalOptionSelector
    ref={ref}
    checkEmpty
    title={lessonsTakenWords(caseDetail)}
    note={fewest > 0 ? t('Modal.absentTutor') : undefined}
    value={suggested === undefined ? undefined : [suggested]}
    data={Array.from({ length: lessonCount(caseDetail) + 1 }, (_, id) => ({
      id,
      name: t('Modal.session', { value: id }),
    })).slice(fewest)}
    setValue={([lessons]) => setValue(Number(lessons))}
  />
);

/** True if the money for the two prepaid lessons belongs to the tutor at this time. */
export const isPassedOn = (record: Partial<MatchCaseRecord>, time = serverTime()): boolean =>
  prepaysTwoLessons(record) && time >= settlementTime(record);

/** True if lessons not taken are refunded when the student gives up a matched case. */
export const isRefundable = (record: MatchCaseRecord): boolean =>
  isPaidOnPlatform(record) && !isPassedOn(record);

const whatHappensToMoney = (record: MatchCaseRecord) => {
  if (isPassedOn(record)) return 'Modal.passedOn';
  return isPaidOnPlatform(record) ? 'Modal.phrase7' : 'Modal.paidDirectly';
};

/** Shows what the lessons taken cost, before the student gives up a matched case. */
export const summaryDialog = (record: MatchCaseRecord, lessons: number): AlertsModalOptions => {
  const total = lessons * lessonTuition(record);
  const length = `${t('Modal.eachlesson')}${lengthText(record)}`;
  return {
    title: t('Modal.canceltuition'),
    content: (
      <View style={styles.lines}>
        <Paragraph>{t(whatHappensToMoney(record))}</Paragraph>
        <Paragraph>{`${lessonsTakenWords(record)}：${lessons}${t('Modal.lesson')} (${length})`}</Paragraph>
        <Paragraph>{`${feeLabel(record)}：$${record.Price ?? 0}`}</Paragraph>
        <Paragraph style={styles.total}>{`${t('Modal.totalfee')}：$${total}`}</Paragraph>
        <InputGuard />
      </View>
    ),
    leftWord: t('General.cancel'),
    rightWord: t('General.confirm2'),
  };
};

const styles = StyleSheet.create({
  lines: { gap: 6 },
  total: { fontWeight: 'bold', color: Colors.DarkGray },
});
