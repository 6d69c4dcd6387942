import { startWatch } from '@/platform/clock';
import { SECOND } from '@/tools/durations';
import type { ReplyEnvelope } from './envelope';

/** After this time, the platform's lists usually show a change. */
const USUAL_LAG = 4 * SECOND;
/** After this time, even slow records show it. */
export const LONGEST_LAG = 10 * SECOND;
const READS = /^(get|unread|check)|login$/i;

let age: (() => number) | undefined;

/** Notes when a push or the reply to a change arrives. */
export const noteChange = ({ MID, message }: ReplyEnvelope): void => {
  if (message?.resCode === 1 && !READS.test(MID.service)) age = startWatch();
};

/** How long the platform's lists may still lack the latest change. */
export const timeToCatchUp = (lag = USUAL_LAG): number => Math.max(0, lag - (age?.() ?? lag));
