/*
 * Draws the course of a match as a column of steps joined by arrows. The steps are tables of
 * translation keys, translated only when `Steps` draws them. The two exported components differ
 * just in how they choose a table from the record, so a change of wording or order belongs in the
 * tables.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Paragraph } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { isFixedCharge, isShortTermCourse, type SomeCase } from '@/marketplace/case/caseRules';

interface FlowStep {
  /**
   * Also the React key of the step, so a key may occur only once within one flow.
   */
  text: TranslationKey;
  /** Two more parts of the line. The first is bold and orange. */
  stressed?: [TranslationKey, TranslationKey];
  note?: TranslationKey;
}

/**
 * These prefixes keep their literal types, so the keys built from them are checked against
 * `TranslationKey`. Annotating them as string would break that.
 */
const TUTOR = 'Tab3_Tutor.TutorChatroomPage';
const CASE_LIST = 'Tab1_Tutor.CaseListPage';
const STUDENT = 'Tab3_Student.StudentChatRoomPage';

const TUTOR_FIXED_CHARGE: FlowStep[] = [
  { text: `${TUTOR}.matchflow1` },
  { text: `${TUTOR}.matchflow2` },
  { text: `${TUTOR}.matchflow3_TypeTwo` },
  { text: `${TUTOR}.matchflow4` },
  { text: `${TUTOR}.matchflow5_TypeTwo` },
];

const TUTOR_ORDINARY: FlowStep[] = [
  { text: `${CASE_LIST}.step1` },
  { text: `${CASE_LIST}.step2`, note: `${CASE_LIST}.step2d` },
  { text: `${CASE_LIST}.step3` },
  { text: `${CASE_LIST}.step4` },
  { text: `${CASE_LIST}.step5` },
  { text: `${CASE_LIST}.step6` },
];

/**
 * The third step is one line made of three parts, prefix, bold middle and suffix, with its note on
 * a line below.
 */
const STUDENT_COURSE: FlowStep[] = [
  { text: `${STUDENT}.phrase9` },
  { text: `${STUDENT}.phrase10` },
  {
    text: `${STUDENT}.phrase11_prefix`,
    stressed: [`${STUDENT}.phrase11_bold`, `${STUDENT}.phrase11_suffix`],
    note: `${STUDENT}.phrase11_2`,
  },
  { text: `${STUDENT}.phrase12` },
  { text: `${STUDENT}.phrase13` },
];

const STUDENT_FIXED_CHARGE: FlowStep[] = [
  { text: `${STUDENT}.phrase14` },
  { text: `${STUDENT}.phrase15` },
  { text: `${STUDENT}.phrase16` },
  { text: `${STUDENT}.phrase13` },
];

/**
 * The arrow stands before every step but the first, so five steps get four arrows and none hangs
 * below the last.
 */
const Steps = ({ steps }: { steps: FlowStep[] }) => (
  <View style={styles.column}>
    {steps.map(({ text, stressed, note }, place) => (
      <Fragment key={text}>
        {place > 0 && <Icon name="icon_arrow_down_darkgray" size={20} />}
        <Paragraph style={styles.step}>
          {t(text)}
          {stressed && <Text style={styles.stressed}>{t(stressed[0])}</Text>}
          {stressed && t(stressed[1])}
        </Paragraph>
        {note && <Paragraph style={styles.note}>{t(note)}</Paragraph>}
      </Fragment>
    ))}
  </View>
);

/**
 * Whatever is not a fixed charge gets the ordinary steps, so the caller must decide beforehand
 * whether a case should have a flow at all.
 */
export const TutorMatchFlow = ({ record }: { record: SomeCase }) => (
  <Steps steps={isFixedCharge(record) ? TUTOR_FIXED_CHARGE : TUTOR_ORDINARY} />
);

/**
 * Here the test is for a course, and all other records fall to the fixed-charge steps.
 */
export const StudentMatchFlow = ({ record }: { record: SomeCase }) => (
  <Steps steps={isShortTermCourse(record) ? STUDENT_COURSE : STUDENT_FIXED_CHARGE} />
);

const styles = StyleSheet.create({
  column: { paddingVertical: 6, alignItems: 'center', gap: 2 },
  step: { textAlign: 'center', color: Colors.RegularGray },
  stressed: { fontWeight: 'bold', color: Colors.SecondaryOrange },
  note: { fontSize: Sizes.T8, lineHeight: 16, color: Colors.SecondaryOrange },
});
