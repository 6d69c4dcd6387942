let offset = 0;

/** The phone's clock, in milliseconds since the epoch. Nothing else reads the device's time. */
export const now = (): number => Date.now() + offset;

export const setClock = (time: number): void => {
  offset = time - Date.now();
};

/** Runs on whatever the device's clock is set to, but may stand still while the device sleeps. */
const steadyTime = (): number => Math.round(performance.now()) + offset;

/** The server's time less the steady one, once the server has told it. */
let lead: number | undefined;
/** The device's clock less the steady time when the app left the front. */
let driftAsleep = 0;

/** The server's clock, as nearly as the phone knows: by this one a deadline passes, a lesson begins, a room closes. */
export const serverTime = (): number => (lead === undefined ? now() : steadyTime() + lead);

export const fallAsleep = (): void => {
  driftAsleep = now() - steadyTime();
};

export const setServerTime = (time: number): void => {
  lead = time - steadyTime();
  fallAsleep();
};

/** What the steady time has missed since `fallAsleep` is taken from the device's clock. */
export const wakeUp = (): void => {
  if (lead !== undefined) lead += now() - steadyTime() - driftAsleep;
};
