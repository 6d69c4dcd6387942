let offset = 0;

/** The phone's clock, in milliseconds since the epoch. Nothing else reads the device's time. */
export const now = (): number => Date.now() + offset;

export const setClock = (time: number): void => {
  offset = time - Date.now();
};

/** Setting the clock changes this, and so does a sleep, in which the device's steady time may stand still. */
const drift = (): number => Date.now() - performance.now();

/** By how much the clock was ahead when the server told its time. */
let heard: { lead: number; drift: number } | undefined;

/** The server's clock, as nearly as the phone knows: by this one a deadline passes, a lesson begins, a room closes. */
export const serverTime = (): number => (heard ? now() - heard.lead - (drift() - heard.drift) : now());

export const setServerTime = (time: number): void => {
  heard = { lead: now() - time, drift: drift() };
};

/** What the phone has slept has passed on the server too. */
export const wakeUp = (): void => {
  if (heard) heard.drift = drift();
};
