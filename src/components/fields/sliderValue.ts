export interface SliderRange {
  minimumValue: number;
  maximumValue: number;
  /** The distance between two values. Without it the slider takes any value. */
  step?: number;
}

/**
 * The value for a position of the thumb, rounded to a step. Both ends can be reached even if the step doesn't divide
 * the range.
 */
export const snap = (position: number, { minimumValue, maximumValue, step }: SliderRange): number => {
  const value = step ? minimumValue + Math.round((position - minimumValue) / step) * step : position;
  return Math.max(minimumValue, Math.min(value, maximumValue));
};

/** The position of a value on the track, from 0 to 1. */
export const fractionOf = (value: number, { minimumValue, maximumValue }: SliderRange): number =>
  maximumValue > minimumValue
    ? Math.max(0, Math.min((value - minimumValue) / (maximumValue - minimumValue), 1))
    : 0;
