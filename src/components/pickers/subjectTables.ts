/*
 * Gathers the subject lists of PreLoadDataManager under the keys that the pickers look up, and
 * works out the ids of the Chinese and English papers. Everything is read once, when the module is
 * first imported, so a list assigned to PreLoadDataManager after that isn't seen here.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { idsOf } from '@/tools/lists';
import type { SubjectTables } from './subjectRules';

/** The tables of subjects for the pickers. */
export const subjectTables: SubjectTables = {
  subject: PreLoadDataManager.subject,
  HKDSE: PreLoadDataManager.hkdseSubject,
  HKALE: PreLoadDataManager.hkaleSubject,
  HKCEE: PreLoadDataManager.hkceeSubject,
  IB: PreLoadDataManager.ibSubject,
  GCEAL: PreLoadDataManager.gcealSubject,
  IGCSE: PreLoadDataManager.igcseSubject,
  instrument: PreLoadDataManager.musicInstrument,
  language: PreLoadDataManager.languageData,
};

/**
 * SUB_PAPERS holds this same array, not a copy, so a change to one shows in both.
 */
export const chinesePapers = idsOf(PreLoadDataManager.chineseSubSubject);
export const englishPapers = idsOf(PreLoadDataManager.englishSubSubject);

/** The papers that are chosen together with HKDSE Chinese and English. */
export const SUB_PAPERS: Readonly<Record<string, readonly string[]>> = {
  chinese_overall: chinesePapers,
  english_overall: englishPapers,
};
