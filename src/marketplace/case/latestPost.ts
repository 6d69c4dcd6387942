import { createLatestStep } from '@/net/latestStep';
import type { CaseRecord } from '@/net/records';

/** The id of the case that the student has just posted. Forget it if the student deletes the case again. */
export const latestPost = createLatestStep<number>();

/** False for a list of the student's cases that is too old to have the one just posted. */
export const showsLatestPost = (cases: readonly Pick<CaseRecord, 'ID'>[]): boolean => {
  const CID = latestPost.current();
  return CID === undefined || cases.some(({ ID }) => ID === CID);
};
