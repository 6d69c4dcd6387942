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

/**
 * Starts to measure how long ago something was. The returned function tells the milliseconds since: rather too many than
 * too few if the device's clock was set meanwhile. Two values of `serverTime()` don't do for that, since an answer of the
 * server may correct it between them.
 */
export const startWatch = (): (() => number) => {
  const [steadyThen, clockThen] = [steadyTime(), now()];
  return () => Math.max(steadyTime() - steadyThen, now() - clockThen);
};

/** The server's time less the steady time. Undefined until the server has told its time. */
let lead: number | undefined;
/** The phone's clock less the steady time, when the app last left the front. */
let driftAsleep = 0;

/** The server's time, calculated from its last answer. Before the first answer it is the phone's clock. */
export const serverTime = (): number => (lead === undefined ? now() : steadyTime() + lead);

/** Call it when the app leaves the front. */
export const fallAsleep = (): void => {
  driftAsleep = now() - steadyTime();
};

const answers = createListeners();

/** Calls the listener each time the server has told its time. `serverTime()` may have been wrong until then. */
export const onServerTime = answers.subscribe;

export const setServerTime = (time: number): void => {
  lead = time - steadyTime();
  fallAsleep();
  answers.notify();
};

/**
 * Call it when the app comes back to the front. It adds the time for which the steady time stood still. A clock that was
 * set forward meanwhile looks the same, until the server's next answer; one that was set back doesn't count.
 */
export const wakeUp = (): void => {
  if (lead !== undefined) lead += Math.max(0, now() - steadyTime() - driftAsleep);
};
