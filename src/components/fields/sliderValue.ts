export interface SliderRange {
  minimumValue: number;
  maximumValue: number;
  /** Values between the ends lie this far apart; without it every value counts. */
  step?: number;
}

/** The value that a slider takes for a position of the thumb. Both ends can be reached, whatever the step. */
export const snap = (position: number, { minimumValue, maximumValue, step }: SliderRange): number => {
  const value = step ? minimumValue + Math.round((position - minimumValue) / step) * step : position;
  return Math.max(minimumValue, Math.min(value, maximumValue));
};

/** Where on the track a value lies, from 0 to 1. */
export const fractionOf = (value: number, { minimumValue, maximumValue }: SliderRange): number =>
  maximumValue > minimumValue
    ? Math.max(0, Math.min((value - minimumValue) / (maximumValue - minimumValue), 1))
    : 0;
