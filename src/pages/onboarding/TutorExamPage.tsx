import { useRef, useState } from 'react';
import { RemovableChips } from '@/components/fields/RemovableChips';
import {
  type ExamSubjectListOptions,
  ModalSubjectList,
  type ModalSubjectListHandle,
} from '@/components/pickers/ModalSubjectList';
import type { ExamSubjectEntry } from '@/components/pickers/multiExamRules';
import { t } from '@/i18n/Translations';
import { SIGN_UP_FINISHED } from '@/managers/registrationProgress';
import { isExamEdit, isSubPaper, ungradedRows } from '@/marketplace/tutor/examRecord';
import { examSubjectName } from '@/marketplace/tutor/examSystems';
import { teachSubjectName } from '@/marketplace/tutor/tutorFacts';
import type { SubjectGroup } from '@/net/records';
import { requests } from '@/net/requests';
import { AreaField } from './AreaField';
import { ModalExam } from './exam/ModalExam';
import { ChoiceField, FormField } from './FormField';
import { StepPage } from './StepPage';
import { addExamSubjects, removeEntry, removeExamSubject } from './teachingSubjects';
import { useProfileStep } from './useProfileStep';

const missingResult = (record: SubjectGroup): string => {
  const subjects = ungradedRows(record).map(({ exam, subject }) => examSubjectName(exam, subject));
  return subjects.length > 0
    ? t('TutorExamPage.noGrade', { subjects: subjects.join('、') })
    : t('TutorExamPage.noresult');
};

/** A tutor's exam results, with the areas and subjects to teach. Each result adds its subject. */
export const TutorExamPage = () => {
  const step = useProfileStep({
    screen: 'S_Tutor_First_Step_3',
    status: SIGN_UP_FINISHED,
    next: 'AfterLoginTutorMain',
    event: 'C_Tutor_First_Step_3_Next',
  });
  const [exam, setExam] = useState<SubjectGroup>({ key: [] });
  const [location, setLocation] = useState<readonly string[]>([]);
  const [subject, setSubject] = useState<readonly ExamSubjectEntry[]>([]);
  const [isChecked, setIsChecked] = useState(false);
  const subjects = useRef<ModalSubjectListHandle<ExamSubjectListOptions>>(null);

  const errors = {
    exam: !isExamEdit(exam) && missingResult(exam),
    area: location.length === 0 && t('TutorExamPage.atleastone'),
    subject: subject.length === 0 && t('TutorExamPage.atleastonesub'),
  };
  const error = errors.exam || errors.area || errors.subject;

  const takeExam = (record: SubjectGroup) => {
    setExam(record);
    setSubject((before) => addExamSubjects(before, record));
  };
  const updateTutorInfo = () => {
    setIsChecked(true);
    if (error) return step.say(error);
    const profile = { subject_group: exam, Expected_teach_area: location, Expected_Teach_Subject: subject };
    step.save([requests.updateTutorInfo(profile)]);
  };

  return (
    <StepPage
      title={t('TutorExamPage.fill')}
      step={step}
      nextWord={t('TutorExamPage.nextstep')}
      isComplete={!error}
      onNext={updateTutorInfo}
    >
      <FormField error={isChecked && errors.exam}>
        <ModalExam
          exam={exam}
          setValue={takeExam}
          remove={(result) => setSubject((before) => removeExamSubject(before, result))}
          startAlert={step.say}
          isMissingScore={isChecked}
        />
      </FormField>
      <AreaField
        label={t('TutorExamPage.area')}
        title={t('TutorExamPage.selectarea')}
        value={location}
        setValue={setLocation}
        error={isChecked && errors.area}
      />
      <FormField error={isChecked && errors.subject}>
        <ChoiceField
          label={t('TutorExamPage.sub')}
          placeholder={t(subject.length > 0 ? 'TutorExamPage.change' : 'TutorExamPage.pleaseselect')}
          onPress={() =>
            subjects.current?.openModal({
              title: t('TutorExamPage.selectSub'),
              value: subject,
              selectedTag: ['local', 'IB', 'GCEAL', 'IGCSE'],
              setValue: setSubject,
            })
          }
        />
        <RemovableChips
          items={subject.filter(({ id }) => !isSubPaper(id))}
          nameOf={teachSubjectName}
          onRemove={(entry) => setSubject(removeEntry(subject, entry))}
        />
      </FormField>
      <ModalSubjectList ref={subjects} isMultiSelect isHideCancel showTabBar />
    </StepPage>
  );
};
