import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { idsOf } from '@/tools/lists';
import type { SubjectTables } from './subjectRules';

/** The reference tables from which the subject pickers offer their rows. */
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

export const chinesePapers = idsOf(PreLoadDataManager.chineseSubSubject);
export const englishPapers = idsOf(PreLoadDataManager.englishSubSubject);

/** The papers that come and go with the HKDSE languages. */
export const SUB_PAPERS: Readonly<Record<string, readonly string[]>> = {
  chinese_overall: chinesePapers,
  english_overall: englishPapers,
};
