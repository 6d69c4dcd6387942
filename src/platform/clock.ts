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
/** The phone's clock less the steady time, when the app last left the front. */
let driftAsleep = now() - steadyTime();

/**
 * Milliseconds that count on evenly, for "how long ago": subtract an earlier value from a later one. Two values of
 * `serverTime()` don't do for that, since the server's first answer may come between them.
 */
export const runningTime = (): number => steadyTime() + missed;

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
  missed = time - lead - steadyTime();
  fallAsleep();
  answers.notify();
};

/**
 * Call it when the app comes back to the front. It adds the time for which the steady time stood still. A clock that was
 * set forward meanwhile looks the same, until the server's next answer; one that was set back doesn't count.
 */
export const wakeUp = (): void => {
  missed += Math.max(0, now() - steadyTime() - driftAsleep);
};
