/*
 * Shows a tutor's public exams one at a time and lets the tutor pick which exams appear and which
 * subjects they hold. The list of exams belongs to the parent, while the exam on display is local
 * state. IELTS is a single value on the tutor record and gets one stepper; the other exams have
 * subject rows, which ExamResultView draws. The three pickers at the end are opened through refs,
 * and their choices flow back through setChosen, setExams or edit.
 */
import { useRef, useState } from 'react';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t, textsOf } from '@/i18n/Translations';
import { changeResult, rowsOf } from '@/marketplace/tutor/examRecord';
import type { ExamSystem } from '@/net/records';
import { Action, Choice, Line, Note, Share } from '../editor/Form';
import { ExamResultView, ResultLine } from './ExamResultView';
import { EXAMS, type Exam, resultsOf, withExamSubjects } from './educationRules';
import { CertBadge, Group, type GroupProps, type Lockable, Stepper } from './parts';

const text = textsOf('Tab4_Tutor.EducationFileView');

interface PublicExamsProps extends GroupProps, Lockable {
  /** The exams to show. Removing one only hides its results. */
  exams: Exam[];
  /**
   * Takes the complete new list, not the difference from the old one.
   */
  setExams: (exams: Exam[]) => void;
}

/** Shows the results of one exam at a time. */
export const PublicExams = ({ tutor, edit, isLocked, exams, setExams, uploadButton }: PublicExamsProps) => {
  const oneExam = useRef<ModalBottomSelectorHandle>(null);
  const manyExams = useRef<ModalBottomSelectorHandle>(null);
  const subjects = useRef<ModalSubjectListHandle>(null);
  // Remembers the last choice only. It is not adjusted when exams changes, so read exam below
  // instead.
  const [chosen, setChosen] = useState(exams[0]);
  // Worked out on each render: if the chosen exam has been removed from the list, the first
  // remaining one is shown. An empty list gives undefined, and then only the note and the button
  // for adding exams are left.
  const exam = chosen && exams.includes(chosen) ? chosen : exams[0];

  const title = t('General.pleaseSelect');
  const selectPublicExam = () =>
    oneExam.current?.openModal({ title, data: exams, value: exam, setValue: setChosen });
  // A locked exam that is already shown is left out of the choices, while a locked one that is
  // hidden is offered, so it can be brought back. The value still holds all exams shown.
  const addPublicExam = () =>
    manyExams.current?.openModal({
      title,
      data: EXAMS.filter((key) => !isLocked(key) || !exams.includes(key)),
      value: exams,
      setValue: setExams,
    });
  const addExamSubject = (examType: ExamSystem) =>
    subjects.current?.openModal({
      title: `${title}${t('General.subject')}`,
      examType,
      value: rowsOf(resultsOf(tutor), examType).map(({ subject }) => subject),
      // The function form starts from the record at the time of the choice, not from the one
      // rendered when the picker was opened.
      setValue: (ids) => edit((latest) => withExamSubjects(latest, examType, ids)),
    });

  // The IELTS checks also narrow the type: rowsOf and addExamSubject take an ExamSystem, which
  // IELTS is not. A lock removes the button for editing subjects but leaves the upload available.
  return (
    <Group title={text('publicExam')}>
      <Note>{text('publicExamVisible')}</Note>
      {exam && (
        <Line>
          <Share>
            <Choice label={t('General.publicExam')} value={exam} onPress={selectPublicExam} />
          </Share>
          <CertBadge tutor={tutor} cert={exam} />
        </Line>
      )}
      {exam === 'IELTS' && (
        <ResultLine name={t('TutorInfo.total')}>
          <Stepper
            label={exam}
            steps={PreLoadDataManager.getIELTSData()}
            value={tutor.IELTS}
            isLocked={isLocked(exam)}
            onChange={(IELTS) => edit({ IELTS })}
          />
        </ResultLine>
      )}
      {exam && exam !== 'IELTS' && (
        <ExamResultView
          rows={rowsOf(resultsOf(tutor), exam)}
          isLocked={isLocked(exam)}
          updateSubjectValue={(row, change) =>
            edit((latest) => ({ subject_group: changeResult(resultsOf(latest), row, change) }))
          }
        />
      )}
      <Line>
        {exam && exam !== 'IELTS' && !isLocked(exam) && (
          <Action
            icon="btn_pencil_blue_green"
            text={text('editSubject')}
            of={exam}
            onPress={() => addExamSubject(exam)}
          />
        )}
        <Share>
          <Action icon="icon_plus_blue_green" text={text('examTypeAdd')} onPress={addPublicExam} />
        </Share>
        {exam && uploadButton([exam], exam)}
      </Line>
      <ModalBottomSelector ref={oneExam} />
      <ModalBottomSelector ref={manyExams} isMultiSelect />
      <ModalSubjectList ref={subjects} isHideCancel />
    </Group>
  );
};
