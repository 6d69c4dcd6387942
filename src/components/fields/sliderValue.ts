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

/** A screen reader moves a slider with more steps than this, or without steps, in `GESTURES` from end to end. */
const MOST_STEPS = 200;
const GESTURES = 20;

/** The value after a gesture of a screen reader, by which the thumb moves up (1) or down (-1). */
export const adjusted = (value: number, direction: 1 | -1, range: SliderRange): number => {
  const length = range.maximumValue - range.minimumValue;
  const { step } = range;
  return snap(value + direction * (step && length <= MOST_STEPS * step ? step : length / GESTURES), range);
};

/** The position of a value on the track, from 0 to 1. */
export const fractionOf = (value: number, { minimumValue, maximumValue }: SliderRange): number =>
  maximumValue > minimumValue
    ? Math.max(0, Math.min((value - minimumValue) / (maximumValue - minimumValue), 1))
    : 0;
