let offset = 0;

/**
 * The app's only clock, in milliseconds since the epoch. Don't call `Date.now()` elsewhere: journeys and tests set
 * this clock.
 */
export const now = (): number => Date.now() + offset;

export const setClock = (time: number): void => {
  offset = time - Date.now();
};
