/*
 * Works out which parts of a tutor's profile must be filled in before chatting at once about a
 * case. `profileGaps` tests a table of names and values, where `isQualified` supplies the entry
 * that depends on the case's subject. The names it returns also serve as text keys in the dialog.
 */
import type { SomeCase } from '@/marketplace/case/caseRules';
import { examRows } from '@/marketplace/tutor/examRecord';
import { ieltsBand } from '@/marketplace/tutor/tutorFacts';
import type { TutorRecord } from '@/net/records';
import { isEmpty } from '@/tools/texts';
import { skillOf } from './application';

const ENGLISH_SUBJECTS = ['ielts', 'english_overall', 'english_literature', 'eng_lang_a', 'eng_lang_b'];
const SCHOOL_LEVELS = ['HS', 'DSE'];

const isQualified = (tutor: TutorRecord, record: SomeCase): boolean => {
  const { Music_Tutor_Info: music, Language_Tutor_Info: language, subject_group } = tutor;
  const skill = skillOf(record);
  if (skill === 'instrument') return Boolean(music?.instrument?.[0] && music.level?.[0]);
  if (skill === 'language') return !isEmpty(language?.language);
  // An IELTS band stands in for exam results only if the case has one of the English subjects;
  // otherwise a scored exam row is needed.
  if (ieltsBand(tutor) && record.Subject?.some((subject) => ENGLISH_SUBJECTS.includes(subject))) return true;
  return Boolean(subject_group?.key && examRows(subject_group).some(({ result }) => result.Score));
};

/** What the profile lacks before a pass can be used. Empty lists count only if something else is missing too. */
export const profileGaps = (tutor: TutorRecord, record: SomeCase) => {
  const isAtSchool = SCHOOL_LEVELS.includes(tutor.Education_level ?? '');
  const needed = [
    ['institution', isAtSchool || tutor.University],
    ['education', tutor.Education_level],
    ['school', tutor.Secondary_school],
    ['major', isAtSchool || tutor.Major],
    ['years', tutor.Teach_exp],
    ['subjects', tutor.Expected_Teach_Subject],
    ['levels', tutor.Teach_student_level],
    ['areas', tutor.Expected_teach_area],
    ['results', isQualified(tutor, record)],
  ] as const;
  // An empty array is truthy, so with `areas` as [] and the rest filled, the answer is no gaps.
  if (needed.every(([, value]) => value)) return [];
  return needed.filter(([, value]) => isEmpty(value)).map(([name]) => name);
};

/**
 * A new name in `needed` joins this union and needs a text under `gaps.` too.
 */
export type ProfileGap = ReturnType<typeof profileGaps>[number];
