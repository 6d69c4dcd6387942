import type { Id } from '../envelope';
import type { CaseRecord } from '../records';

export const LESSON_FIELDS = [
  'Subject',
  'Level',
  'Price',
  'Lang',
  'TutorialMode1',
  'TutorialMode2',
  'TutorialMode3',
] as const;

export const TERMS_FIELDS = [
  'Address',
  'TutorSex',
  'NumberLeson',
  'HourPerLesson',
  'SalaryBase',
  'Requirement',
  'Status',
] as const;

type QueryField = (typeof LESSON_FIELDS | typeof TERMS_FIELDS)[number] | 'Time';

/** The fields by which cases can be searched. Missing ones are ignored. */
export interface CaseQuery extends Partial<Pick<CaseRecord, QueryField>> {
  CID?: Id | Id[];
  SID?: Id;
  RID?: Id;
  MatchCount?: number;
}
