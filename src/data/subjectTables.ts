/*
 * Builds the subject tables of the local curriculum and of several exam systems from short rows of
 * id, section and names. A name in a row is either a key into one section of the texts or, if it
 * begins with a capital, the finished name. The rows become objects once, when the module loads,
 * but their names are looked up again on each read. The same id can stand in several tables under
 * different names, so a subject is known only by its table and id together.
 */
import { type TranslationKey, t } from '@/i18n/Translations';
import type * as StringTableZhHk from '@/i18n/zh_hk';

/** The section of the subject picker that lists a subject. "sub" is a paper of HKDSE Chinese or English. */
export type SubjectType = 'core' | 'arts' | 'science' | 'business' | 'other' | 'others' | 'sub';

/**
 * The names are accessors in the tables below. Copying a row with a spread reads them at that
 * moment and freezes the texts in the copy.
 */
export interface SubjectItem {
  /**
   * Unique within a table but not across them: 'tl' is shown as TL for HKDSE and as ST for HKCEE.
   */
  readonly id: string;
  /**
   * Undefined for 'management' in the three tables that have it. Selecting rows by section leaves
   * it out, while a search by id still finds it.
   */
  readonly type: SubjectType | undefined;
  /**
   * May be the same text as the long name: geography in the local table uses the key 'geo' for
   * both.
   */
  readonly shortName: string;
  /**
   * Present in every row, so it can stand in where fullName is undefined.
   */
  readonly longName: string;
  /**
   * Set only for m1 and m2 in the local and HKDSE tables. For m1 the short name is M1, the long
   * one 數學延伸部分單元一, and the full one adds the contents, (微積分與統計).
   */
  readonly fullName: string | undefined;
}

/**
 * Taken from the Chinese texts as a type only, so that the compiler knows the valid keys; nothing
 * is loaded for it at run time.
 */
type Texts = (typeof StringTableZhHk)['PreLoadDataManager'];
/**
 * Covers every section of those texts, including ones that have nothing to do with subjects, such
 * as Sex. The check of the row names against the section is what catches a wrong choice.
 */
type Section = keyof Texts;

/**
 * The key of a text in the table's section. A text that begins with a capital is the name itself, the same in every
 * language.
 */
type Name<In extends Section> = (keyof Texts[In] & string) | Capitalize<string>;

/**
 * The order matters: the short and long names have the same type, so the compiler can't notice if
 * they are swapped. Leaving out the fifth element makes fullName undefined.
 */
type Source<In extends Section> = readonly [
  id: string,
  type: SubjectType | undefined,
  shortName: Name<In>,
  longName: Name<In>,
  fullName?: Name<In>,
];

/**
 * The section argument fixes In and with it the keys that the rows may use. A misspelt key in
 * small letters therefore fails to compile, but a misspelt name with a capital passes, since any
 * such text is accepted.
 */
const subjectTable = <In extends Section>(
  section: In,
  sources: readonly Source<In>[],
): readonly SubjectItem[] => {
  // In the section 'subject', 'chi' is looked up as PreLoadDataManager.subject.chi, while 'E&RE'
  // is returned as it stands. Only A to Z mark a finished name, so a key must not begin with one
  // of them, and a name beginning with a digit would be taken for a key. The cast is needed
  // because the compiler can't resolve the joined key while In is open; the type Name has already
  // limited what can arrive here.
  const read = (name: Name<In>) =>
    /^[A-Z]/.test(name) ? name : t(`PreLoadDataManager.${section}.${name}` as TranslationKey);

  // Keeps the order of the rows, so moving a row in a table moves it for everyone who goes through
  // that table.
  return sources.map(([id, type, shortName, longName, fullName]) => ({
    id,
    type,
    // A plain property would call t while the module loads and keep that text even after a change
    // of language.
    get shortName() {
      return read(shortName);
    },
    get longName() {
      return read(longName);
    },
    // Stops at a missing name. Passed on to read, undefined would be tested as the word
    // "undefined" and then looked up as a key.
    get fullName() {
      return fullName && read(fullName);
    },
  }));
};

