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

/** With more steps than this, a screen reader's gesture moves the thumb by about a twentieth of the range. */
const MOST_STEPS = 200;
const GESTURES = 20;
/** It then moves by a multiple of so many steps: among $0, $41 and $82 nobody finds $100. */
const ROUND = 50;

const gestureOf = ({ minimumValue, maximumValue, step }: SliderRange): number => {
  const length = maximumValue - minimumValue;
  if (!step) return length / GESTURES;
  return length <= MOST_STEPS * step ? step : Math.ceil(length / GESTURES / (ROUND * step)) * ROUND * step;
};

/** The value after a gesture of a screen reader, by which the thumb moves up (1) or down (-1). */
export const adjusted = (value: number, direction: 1 | -1, range: SliderRange): number =>
  snap(value + direction * gestureOf(range), range);

/** The position of a value on the track, from 0 to 1. */
export const fractionOf = (value: number, { minimumValue, maximumValue }: SliderRange): number =>
  maximumValue > minimumValue
    ? Math.max(0, Math.min((value - minimumValue) / (maximumValue - minimumValue), 1))
    : 0;
