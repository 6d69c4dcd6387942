import type { TevrinCoinInfo } from '@/net/records';
import { daysSince } from '@/tools/dates';

export type CoinInfo = Partial<TevrinCoinInfo>;

const RUN = 3;
const DAYS = ['dayBeforeYesterday', 'yesterday', 'today', 'tomorrow', 'dayAfterTomorrow'] as const;
const TODAY = DAYS.indexOf('today');

/** The three days of a streak. `isLit` marks those with a check-in. Without a valid count there are none. */
export const streakSlots = ({ NumOfCheckinDay = -1, CheckinDate }: CoinInfo, time: number) => {
  const days = daysSince(CheckinDate, time);
  const count = days > 1 ? Math.min(NumOfCheckinDay, 0) : NumOfCheckinDay;
  if (![0, 1, 2, RUN].includes(count)) return [];
  const isCheckedin = days === 0;
  const lit = isCheckedin ? count || RUN : count % RUN;
  const first = TODAY - lit + (isCheckedin ? 1 : 0);
  return DAYS.slice(first, first + RUN).map((day, place) => ({ day, isLit: place < lit }));
};

/** Whether the last check-in was the third in a row, as the server counts them. */
export const hasEndedRun = ({ NumOfCheckinDay, CheckinDate }: CoinInfo): boolean =>
  Boolean(CheckinDate) && (NumOfCheckinDay === RUN || NumOfCheckinDay === 0);

/** True when the next check-in can be the third in a row. */
export const mayEndRun = ({ NumOfCheckinDay }: CoinInfo): boolean => NumOfCheckinDay === RUN - 1;
