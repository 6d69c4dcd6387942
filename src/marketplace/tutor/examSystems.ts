/*
 * Describes each exam system in one table: its subjects, its grades, the first values of a new
 * result and what the user may change besides the grade. The functions for exam records read this
 * table instead of treating each system separately. Its order and its names matter too: the order
 * decides how subjects are sorted in a record, and the names tell results apart from a subject's
 * teaching material.
 */
import { chinesePapers, englishPapers } from '@/components/pickers/subjectTables';
import { getArrayObject, item, lookup, type ReferenceItem } from '@/data/lookup';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { ExamResult, ExamSystem } from '@/net/records';

/** What a result has besides its grade. The user can change it only if its present value is one of the options. */
interface Detail {
  field: 'Language' | 'Level';
  options: readonly ReferenceItem[];
  /**
   * A subject whose detail can't be changed although its value is among the options.
   */
  notFor?: string;
}

interface ExamSystemRow {
  isInternational?: boolean;
  subjects: readonly { id: string; shortName: string }[];
  /** The best grade first. */
  grades: (subject: string) => readonly ReferenceItem[];
  /** The first values of a new result, besides its empty grade. */
  start: (subject: string) => Pick<ExamResult, 'Language' | 'Level'>;
  detail?: Detail;
  /** True if its results can't be saved without a grade. */
  needsGrade?: boolean;
}

const IN_CHINESE = ['chinese_overall', 'chinese_history', 'chinese_literature', ...chinesePapers];
const IN_ENGLISH = ['english_overall', 'english_literature', ...englishPapers];

/**
 * The capitals are significant. `English` is one of the options of `paperLanguage`, so physics can
 * be switched to Chinese, but `CHINESE` and `ENGLISH` match no option and stay fixed.
 */
const startLanguage: ExamSystemRow['start'] = (subject) => {
  if (IN_CHINESE.includes(subject)) return { Language: 'CHINESE' };
  return { Language: IN_ENGLISH.includes(subject) ? 'ENGLISH' : 'English' };
};

const IB_WITHOUT_LEVEL = ['chi_lang_b', 'eng_lang_b'];

/**
 * `null` is not among the options either, so these two subjects offer no choice of level.
 */
const startLevel: ExamSystemRow['start'] = (subject) => ({
  Level: IB_WITHOUT_LEVEL.includes(subject) ? null : 'SL',
});

const paperLanguage: Detail = {
  field: 'Language',
  options: [item('Chinese', 'General.chinesePaper'), item('English', 'General.engPaper')],
};

/**
 * `math_studies` starts at `SL`, which is an option, so its value alone would not rule it out.
 */
const level: Detail = { field: 'Level', options: getArrayObject(['HL', 'SL']), notFor: 'math_studies' };

/**
 * The lists are read once, when this module loads, and the functions are called without their
 * object.
 */
const {
  hkdseSubject,
  hkaleSubject,
  hkceeSubject,
  ibSubject,
  gcealSubject,
  igcseSubject,
  getHKDSEGradeData,
  getHKALEGradeData,
  getHKCEEGradeData,
  getInternationalGradeData,
} = PreLoadDataManager;

/**
 * Waits with the lookup until grades are asked for, and gives an empty list if there are none.
 */
const internationalGrades = (exam: ExamSystem) => () => getInternationalGradeData(exam) ?? [];

/**
 * Moving an entry changes `EXAM_SYSTEMS`, and with it the order of the keys in records that are
 * saved afterwards.
 */
export const examSystems: Readonly<Record<ExamSystem, ExamSystemRow>> = {
  HKDSE: {
    subjects: hkdseSubject,
    grades: () => getHKDSEGradeData(true),
    start: startLanguage,
    detail: paperLanguage,
    needsGrade: true,
  },
  HKALE: {
    subjects: hkaleSubject,
    grades: () => getHKALEGradeData(true),
    start: startLanguage,
    detail: paperLanguage,
    needsGrade: true,
  },
  HKCEE: {
    subjects: hkceeSubject,
    // The only system here whose grades depend on the subject.
    grades: (subject) => getHKCEEGradeData(true, subject),
    start: startLanguage,
    detail: paperLanguage,
  },
  IB: {
    isInternational: true,
    subjects: ibSubject,
    grades: internationalGrades('IB'),
    start: startLevel,
    detail: level,
  },
  GCEAL: {
    isInternational: true,
    subjects: gcealSubject,
    grades: internationalGrades('GCEAL'),
    start: startLanguage,
  },
  IGCSE: {
    isInternational: true,
    subjects: igcseSubject,
    grades: internationalGrades('IGCSE'),
    start: startLanguage,
  },
};

/** Exam systems in the order of records and most pages. */
export const EXAM_SYSTEMS = Object.keys(examSystems) as ExamSystem[];

export const examSubjectName = (exam: ExamSystem, subject: string): string =>
  lookup(examSystems[exam].subjects, subject, 'shortName');
