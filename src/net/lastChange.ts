import { startWatch } from '@/platform/clock';
import { SECOND } from '@/tools/durations';
import { type ReplyEnvelope, SUCCESS } from './envelope';

/** After this time, the platform's lists usually show a change. */
const USUAL_LAG = 4 * SECOND;
/** After this time, even slow records show it, and are believed again. The last try of `askUntil()` comes later. */
export const LONGEST_LAG = 13 * SECOND;
const READS = /^(get|unread|check)|login$/i;

let age: (() => number) | undefined;

/** Notes that something may just have changed, whoever changed it. */
export const noteNews = (): void => {
  age = startWatch();
};

/** Notes when a push or the reply to a change arrives. */
export const noteChange = ({ MID, message }: ReplyEnvelope): void => {
  if (message?.resCode === SUCCESS && !READS.test(MID.service)) noteNews();
};

/** How long the platform's lists may still lack the latest change. */
export const timeToCatchUp = (lag = USUAL_LAG): number => Math.max(0, lag - (age?.() ?? lag));
