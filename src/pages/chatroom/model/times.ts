import { inHongKong } from '@/tools/dates';
import { padLeadingZeros } from '@/tools/texts';
import { roomText } from '../roomText';

const NOON = 12;

const halfOfDay = (time: number): string => roomText(inHongKong(time).hour() < NOON ? 'am' : 'pm');

/** Like `format`, but "A" gives the half of the day in the app's language. */
export const formatTime = (time: number, pattern: string): string =>
  inHongKong(time).format(pattern.replace('A', `[${halfOfDay(time)}]`));

export const lessonTimeText = (time?: number): string => (time ? formatTime(time, 'YYYY-MM-DD HH:mm') : '');

/** The time at the foot of a box. Its hours run from 0 to 11. */
export const boxStamp = (time: number): string => {
  const clock = inHongKong(time);
  return `${clock.hour() % NOON}:${padLeadingZeros(clock.minute(), 2)} ${halfOfDay(time)}`;
};
