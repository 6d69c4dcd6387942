import { LONGEST_LAG } from '@/net/lastChange';
import type { CaseRecord } from '@/net/records';
import { startWatch } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';

let latest: { CID: number; poster: unknown; age: () => number } | undefined;

/** Remembers the case that the student has just posted. */
export const notePost = (CID: number): void => {
  latest = { CID, poster: AppStatusManager.getId(), age: startWatch() };
};

/** For a student who has deleted it again. */
export const forgetPost = (): void => {
  latest = undefined;
};

/** False for a list of the student's cases that is too old to have the one just posted. */
export const showsLatestPost = (cases: readonly Pick<CaseRecord, 'ID'>[]): boolean =>
  !latest ||
  latest.poster !== AppStatusManager.getId() ||
  latest.age() > LONGEST_LAG ||
  cases.some(({ ID }) => ID === latest?.CID);
