import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import type { PostedCase } from '@/managers/routeParams/createcase';

/** The first invited tutor; undefined when several were invited at once, who come as a list within the list. */
export const namedTutor = ({ TutorIDList }: Partial<PostedCase>): number | undefined => {
  const first = TutorIDList?.[0];
  if (typeof first === 'number') return first;
  return typeof first === 'object' && 'TID' in first ? first.TID : undefined;
};

/** True when the student typed the subject: tutors can't be searched by it. */
export const isHideSearchTutorButton = ({
  Subject = [],
  Subject_Other,
  ExamType,
}: Partial<PostedCase>): boolean => {
  const other = Subject_Other ?? '';
  if (Subject.includes('other')) return true;
  if (Subject.includes('instrument')) return PreLoadDataManager.getInstrumentData(other) === other;
  if (Subject.includes('language')) return PreLoadDataManager.getLanguageData(other) === other;
  if (ExamType === 'IB') return PreLoadDataManager.getIBSubject(other) === other;
  if (ExamType === 'IGCSE') return PreLoadDataManager.getIGCSESubject(other) === other;
  return ExamType === 'GCEAL' && PreLoadDataManager.getGCEALSubject(other) === other;
};
