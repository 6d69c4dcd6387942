/*
 * Turns the ids stored in cases into subject names and icons, and offers the subject lists
 * themselves. `subjectData` is the entrance: simple getters look up one table, while
 * `getSubjectNameInternational` passes a record to `subjectName`, which picks the id, the exam's
 * table and the name's form, and then breaks the label if asked. The tables are only read here.
 * Text that goes through `t` follows the locale at the moment of the call.
 */
import { t } from '@/i18n/Translations';
import type { IconName } from '@/img/icons';
import { insertLetterToString } from '@/tools/texts';
import { item, lookup, type ReferenceItem, sameId, tableGetter } from './lookup';
import { musicAndLanguageData } from './musicAndLanguages';
import {
  chineseSubSubject,
  englishSubSubject,
  gcealSubject,
  hkaleSubject,
  hkceeSubject,
  hkdseSubject,
  ibSubject,
  igcseSubject,
  type SubjectItem,
  subject,
} from './subjectTables';

/** The subjects that the student's home offers first. */
const popularSubject = [
  item('english_overall', 'PreLoadDataManager.popularSubject.eng'),
  item('chinese_overall', 'PreLoadDataManager.popularSubject.chi'),
  item('math', 'PreLoadDataManager.popularSubject.math'),
  item('primary', 'PreLoadDataManager.popularSubject.pri'),
  item('homework', 'PreLoadDataManager.popularSubject.homework'),
  item('liberal_studies', 'PreLoadDataManager.popularSubject.lib'),
  item('physics', 'PreLoadDataManager.popularSubject.phy'),
  item('chemistry', 'PreLoadDataManager.popularSubject.chem'),
  item('biology', 'PreLoadDataManager.popularSubject.bio'),
  item('economics', 'PreLoadDataManager.popularSubject.eco'),
  item('bafs', 'PreLoadDataManager.popularSubject.bafs'),
  item('account', 'PreLoadDataManager.popularSubject.account'),
  item('geography', 'PreLoadDataManager.popularSubject.geo'),
  item('history', 'PreLoadDataManager.popularSubject.hist'),
  item('chinese_history', 'PreLoadDataManager.popularSubject.c_his'),
  { id: 'ict', name: 'ICT' },
  { id: 'm1', name: 'M1' },
  { id: 'm2', name: 'M2' },
  { id: 'visual_arts', name: 'VA' },
  item('other', 'PreLoadDataManager.popularSubject.other'),
];

/**
 * Ids of the exams in `INTERNATIONAL_EXAMS`. An entry there with another id doesn't compile.
 */
export type InternationalExam = 'IB' | 'GCEAL' | 'IGCSE';

/**
 * Compare by id, not by name: `GCEAL` is shown as "GCE(AL)". These are not all the exams with
 * their own subject names, because `EXAM_SUBJECTS` also has HKALE and HKCEE.
 */
export const INTERNATIONAL_EXAMS: readonly ReferenceItem<InternationalExam>[] = [
  { id: 'IB', name: 'IB' },
  { id: 'GCEAL', name: 'GCE(AL)' },
  { id: 'IGCSE', name: 'IGCSE' },
];

/** True for "instrument" and "language". They can't be combined with other subjects, and have their own levels. */
export const isSkill = (subject?: string): subject is 'instrument' | 'language' =>
  subject === 'instrument' || subject === 'language';

interface IconItem {
  readonly id: string;
  readonly icon: IconName;
}

/**
 * Both icon getters hand this to `lookup` as the default for an id without a row.
 */
const OTHER_ICON: IconName = 'icon_subject_others';

/**
 * Different ids may share one icon: `liberal_studies`, `chinese_literature` and
 * `english_literature` all use `icon_subject_literature`.
 */
