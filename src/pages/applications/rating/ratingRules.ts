import { isMatched, isShortTermCourse } from '@/marketplace/case/caseRules';
import { ChargeStatus, type MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { DAY } from '@/tools/durations';
import { isJson } from '@/tools/texts';

const SKIPS = 'SKIP_TUTOR_RATING';
const PAUSE = DAY;

/** When the rating of each case was put off. */
export type Skips = Record<number, number | undefined>;

export type RatedRoom = Pick<
  MatchCaseRecord,
  'ID' | 'Status' | 'isAddComment' | 'ChargeStatus' | 'LessonDateTime'
> &
  Partial<Pick<MatchCaseRecord, 'CaseType'>>;

/** The skips are stored as JSON text. */
export const readSkips = async (): Promise<Skips> => {
  const stored = await AsyncStorageManager.get<string>(SKIPS);
  return stored && isJson(stored) ? JSON.parse(stored) : {};
};

const saveSkip = async (caseId: number, time?: number): Promise<void> =>
  AsyncStorageManager.save(SKIPS, JSON.stringify({ ...(await readSkips()), [caseId]: time }));

export const skipRating = (caseId: number): Promise<void> => saveSkip(caseId, serverTime());

export const forgetSkip = (caseId: number): Promise<void> => saveSkip(caseId);

/** `hasBadge` needs a tutor who has paid; so does `isAsked`, but for a course it needs a lesson that has begun. */
export const ratingOffer = (room: RatedRoom, skips: Skips, time: number) => {
  const isSkipped = (skips[room.ID] ?? 0) + PAUSE > time;
  const isOwed = !isSkipped && isMatched(room) && room.isAddComment === false;
  const isCharged = room.ChargeStatus === ChargeStatus.charged;
  const lessons = room.LessonDateTime ?? [];
  const isCourse = isShortTermCourse(room);
  return {
    isSkipped,
    hasBadge: isOwed && isCharged && (!isCourse || lessons.length > 0),
    isAsked: isOwed && (isCourse ? lessons.some(({ Time }) => Time < time) : isCharged),
  };
};
