import { daysSince } from '@/tools/dates';
import { type CoinInfo, lastCheckin } from '../lastCheckin';

const RUN = 3;
const DAYS = ['dayBeforeYesterday', 'yesterday', 'today', 'tomorrow', 'dayAfterTomorrow'] as const;
const TODAY = DAYS.indexOf('today');

/** The days checked in without a gap. A day without a check-in breaks the streak. */
const countOf = (info: CoinInfo, time: number): number => {
  const { NumOfCheckinDay = -1 } = info;
  return daysSince(lastCheckin(info), time) > 1 ? Math.min(NumOfCheckinDay, 0) : NumOfCheckinDay;
};

export const isCheckedin = (info: CoinInfo, time: number): boolean =>
  daysSince(lastCheckin(info), time) === 0;

/** The three days of a streak. `isLit` marks those with a check-in. Without a valid count there are none. */
export const streakSlots = (info: CoinInfo, time: number) => {
  const count = countOf(info, time);
  if (![0, 1, 2, RUN].includes(count)) return [];
  const isDone = isCheckedin(info, time);
  const lit = isDone ? count || RUN : count % RUN;
  const first = TODAY - lit + (isDone ? 1 : 0);
  return DAYS.slice(first, first + RUN).map((day, place) => ({ day, isLit: place < lit }));
};

/** Whether a check-in at this time is the third in a row, which earns a pass. */
export const endsStreak = (info: CoinInfo, time: number): boolean =>
  countOf(info, time) === RUN - 1 && !isCheckedin(info, time);

/** The record after a check-in at this time. */
export const withCheckin = (info: CoinInfo, time: number): CoinInfo => ({
  ...info,
  NumOfCheckinDay: (Math.max(countOf(info, time), 0) % RUN) + 1,
  CheckinDate: time,
});
