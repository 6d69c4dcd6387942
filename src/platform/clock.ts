import { createListeners } from './listeners';

let offset = 0;

/**
 * The phone's clock, in milliseconds since the epoch. It may be wrong: use `serverTime()` for what the server dates or
 * ends. Don't call `Date.now()` elsewhere: journeys and tests set this clock.
 */
export const now = (): number => Date.now() + offset;

export const setClock = (time: number): void => {
  offset = time - Date.now();
};

/** Goes on evenly when the user sets the device's clock, but may stand still while the device sleeps. */
const steadyTime = (): number => Math.round(performance.now()) + offset;

/** What the steady time has missed while the device slept. */
let missed = 0;
/** How much of it only the phone's clock tells, which may have been set meanwhile. */
let doubtful = 0;
/** How much of such time the server has denied so far. */
let denied = 0;
/** The phone's clock less the steady time, when the app last left the front. */
let driftAsleep = now() - steadyTime();

const runningTime = (): number => steadyTime() + missed;

/**
 * Starts to measure how long ago something was. The returned function tells the milliseconds since. Two values of
 * `serverTime()` don't do for that, since an answer of the server may correct it between them.
 */
export const startWatch = (): (() => number) => {
  const [startedAt, doubtfulThen, deniedThen] = [runningTime(), doubtful, denied];
  return () => runningTime() - startedAt + Math.min(denied - deniedThen, doubtfulThen);
};

/** The server's time less the running time. Undefined until the server has told its time. */
let lead: number | undefined;

/** The server's time, calculated from its last answer. Before the first answer it is the phone's clock. */
export const serverTime = (): number => (lead === undefined ? now() : runningTime() + lead);

/** Call it when the app leaves the front. */
export const fallAsleep = (): void => {
  driftAsleep = now() - steadyTime();
};

const answers = createListeners();

/** Calls the listener each time the server has told its time. `serverTime()` may have been wrong until then. */
export const onServerTime = answers.subscribe;

export const setServerTime = (time: number): void => {
  lead ??= time - runningTime();
  const exact = time - lead - steadyTime();
  denied += Math.min(Math.max(0, missed - exact), doubtful);
  missed = exact;
  doubtful = 0;
  fallAsleep();
  answers.notify();
};

/**
 * Call it when the app comes back to the front. It adds the time for which the steady time stood still. A clock that was
 * set forward meanwhile looks the same, until the server's next answer; one that was set back doesn't count.
 */
export const wakeUp = (): void => {
  const slept = Math.max(0, now() - steadyTime() - driftAsleep);
  missed += slept;
  doubtful += slept;
};
