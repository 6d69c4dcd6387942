import { PreLoadDataManager } from '@/data/PreLoadDataManager';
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
