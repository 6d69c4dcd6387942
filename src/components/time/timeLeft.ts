const SECONDS_IN = { days: 86_400, hours: 3600, minutes: 60, seconds: 1 };

export type TimeUnit = keyof typeof SECONDS_IN;

/** Splits a time into the given units, the largest first. The first one isn't limited, so it can be 47 hours. */
export const splitTime = (
  seconds: number,
  units: readonly TimeUnit[],
): { unit: TimeUnit; count: number }[] => {
  let rest = seconds;
  return units.map((unit) => {
    const count = Math.floor(rest / SECONDS_IN[unit]);
    rest -= count * SECONDS_IN[unit];
    return { unit, count };
  });
};

/** Days and hours while more than a day is left, then hours and minutes. */
export const fittingUnits = (seconds: number): TimeUnit[] =>
  seconds > SECONDS_IN.days ? ['days', 'hours'] : ['hours', 'minutes'];