const subjectIcon: readonly IconItem[] = [
  { id: 'chinese_overall', icon: 'icon_subject_chi' },
  { id: 'english_overall', icon: 'icon_subject_eng' },
  { id: 'math', icon: 'icon_subject_math' },
  { id: 'liberal_studies', icon: 'icon_subject_literature' },
  { id: 'primary', icon: 'icon_subject_all' },
  { id: 'homework', icon: 'icon_subject_hw' },
  { id: 'geography', icon: 'icon_subject_geog' },
  { id: 'chinese_history', icon: 'icon_subject_chist' },
  { id: 'history', icon: 'icon_subject_hist' },
  { id: 'chinese_literature', icon: 'icon_subject_literature' },
  { id: 'english_literature', icon: 'icon_subject_literature' },
  { id: 'ethics_religious_studies', icon: 'icon_subject_religion' },
  { id: 'physics', icon: 'icon_subject_phy' },
  { id: 'chemistry', icon: 'icon_subject_chem' },
  { id: 'biology', icon: 'icon_subject_bio' },
  { id: 'm1', icon: 'icon_subject_m1' },
  { id: 'm2', icon: 'icon_subject_m2' },
  { id: 'combined_sci_phychem', icon: 'icon_subject_science' },
  { id: 'combined_sci_biochem', icon: 'icon_subject_science' },
  { id: 'Integrated_Science', icon: 'icon_subject_is' },
  { id: 'ict', icon: 'icon_subject_ict' },
  { id: 'economics', icon: 'icon_subject_econ' },
  { id: 'account', icon: 'icon_subject_account' },
  { id: 'bafs', icon: 'icon_subject_management' },
  { id: 'tourism_hospitality_studies', icon: 'icon_subject_travel' },
  { id: 'visual_arts', icon: 'icon_subject_va' },
  { id: 'other', icon: 'icon_subject_others' },
];

/**
 * Covers more exams than `INTERNATIONAL_EXAMS`: SAT, for example, has an icon here but no entry in
 * that list.
 */
const internationalIcon: readonly IconItem[] = [
  { id: 'IB', icon: 'icon_international_ib' },
  { id: 'GCEAL', icon: 'icon_international_gceal' },
  { id: 'IGCSE', icon: 'icon_international_igcse' },
  { id: 'IELTS', icon: 'icon_international_ielts' },
  { id: 'TOEFI', icon: 'icon_international_toefi' },
  { id: 'SAT', icon: 'icon_international_sat' },
  { id: 'SSAT', icon: 'icon_international_ssat' },
  { id: 'AP', icon: 'icon_international_ap' },
  { id: 'ACT', icon: 'icon_international_act' },
];

/**
 * Each form is also the field of `SubjectItem` that `lookup` reads, so these words must match the
 * field names.
 */
type NameForm = 'shortName' | 'longName' | 'fullName';

/**
 * Falls back to the long name when a row lacks the wanted form. Only null and undefined count as
 * lacking; an empty name is kept as it is.
 */
const nameIn = (table: readonly SubjectItem[], id: string, form: NameForm): string =>
  lookup(table, id, form) ?? lookup(table, id, 'longName');

/**
 * Calling without an id gives the whole table, calling with one gives a single name.
 */
interface ExamSubjectGetter {
  (id?: null): readonly SubjectItem[];
  (id: string, form?: NameForm | null): string;
}

/**
 * Binds one exam's table to a getter. For example, `getIBSubject()` returns `ibSubject` itself,
 * not a copy, and `getIBSubject(id)` returns the long name because a null or omitted form becomes
 * `longName`. The cast is needed because TypeScript can't match the union that the arrow function
 * returns to the two overloads.
 */
const examSubjectGetter = (table: readonly SubjectItem[]): ExamSubjectGetter =>
  ((id?: string | null, form?: NameForm | null) =>
    id ? nameIn(table, id, form ?? 'longName') : table) as ExamSubjectGetter;

/** Exam systems with their own names for subjects. All others use the names of the local curriculum. */
const EXAM_SUBJECTS: Readonly<Record<string, readonly SubjectItem[]>> = {
  IB: ibSubject,
  IGCSE: igcseSubject,
  GCEAL: gcealSubject,
  HKALE: hkaleSubject,
  HKCEE: hkceeSubject,
};

/** The fields of a case that tell its subjects. */
export interface SubjectRecord {
  /**
   * Ids, not names. A caller picks one by its index.
   */
  Subject: readonly string[];
  /** The instrument, the language, or a subject that the student typed because the tables lack it. */
  Subject_Other?: string | null;
  /**
   * Selects the table in `EXAM_SUBJECTS`; null or an exam without an entry means the local names.
   */
  ExamType?: string | null;
}

/**
 * Ids with a name of their own are settled first in the switch; the rest are looked up in the
 * table of the exam. `marksOther` puts the word for "other" before a subject that the student
 * typed.
 */
