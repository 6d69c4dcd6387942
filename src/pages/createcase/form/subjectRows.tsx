/*
 * Draws the answers on subjects, their teaching language, the student's level and sex. The
 * subjects steer the rest: they decide whether the language and level rows appear, which levels
 * are offered and how the level is worded. Subjects and languages are written through functions on
 * the held form; level and sex go through chooseLevel and chooseSex, which do more than store a
 * value.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { ModalSubjectList, type ModalSubjectListHandle } from '@/components/pickers/ModalSubjectList';
import { ModalBottomSelector, type ModalBottomSelectorHandle } from '@/components/sheets/ModalBottomSelector';
import { levelsFor } from '@/data/levels';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { AnswerField } from '../AnswerField';
import { noteDialog } from '../explanations';
import { SexChoice } from '../SexChoice';
import { hasSkill, longSubjectName, MOST_SUBJECTS, needsLanguage } from '../subjects';
import { Fading, FormRow, PickerLine } from './FormRow';
import {
  asksSubjectDetail,
  type Form,
  isTwoSeniorSubjects,
  languageOf,
  withLanguage,
  withSubjects,
} from './formState';
import { logTap, type RowProps } from './useForm';

const LONGEST_DETAIL = 30;

/**
 * A name needs the form as well as the id, since otherSubject and examType have a part in it.
 */
const nameOf = (subject: string, form: Form) => longSubjectName(subject, form.otherSubject, form.examType);

/**
 * The picker is handed the current subjects, other subject and exam type each time it opens. Its
 * reply comes back as several arguments, which are passed on unchanged to withSubjects after the
 * held form.
 */
export const SubjectRow = ({ page, form, update }: RowProps) => {
  const picker = useRef<ModalSubjectListHandle>(null);
  const open = () => {
    logTap('Subject');
    picker.current?.openModal({
      title: t('Case.selectsub'),
      value: form.subjects,
      otherValue: form.otherSubject,
      examType: form.examType,
    });
  };
  return (
    <FormRow>
      <PickerLine
        label={t('Case.sub')}
        value={form.subjects.map((subject) => nameOf(subject, form)).join(', ')}
        onPress={open}
      />
      <ModalSubjectList
        ref={picker}
        maximumValue={MOST_SUBJECTS}
        isOther
        showIELTS
        showPrimary
        showTabBar
        showINTLExamType
        setValue={(...choice) => update((held) => withSubjects(held, ...choice))}
        confirm={() => isTwoSeniorSubjects(form) && page.openDialog(noteDialog('Case.tip', 'Case.phraes7'))}
      />
    </FormRow>
  );
};

/**
 * Gives each subject a line, but buttons just to those that need a language. With two subjects of
 * which one needs it, the other shows its name alone. Subjects serve as keys, so the list must not
 * hold one twice.
 */
export const LanguageRow = ({ form, update }: RowProps) => {
  // An empty list would leave a bare row; skills and 'ielts' have no language to choose here.
  if (form.subjects.length === 0 || hasSkill(form.subjects) || form.subjects.includes('ielts')) return null;
  return (
    <FormRow>
      {form.subjects.map((subject) => (
        <LabelValueRow
          key={subject}
          label={nameOf(subject, form)}
          value={
            needsLanguage(subject, form.examType) && (
              <ButtonsSelectRow
                data={PreLoadDataManager.getLangList()}
                value={languageOf(form, subject)}
                containerStyle={styles.pair}
                onPress={(lang) => {
                  logTap('Lang', { lang });
                  update((held) => withLanguage(held, subject, lang));
                }}
              />
            )
          }
        />
      ))}
    </FormRow>
  );
};

export const LevelRow = ({ form, change, chooseLevel }: RowProps) => {
  // The ref must stay above the early return: React expects the same hooks in each render, and
  // 'ielts' can come and go while the row is mounted.
  const picker = useRef<ModalBottomSelectorHandle>(null);
  if (form.subjects.includes('ielts')) return null;
  const isGraded = hasSkill(form.subjects);
  // The levels are looked up at the tap, so they fit the subjects and exam type of that moment.
  // The choice goes to chooseLevel, not change, to get its logging and its tip about two senior
  // subjects.
  const open = () =>
    picker.current?.openModal<string>({
      title: t(isGraded ? 'Case.selectgrade' : 'Case.selectgrade2'),
      data: levelsFor(form.subjects, form.examType),
      setValue: chooseLevel,
    });
  return (
    <FormRow>
      <PickerLine
        label={t(isGraded ? 'Case.grade' : 'Case.grade2')}
        value={PreLoadDataManager.getStudentLevel(form.years)}
        onPress={open}
      />
      <Fading isOpen={asksSubjectDetail(form)}>
        <LabelValueRow label={t('Case.subDetail')} />
        <AnswerField
          maxLength={LONGEST_DETAIL}
          placeholder={t('Case.content')}
          value={form.textSubjectDetail}
          onChangeText={(textSubjectDetail) => change({ textSubjectDetail })}
        />
      </Fading>
      <ModalBottomSelector ref={picker} />
    </FormRow>
  );
};

/**
 * Uses chooseSex because a plain change would not mark the answer as chosen, and the profile could
 * replace it at the next focus.
 */
export const SexRow = ({ form, chooseSex }: RowProps) => (
  <FormRow>
    <LabelValueRow
      label={t('Case.studentSex')}
      value={<SexChoice sex={form.studentSex} onSex={chooseSex} />}
    />
  </FormRow>
);

const styles = StyleSheet.create({ pair: { width: 140, maxWidth: '100%' } });
