/*
 * Asks for the subjects and what depends on them: the language of some subjects, the student's
 * level and details of the subject. The subjects and the exam type are chosen first, because they
 * decide which subjects need a language and which levels are offered. Free choices and typed text
 * are saved with change, while a completed choice goes on with answer.
 */
import { Fragment, useState } from 'react';
import { SubjectViewV2 } from '@/components/pickers/SubjectViewV2';
import { levelsFor } from '@/data/levels';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { ModalStudentApplyCaseInstruction } from '@/marketplace/case/guides/ModalStudentApplyCaseInstruction';
import { AnswerField } from '../AnswerField';
import { longSubjectName, MOST_SUBJECTS } from '../subjects';
import { subjectsNeedingLanguage } from './answers';
import { Options, QuestionBody, Subheading } from './Options';
import { logTap, type QuestionProps } from './question';

/**
 * Subjects, typed subject and exam type are saved in one change, so the later checks never see a
 * new subject with an old exam type. While a single row is edited, the tab bar and the
 * international exam types are switched off.
 */
export const SubjectsQuestion = ({ answers, change, isEdit }: QuestionProps) => {
  // Shared by the picker and the instruction dialog: both get the setter, and the dialog is shown
  // by the value.
  const [showInstruction, setShowInstruction] = useState(false);
  return (
    <>
      <SubjectViewV2
        value={answers.subjects}
        otherValue={answers.otherValue}
        examType={answers.examType}
        setValue={(subjects, otherValue, examType) => change({ subjects, otherValue, examType })}
        maxValueLength={MOST_SUBJECTS}
        showTabBar={!isEdit}
        showINTLExamType={!isEdit}
        showIELTS
        showPrimary
        isManualInput
        showInstructionButton
        showStudentApplyCaseInstrcution={setShowInstruction}
      />
      <ModalStudentApplyCaseInstruction
        source="CreateCase"
        needShow={showInstruction}
        showStudentApplyCaseInstrcution={setShowInstruction}
      />
    </>
  );
};

/**
 * One page asks for all languages at once, with a group of options for each subject that needs
 * one.
 */
export const LanguageQuestion = ({ answers, change, answer }: QuestionProps) => {
  const subjects = subjectsNeedingLanguage(answers);
  const choose = (subject: string, language: string) => {
    // Builds the new record first, because answers still holds the state before this tap and the
    // check below must include it.
    const lang = { ...answers.lang, [subject]: language };
    // Stays on the page until every subject has a language. With two subjects, the first tap is
    // just saved, and the second one, for the other subject, is logged and goes on.
    if (!subjects.every((each) => lang[each])) return change({ lang });
    logTap('Language');
    answer({ lang });
  };
  return (
    <QuestionBody>
      {subjects.map((subject) => (
        <Fragment key={subject}>
          <Subheading text={longSubjectName(subject, answers.otherValue, answers.examType)} />
          <Options
            columns={2}
            options={PreLoadDataManager.getLangList()}
            held={answers.lang[subject]}
            onPress={(language) => choose(subject, language)}
          />
        </Fragment>
      ))}
    </QuestionBody>
  );
};

/**
 * The levels on offer depend on the subjects and the exam type, so a level chosen earlier may be
 * missing from the list after the subjects change.
 */
export const LevelQuestion = ({ answers, answer }: QuestionProps) => (
  <QuestionBody>
    <Options
      columns={2}
      options={levelsFor(answers.subjects, answers.examType)}
      held={answers.level}
      onPress={(level) => {
        logTap('StudentLevel');
        answer({ level });
      }}
    />
  </QuestionBody>
);

/**
 * Saves the text as it is typed, spaces included; the check for the "next" button does the
 * trimming.
 */
export const SubjectDetailQuestion = ({ answers, change }: QuestionProps) => (
  <QuestionBody>
    <AnswerField
      autoFocus
      placeholder={t('Case.content')}
      value={answers.subjectDetail}
      onChangeText={(subjectDetail) => change({ subjectDetail })}
    />
  </QuestionBody>
);