const subjectName = (
  { Subject, Subject_Other, ExamType }: SubjectRecord,
  index: number,
  long: boolean,
  marksOther: boolean,
): string => {
  // An index past the end of `Subject` becomes an empty id, which matches no case below and goes
  // on to the table lookup.
  const id = Subject[index] ?? '';
  const other = Subject_Other ?? '';
  const typedByUser = () => (marksOther ? `${t('General.other')}-${other}` : other);
  // A name equal to the stored text is treated as typed by the student. If `Subject_Other` is
  // "Harp" and the catalogue answers "Harp", the result is "Harp", or with `marksOther` the
  // `General.other` text, a hyphen and "Harp".
  const catalogueName = (name: string) => (name === other ? typedByUser() : name);

  switch (id) {
    case 'ielts':
      return 'IELTS';
    case 'other':
      return typedByUser();
    // Without `Subject_Other` there is nothing to look up, so a general label stands in. The same
    // holds for languages.
    case 'instrument':
      return other ? catalogueName(musicAndLanguageData.getInstrumentData(other)) : '樂器';
    case 'language':
      return other ? catalogueName(musicAndLanguageData.getLanguageData(other, true)) : '會話';
  }
  const form = long ? 'longName' : 'shortName';
  const examSubjects = EXAM_SUBJECTS[ExamType ?? ''];
  // Only exam tables fall back from the short to the long name. The local table gets an empty
  // string as its default instead.
  return examSubjects ? nameIn(examSubjects, id, form) : lookup(subject, id, form, '');
};

/**
 * Breaks a Chinese label of four or more characters after the second one. A label with a Latin word stays on one line.
 */
const addLineBreak = (text: string): string =>
  text.length >= 4 && !/[A-Za-z]\w/.test(text) ? insertLetterToString(text, '\n', 2) : text;

export const subjectData = {
  subject,
  hkdseSubject,
  hkaleSubject,
  hkceeSubject,
  ibSubject,
  gcealSubject,
  igcseSubject,
  chineseSubSubject,
  englishSubSubject,
  popularSubject,
  internationalSubject: INTERNATIONAL_EXAMS,
  subjectIcon,
  internationalIcon,

  getSubject: () => subject,
  // This and the next two getters read the local table only and pass an empty string as the
  // default, so an id without a row doesn't show up as "undefined".
  getSubjectShortName: (id?: string | null) => lookup(subject, id, 'shortName', ''),
  getSubjectLongName: (id?: string | null) => lookup(subject, id, 'longName', ''),
  getSubjectType: (id?: string | null) => lookup(subject, id, 'type', ''),
  getHKDSESubject: examSubjectGetter(hkdseSubject),
  getHKALESubject: examSubjectGetter(hkaleSubject),
  getHKCEESubject: examSubjectGetter(hkceeSubject),
  getIBSubject: examSubjectGetter(ibSubject),
  getGCEALSubject: examSubjectGetter(gcealSubject),
  getIGCSESubject: examSubjectGetter(igcseSubject),
  getChineseSubSubject: tableGetter(chineseSubSubject, 'shortName'),
  getEnglishSubSubject: tableGetter(englishSubSubject, 'shortName'),
  // Searches the Chinese and English papers together and compares with `sameId`, not `===`.
  isSubSubject: (id?: string | null) =>
    [...chineseSubSubject, ...englishSubSubject].some((paper) => sameId(paper.id, id)),
  getPopularSubject: tableGetter(popularSubject, 'name'),
  getInternationalSubject: tableGetter(INTERNATIONAL_EXAMS, 'name'),
  getSubjectIcon: (id?: string | null) => lookup(subjectIcon, id, 'icon', OTHER_ICON),
  getInternationalIcon: (id?: string | null) => lookup(internationalIcon, id, 'icon', OTHER_ICON),

  /** The name of one subject of a record, or null without a record. With `hide` it is only "---". */
  getSubjectNameInternational(
    record: SubjectRecord | null | undefined,
    index: number,
    hide = false,
    long = false,
    lineBreak = false,
  ): string | null {
    // Comes before the check of the record, so a hidden subject gives "---" even when there is no
    // record.
    if (hide) return '---';
    if (!record) return null;
    // `lineBreak` serves twice: here it also marks typed subjects as "other", and below it breaks
    // the label.
    const name = subjectName(record, index, long, lineBreak);
    // 中國歷史 has four characters and breaks into 中國 and 歷史, while 物理 is too short and stays whole.
    return lineBreak ? addLineBreak(name) : name;
  },
  addLineBreak,
};