/** The local curriculum, for lessons without an exam system. */
export const subject = subjectTable('subject', [
  ['chinese_overall', 'core', 'chi', 'chinese'],
  ['english_overall', 'core', 'en', 'eng'],
  ['liberal_studies', 'core', 'liberal', 'liberal_l'],
  ['math', 'core', 'math', 'math_l'],
  ['m1', 'science', 'M1', 'm1_s', 'm1_l'],
  ['m2', 'science', 'M2', 'm2_s', 'm2_l'],
  ['chinese_literature', 'other', 'chinese_li', 'chinese_li'],
  ['english_literature', 'other', 'eng_li', 'eng_li'],
  ['geography', 'arts', 'geo', 'geo'],
  ['chinese_history', 'arts', 'chi_his_s', 'chi_his_l'],
  ['psychology', 'arts', 'psy', 'psy'],
  ['history', 'arts', 'history', 'history'],
  ['ethics_religious_studies', 'other', 'E&RE', 'res'],
  ['physics', 'science', 'phy', 'phy'],
  ['chemistry', 'science', 'chem', 'chem'],
  ['biology', 'science', 'bio', 'bio'],
  ['Integrated_Science', 'other', 'IS', 'is'],
  ['combined_sci_phychem', 'other', 'phychem_s', 'phychem_l'],
  ['combined_sci_biochem', 'other', 'biochem_s', 'biochem_l'],
  ['combined_sci_phybio', 'other', 'phybio_s', 'phybio_l'],
  ['economics', 'business', 'eco', 'eco'],
  ['bafs', 'business', 'bafs', 'bafs_l'],
  ['account', 'business', 'account', 'account'],
  ['management', undefined, 'mang_s', 'mang_l'],
  ['ict', 'other', 'ICT', 'ict'],
  ['dat', 'other', 'DAT', 'dat'],
  ['hmsc', 'other', 'HMSC', 'hmsc'],
  ['tourism_hospitality_studies', 'other', 'THS', 'ths'],
  ['tl', 'other', 'TL', 'tl'],
  ['music', 'other', 'music', 'music'],
  ['visual_arts', 'other', 'va', 'va_l'],
  ['sport', 'other', 'sport', 'sport'],
  ['primary', 'core', 'primary_s', 'primary_l'],
  ['homework', 'core', 'homework_s', 'homework_l'],
]);

/**
 * The papers follow their overall subject and are marked 'sub', so a list of whole subjects has to
 * leave that type out. The local table has no papers: 'chinese_reading' is found here but not
 * there.
 */
export const hkdseSubject = subjectTable('hkdseSubject', [
  ['chinese_overall', 'core', 'chi', 'chinese'],
  ['chinese_reading', 'sub', 'chi_reading', 'chi_reading'],
  ['chinese_writing', 'sub', 'chi_write', 'chi_write'],
  ['chinese_listening', 'sub', 'chi_listen', 'chi_listen'],
  ['chinese_speaking', 'sub', 'chi_speaking', 'chi_speaking'],
  ['chinese_compulsory', 'sub', 'chi_comp', 'chi_comp'],
  ['english_overall', 'core', 'en', 'english'],
  ['english_reading', 'sub', 'eng_reading', 'eng_reading'],
  ['english_writing', 'sub', 'eng_write', 'eng_write'],
  ['english_listening', 'sub', 'eng_comp', 'eng_comp'],
  ['english_speaking', 'sub', 'eng_speaking', 'eng_speaking'],
  ['math', 'core', 'math', 'math_l'],
  ['liberal_studies', 'core', 'liberal_s', 'liberal_l'],
  ['geography', 'arts', 'geo', 'geo'],
  ['chinese_history', 'arts', 'chi_his_s', 'chi_his_l'],
  ['history', 'arts', 'history', 'history'],
  ['chinese_literature', 'arts', 'chinese_study', 'chinese_study'],
  ['english_literature', 'arts', 'eng_study', 'eng_study'],
  ['ethics_religious_studies', 'arts', 're', 're'],
  ['physics', 'science', 'phy', 'phy'],
  ['chemistry', 'science', 'chem', 'chem'],
  ['biology', 'science', 'bio', 'bio'],
  ['m1', 'science', 'M1', 'm1_s', 'm1_l'],
  ['m2', 'science', 'M2', 'm2_s', 'm2_l'],
  ['Integrated_Science', 'science', 'is', 'is'],
  ['combined_sci_phychem', 'science', 'phychem_s', 'phychem_l'],
  ['combined_sci_biochem', 'science', 'biochem_s', 'biochem_l'],
  ['combined_sci_phybio', 'science', 'phybio_s', 'phybio_l'],
  ['economics', 'business', 'eco', 'eco'],
  ['account', 'business', 'account', 'account'],
  ['bafs', 'business', 'bafs_s', 'bafs_l'],
  ['management', undefined, 'management_s', 'management_l'],
  ['visual_arts', 'other', 'va_s', 'va_l'],
  ['ict', 'other', 'ICT', 'ict'],
  ['dat', 'other', 'dat_s', 'dat'],
  ['hmsc', 'other', 'HMSC', 'hmsc'],
  ['tourism_hospitality_studies', 'other', 'ths_s', 'ths'],
  ['tl', 'other', 'TL', 'tl'],
  ['music', 'other', 'music', 'music'],
  ['sport', 'other', 'sport', 'sport'],
]);

