/*
 * Shows tabs for the kinds of subject, the sections of the open tab and, for international exams,
 * a line with the exam system. One state object holds the tab, the subjects, the typed text and
 * the exam; the functions of the subject rules compute the next state from it, and the component
 * stores the result and shows any refusal as a toast. Taps and typed text also go to `setValue`,
 * whereas a change of tab or exam stays inside until the next such tap. Typing is possible only
 * with `isManualInput`.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { INTERNATIONAL_EXAMS } from '@/data/subjects';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import type { AlertsHandle } from '../dialogs/Alerts';
import { Sizes } from '../Sizes';
import { CommonTextStyles } from '../sharedStyles';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '../sheets/ModalBottomSelector';
import { Texts } from '../text/Texts';
import { ChooserFrame } from './ChooserFrame';
import { PickerSections, SectionTitle } from './PickerSections';
import type { PickerOutcome } from './picker';
import {
  changeRefusal,
  changeTab,
  chooseExam,
  examName,
  openSubjects,
  SUBJECT_TABS,
  type SubjectExtras,
  type SubjectOpening,
  type SubjectState,
  subjectSections,
  tapSubject,
  typeSubject,
} from './subjectRules';
import { subjectTables } from './subjectTables';

/** Gets the subjects, the text for "other", "instrument" or "language", and the exam system. */
export type SetSubjects = (subjects: readonly string[], otherText: string, examType: string) => void;

/**
 * The values that `openSubjects` reads count only at the first render. Later changes to them don't
 * reach the state; to start afresh, the component must be mounted again, for example with a new
 * key.
 */
export interface SubjectViewV2Props extends SubjectOpening, SubjectExtras {
  /** Called after each tap on a choice, even if it was refused. */
  setValue?: SetSubjects;
  maxValueLength?: number;
  showTabBar?: boolean;
  /** Lets the user choose the international exam. */
  showINTLExamType?: boolean;
  /** Shows a link that explains this step. */
  showInstructionButton?: boolean;
  /**
   * Called with true and step 1 when the link is pressed.
   */
  showStudentApplyCaseInstrcution?: (show: boolean, step: number) => void;
}

const INSTRUCTION_STEP = 1;

const InstructionLink = ({ onPress }: { onPress: () => void }) => (
  <Buttons hitSlop={14} onPress={onPress}>
    <Texts
      size={Sizes.T5}
      color={Colors.GrannySmith}
      style={CommonTextStyles.underline}
      tx="SubjectView.instruction"
    />
  </Buttons>
);

interface ExamLineProps {
  /**
   * If it has no name to show, the field asks the user to select one.
   */
  examType: string;
  /** Without it the exam can't be changed. */
  onPress?: () => void;
  right: ReactNode;
}

/**
 * If the exam can be changed, its name stands in a field below the title; otherwise it is joined
 * to the title, as in "title: name".
 */
const ExamLine = ({ examType, onPress, right }: ExamLineProps) => {
  const title = t('SubjectView.intl_examtype');
  return (
    <View>
      <SectionTitle title={onPress ? title : `${title}: ${examName(examType)}`} right={right} />
      {onPress && (
        <Buttons aria-haspopup="menu" style={styles.examField} hitSlop={7} onPress={onPress}>
          <Texts size={Sizes.T6} color={Colors.Trousers}>
            {examName(examType) || t('General.pleaseSelect')}
          </Texts>
          <Icon name="icon_arrow_go_gray" size={Sizes.T4} />
        </Buttons>
      )}
    </View>
  );
};

/** Lets the user choose subjects of one kind: of a local or an international exam, an instrument, or a language. */
export const SubjectViewV2 = (props: SubjectViewV2Props) => {
  const { setValue, maxValueLength, showINTLExamType = false } = props;
  const [state, setState] = useState(() => openSubjects(props));
  const toast = useRef<AlertsHandle>(null);
  const exams = useRef<ModalBottomSelectorHandle>(null);
  const isInternational = state.tab === 'international';

  // Does nothing without a text, so callers can pass an outcome's toast unchecked.
  const refuse = (text?: string) => text && toast.current?.startAlert(text);
  // Reports even a refused tap, since the parent gets the state that the outcome carries, changed
  // or not.
  const take = (outcome: PickerOutcome<SubjectState>) => {
    const { subjects, otherText, examType } = outcome.state;
    setState(outcome.state);
    refuse(outcome.toast);
    setValue?.(subjects, otherText, examType);
  };
  // The parent isn't told: `setValue` first reflects the new tab when a choice is tapped or typed.
  const openTab = (tab: SubjectState['tab']) => {
    const outcome = changeTab(state, tab);
    setState(outcome.state);
    refuse(outcome.toast);
  };
  // Checks for a refusal first; the list of exams opens only if there is none.
  const openExams = () => {
    const refusal = changeRefusal(state);
    if (refusal) return refuse(refusal);
    exams.current?.openModal<string>({
      title: t('General.pleaseSelect'),
      data: INTERNATIONAL_EXAMS,
      // Works on the state from when the list was opened, and doesn't call `setValue`.
      setValue: (exam) => setState(chooseExam(state, exam)),
    });
  };

  const instruction = props.showInstructionButton && (
    <InstructionLink onPress={() => props.showStudentApplyCaseInstrcution?.(true, INSTRUCTION_STEP)} />
  );
  return (
    <>
      <ChooserFrame
        toast={toast}
        showTabBar={props.showTabBar}
        tabs={SUBJECT_TABS}
        shown={state.tab}
        onPress={openTab}
      >
        {isInternational && (
          <ExamLine
            examType={state.examType}
            onPress={showINTLExamType ? openExams : undefined}
            right={instruction}
          />
        )}
        <PickerSections
          sections={subjectSections(state, subjectTables, props)}
          onPress={(id) => take(tapSubject(state, id, maxValueLength))}
          onType={props.isManualInput ? (text) => take(typeSubject(state, text, maxValueLength)) : undefined}
          firstRight={instruction}
        />
      </ChooserFrame>
      <ModalBottomSelector ref={exams} />
    </>
  );
};

const styles = StyleSheet.create({
  examField: {
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 5,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: Colors.Background1,
  },
});
