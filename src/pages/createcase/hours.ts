import { LessonPlace } from '@/data/caseKinds';

export const SUGGESTED_HOURS = 1.5;

/** Only online lessons can be as short as an hour. */
export const hoursAt = (place: number, hours: number): number =>
  place !== LessonPlace.online && hours === 1 ? SUGGESTED_HOURS : hours;
