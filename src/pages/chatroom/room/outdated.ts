import { LONGEST_LAG } from '@/net/lastChange';
import { CaseStatus, type MatchCaseRecord } from '@/net/records';
import { startWatch } from '@/platform/clock';
import { MINUTE } from '@/tools/durations';
import type { Match } from '../model/roomState';

/** What a step of the match can change, and a record that lags behind would change back. */
type Facts = Pick<MatchCaseRecord, 'Status' | 'FirstLessonTime' | 'ExtendDay' | 'isTutorSideLocked'> &
  Partial<Pick<Match, 'isPaymentApprovalState'>>;

const NAMES = [
  'Status',
  'FirstLessonTime',
  'ExtendDay',
  'isTutorSideLocked',
  'isPaymentApprovalState',
] as const satisfies (keyof Facts)[];

/** Nobody who has paid may be asked to pay again. */
const LONGEST_LAG_OF_MATCH = 10 * MINUTE;

interface Ended {
  name: keyof Facts;
  value: unknown;
  age: () => number;
  longestLag: number;
}

/** The values that steps have ended, by case and tutor, since the user may leave the room and come back. */
const endedValues = new Map<string, Ended[]>();

type Ids = Pick<MatchCaseRecord, 'ID' | 'TID'>;

const keyOf = ({ ID, TID }: Ids): string => `${ID}-${TID}`;

const factsOf = ({ caseDetail, isPaymentApprovalState }: Match): Facts & Ids => ({
  ...caseDetail,
  isPaymentApprovalState,
});

const mayLag = ({ age, longestLag }: Ended): boolean => age() < longestLag;

/** Remembers what a step has changed, as a reply or a push has told. */
export const noteStep = (before: Match, after: Match): void => {
  const [old, current] = [factsOf(before), factsOf(after)];
  const age = startWatch();
  const isMatch = current.Status === CaseStatus.matched;
  const earlier = endedValues.get(keyOf(current)) ?? [];
  endedValues.set(keyOf(current), [
    ...earlier.filter((other) => mayLag(other) && other.value !== current[other.name]),
    ...NAMES.filter((name) => old[name] !== current[name]).map((name) => ({
      name,
      value: old[name],
      age,
      longestLag: isMatch && name === 'Status' ? LONGEST_LAG_OF_MATCH : LONGEST_LAG,
    })),
  ]);
};

/** True for a record, or what a history tells, that doesn't know the latest steps yet. */
export const isOutdated = (read: Facts & Ids): boolean =>
  endedValues.get(keyOf(read))?.some((ended) => mayLag(ended) && ended.value === read[ended.name]) ?? false;
