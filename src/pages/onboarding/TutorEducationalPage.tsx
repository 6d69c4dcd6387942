/*
 * Asks a tutor for the highest education, with fields that depend on the answers so far. The rules
 * live in educationRules: they say which fields apply, which are still missing, what a new level
 * does to the other answers and how the record is sent. The page holds one Education object, draws
 * the fields that apply, and saves once none is missing. OptionField adapts the list selector,
 * which works with arrays, to the single values used here.
 */
import { useState } from 'react';
import { ModalOptionSelector } from '@/components/sheets/ModalOptionSelector';
import { ModalTextInputs } from '@/components/sheets/ModalTextInputs';
import type { ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { studyYearsOf } from '@/marketplace/tutor/tutorFacts';
import { requests } from '@/net/requests';
import {
  changeLevel,
  type Education,
  type EducationField,
  educationRecord,
  emptyEducation,
  fieldsOf,
  missingFields,
  OTHER_SCHOOL,
} from './educationRules';
import { FormField, ValueRow } from './FormField';
import { StepPage } from './StepPage';
import { useProfileStep } from './useProfileStep';

/**
 * Translation keys by field. Every EducationField needs an entry, as errorOf looks the message up
 * by the field's name.
 */
const errors = {
  level: 'TutorEducationPage.selectlevel',
  school: 'TutorEducationPage.selectskl',
  year: 'TutorEducationPage.selectGrade',
  major: 'TutorEducationPage.inputmainsub',
} as const;

interface OptionFieldProps {
  label: string;
  data: readonly ReferenceItem[];
  /**
   * Null means that nothing is chosen yet.
   */
  value: string | null;
  /** The option that needs a text, and that text. */
  textInputId?: string;
  textInputValue?: string;
  error: string | false;
  /**
   * The selector answers with an array, which is reduced to one id: an empty array becomes null,
   * and [7] becomes '7'. The text comes in the same call, so both can be stored in one change.
   */
  setValue: (id: string | null, text: string) => void;
}

/** A field that opens a list of options. */
const OptionField = ({ label, data, value, error, setValue, ...textInput }: OptionFieldProps) => {
  // For the option with a text, the row shows what the user typed instead of the option's name. In
  // a field without such an option textInputId is undefined, which never equals a null or string
  // value, so the name is looked up; for null none is found and the placeholder appears.
  const name =
    value === textInput.textInputId ? textInput.textInputValue : data.find(({ id }) => id === value)?.name;
  return (
    <FormField error={error}>
      <ModalOptionSelector
        title={label}
        data={data}
        value={value === null ? [] : [value]}
        setValue={([id], text) => setValue(id === undefined ? null : String(id), text)}
        button={<ValueRow label={label} value={name} placeholder={t('TutorEducationPage.select')} />}
        {...textInput}
      />
    </FormField>
  );
};

/** A tutor's highest education. */
export const TutorEducationalPage = () => {
  const step = useProfileStep({
    screen: 'S_Tutor_First_Step_2',
    status: 3,
    next: 'TutorExamPage',
    event: 'C_Tutor_First_Step_2_Next',
  });
  // The level is changed through changeLevel and not through change, because the other answers
  // hang on it: the study years on offer, for one, come from studyYearsOf(education.level).
  const [education, setEducation] = useState(emptyEducation);
  const [isChecked, setIsChecked] = useState(false);
  // Decides which of school, year and major are drawn. The level is outside this test and is
  // always there.
  const fields = fieldsOf(education);
  const missing = missingFields(education);
  // False until the first press of the next button, and after that the message for a field that is
  // still missing.
  const errorOf = (field: EducationField) => isChecked && missing.includes(field) && t(errors[field]);
  // Spreads the object of the current render, so a second call before the next render would undo
  // the first. Answers that change together must go in one part, as school and otherSchool do.
  const change = (part: Partial<Education>) => setEducation({ ...education, ...part });

  const updateTutorInfo = () => {
    setIsChecked(true);
    // No toast here: setting isChecked makes the messages appear at the fields, and StepPage then
    // shows the first of them.
    if (missing.length > 0) return;
    // Reached only with nothing missing, so educationRecord gets an education whose required
    // fields are all filled in.
    step.save([requests.updateTutorInfo(educationRecord(education))]);
  };

  return (
    <StepPage
      title={t('TutorEducationPage.fill')}
      step={step}
      nextWord={t('TutorEducationPage.nextstep')}
      isComplete={missing.length === 0}
      onNext={updateTutorInfo}
    >
      <OptionField
        label={t('TutorEducationPage.level')}
        data={PreLoadDataManager.getEducationLevelData()}
        value={education.level}
        error={errorOf('level')}
        setValue={(level) => setEducation(changeLevel(education, level))}
      />
      {fields.includes('school') && (
        <OptionField
          label={t('TutorEducationPage.skl')}
          data={PreLoadDataManager.universitySchoolData}
          value={education.school}
          textInputId={OTHER_SCHOOL}
          textInputValue={education.otherSchool}
          error={errorOf('school')}
          setValue={(school, otherSchool) => change({ school, otherSchool })}
        />
      )}
      {fields.includes('year') && (
        <OptionField
          label={t('TutorEducationPage.grade')}
          data={studyYearsOf(education.level)}
          value={education.year}
          error={errorOf('year')}
          setValue={(year) => change({ year })}
        />
      )}
      {fields.includes('major') && (
        <FormField error={errorOf('major')}>
          <ModalTextInputs
            title={t('TutorEducationPage.mainSub')}
            placeholder={t('TutorEducationPage.inputinchin')}
            autoCapitalize="none"
            preValue={education.major}
            setValue={(major) => change({ major })}
            button={
              <ValueRow
                label={t('TutorEducationPage.mainSub')}
                value={education.major}
                placeholder={t('TutorEducationPage.input')}
              />
            }
          />
        </FormField>
      )}
    </StepPage>
  );
};