/**
 * Repeats the five Chinese paper ids of the HKDSE table with names from a section of their own. A
 * paper that is added or renamed needs the change in both tables.
 */
export const chineseSubSubject = subjectTable('Chi_SubSubject', [
  ['chinese_reading', 'sub', 'reading', 'reading'],
  ['chinese_writing', 'sub', 'writing', 'writing'],
  ['chinese_listening', 'sub', 'listening', 'listening'],
  ['chinese_speaking', 'sub', 'speaking', 'speaking'],
  ['chinese_compulsory', 'sub', 'comp', 'comp'],
]);

/**
 * Repeats the four English paper ids of the HKDSE table in the same way. Unlike Chinese, English
 * has no row for a compulsory part.
 */
export const englishSubSubject = subjectTable('Eng_SubSubject', [
  ['english_reading', 'sub', 'reading', 'reading'],
  ['english_writing', 'sub', 'writing', 'writing'],
  ['english_listening', 'sub', 'listening', 'listening'],
  ['english_speaking', 'sub', 'speaking', 'speaking'],
]);

/** In HKALE `m1` is statistics and `m2` pure mathematics. */
export const hkaleSubject = subjectTable('hkaleSubject', [
  ['chinese_overall', 'core', 'chi', 'chinese'],
  ['english_overall', 'core', 'en', 'eng'],
  ['chinese_literature', 'other', 'chineseSub', 'chineseSub'],
  ['english_literature', 'other', 'engsub', 'engsub'],
  ['geography', 'arts', 'geo', 'geo'],
  ['chinese_history', 'arts', 'c_his_s', 'c_his_l'],
  ['history', 'arts', 'his', 'his'],
  ['ethics_religious_studies', 'others', 'E&RE', 're'],
  ['liberal_studies', 'arts', 'liberal_s', 'liberal_l'],
  ['psy', 'arts', 'psy', 'psy'],
  ['math', 'science', 'math_s', 'math_l'],
  ['m1', 'science', 'stat_s', 'stat_l'],
  ['m2', 'science', 'pureM_s', 'pureM_l'],
  ['physics', 'science', 'phy', 'phy'],
  ['chemistry', 'science', 'chem', 'chem'],
  ['biology', 'science', 'bio', 'bio'],
  ['economics', 'business', 'econ_s', 'econ_l'],
  ['bafs', 'business', 'bafs', 'bafs'],
  ['account', 'business', 'account_s', 'account_l'],
  ['management', undefined, 'management', 'management'],
  ['ict', 'other', 'computer', 'computer'],
  ['ca', 'other', 'computer_l', 'computer_l'],
  ['elec', 'other', 'elec', 'elec'],
  ['gpa', 'other', 'GPA', 'gpa'],
  ['visual_arts', 'other', 'va_s', 'va_l'],
]);

/**
 * Has no rows for m1 or liberal studies. Some ids shared with HKDSE have other names here, such as
 * 'ict' with the short name CIT.
 */
export const hkceeSubject = subjectTable('hkceeSubject', [
  ['chinese_overall', 'core', 'chi', 'chinese'],
  ['english_overall', 'core', 'eng', 'english'],
  ['math', 'core', 'math', 'math'],
  ['m2', 'science', 'm2', 'm2'],
  ['chinese_literature', 'arts', 'chinese_li', 'chinese_li'],
  ['english_literature', 'arts', 'eng_li', 'eng_li'],
  ['geography', 'arts', 'geo', 'geo'],
  ['chinese_history', 'arts', 'chi_his', 'chi_his_l'],
  ['history', 'arts', 'history', 'history'],
  ['ethics_religious_studies', 'arts', 're', 're'],
  ['physics', 'science', 'phy', 'phy'],
  ['chemistry', 'science', 'chem', 'chem'],
  ['biology', 'science', 'bio', 'bio'],
  ['economics', 'business', 'eco', 'eco'],
  ['bafs', 'business', 'business', 'business'],
  ['account', 'business', 'account_s', 'account_l'],
  ['ict', 'other', 'CIT', 'ict'],
  ['dat', 'other', 'DT', 'dt'],
  ['tourism_hospitality_studies', 'other', 'TT', 'tt'],
  ['tl', 'other', 'ST', 'st'],
  ['music', 'other', 'music', 'music'],
  ['visual_arts', 'other', 'va', 'va_l'],
  ['sport', 'other', 'sport', 'sport'],
]);

