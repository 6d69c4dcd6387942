let offset = 0;

/** The app's one clock, in milliseconds since the epoch. Nothing else reads the device's time. */
export const now = (): number => Date.now() + offset;

export const setClock = (time: number): void => {
  offset = time - Date.now();
};