/**
 * The four language rows are translated; the other six hold finished names and read the same in
 * every language. The ids for languages are particular to this table, so 'chinese_overall' is not
 * found in it.
 */
export const ibSubject = subjectTable('ibSubject', [
  ['chi_lang_a', 'arts', 'chi_lang_a_s', 'chi_lang_a_l'],
  ['chi_lang_b', 'arts', 'chi_lang_b_s', 'chi_lang_b_l'],
  ['eng_lang_a', 'arts', 'eng_lang_a_s', 'eng_lang_a_l'],
  ['eng_lang_b', 'arts', 'eng_lang_b_s', 'eng_lang_b_l'],
  ['economics', 'business', 'Econ', 'Economics'],
  ['math', 'science', 'Math', 'Mathematics'],
  ['math_studies', 'science', 'Math Study', 'Maths Studies'],
  ['physics', 'science', 'Phy', 'Physics'],
  ['chemistry', 'science', 'Chem', 'Chemistry'],
  ['biology', 'science', 'Bio', 'Biology'],
]);

/**
 * Only the Chinese row uses keys, so it alone changes with the language. No row here, nor in the
 * IB and IGCSE tables, has the type 'core'.
 */
export const gcealSubject = subjectTable('gcealSubject', [
  ['math', 'science', 'Math', 'Mathematics'],
  ['further_math', 'science', 'F. Math', 'Further Mathematics'],
  ['pure_math', 'science', 'P. Math', 'Pure Mathematics'],
  ['physics', 'science', 'Phy', 'Physics'],
  ['biology', 'science', 'Bio', 'Biology'],
  ['politics', 'business', 'Politics', 'Politics'],
  ['chemistry', 'science', 'Chem', 'Chemistry'],
  ['economics', 'business', 'Econ', 'Economics'],
  ['statistics', 'science', 'Stat', 'Statistics'],
  ['accounting', 'business', 'Acct', 'Accounting'],
  ['bussiness_studies', 'business', 'Bus. Study', 'Business Studies'],
  ['geography', 'arts', 'Geog', 'Geography'],
  ['genernal_studies', 'other', 'Gen. Study', 'General Studies'],
  ['psychology', 'arts', 'Psy', 'Psychology'],
  ['law', 'arts', 'Law', 'Law'],
  ['chinese_overall', 'arts', 'chi', 'chinese'],
  ['sociology', 'arts', 'Soci', 'Sociology'],
  ['french', 'arts', 'French', 'French'],
  ['spanish', 'arts', 'Spanish', 'Spanish'],
  ['english', 'arts', 'Eng Lang', 'English Language'],
  ['art', 'other', 'Art', 'Art'],
  ['history', 'arts', 'Hist', 'History'],
  ['english_literature', 'arts', 'Eng Lit', 'English Literature'],
]);

/**
 * Shares many ids with the GCE AL table but not always the short names: psychology is Psycho here
 * and Psy there, Spanish is Span here and Spanish there.
 */
export const igcseSubject = subjectTable('igcseSubject', [
  ['chinese_overall', 'arts', 'chi', 'chinese'],
  ['english_literature', 'arts', 'Eng Lit', 'English Literature'],
  ['french', 'arts', 'French', 'French'],
  ['spanish', 'arts', 'Span', 'Spanish'],
  ['german', 'arts', 'German', 'German'],
  ['math', 'science', 'Math', 'Mathematics'],
  ['further_math', 'science', 'F. Maths', 'Further Mathematics'],
  ['pure_math', 'science', 'P Math', 'Pure Mathematics'],
  ['physics', 'science', 'Phy', 'Physics'],
  ['science', 'science', 'Sci', 'Science'],
  ['biology', 'science', 'Bio', 'Biology'],
  ['chemistry', 'science', 'Chem', 'Chemistry'],
  ['economics', 'business', 'Econ', 'Economics'],
  ['commerce', 'business', 'Commerce', 'Commerce'],
  ['accounting', 'business', 'Acct', 'Accounting'],
  ['bussiness_studies', 'business', 'Bus. Study', 'Business Studies'],
  ['geography', 'arts', 'Geog', 'Geography'],
  ['genernal_studies', 'other', 'Gen. Study', 'General Studies'],
  ['psychology', 'arts', 'Psycho', 'Psychology'],
  ['law', 'arts', 'Law', 'Law'],
  ['english', 'arts', 'Eng Lang', 'English Language'],
  ['art', 'other', 'Art', 'Art'],
  ['religious', 'other', 'Re. Study', 'Religious Studies'],
  ['history', 'arts', 'Hist', 'History'],
]);
