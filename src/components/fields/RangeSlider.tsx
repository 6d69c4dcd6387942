/*
 * Lets the user choose a low and a high value on one track. The component keeps no values of its
 * own: a drag or a screen reader action on a thumb gives a new value, `setLow` or `setHigh` fits
 * it to the other thumb, and the caller gets the whole pair. The thumbs move only when the caller
 * passes that pair back as `values`. The measured track width turns the distance of a drag into a
 * value.
 */
import { useRef, useState } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { useDrag } from '../useDrag';
import { ADJUSTABLE, sliderStyles } from './SliderRow';
import { adjusted, fractionOf, type SliderRange, snap } from './sliderValue';

type Pair = readonly [low: number, high: number];

export interface RangeSliderProps extends Required<SliderRange> {
  values: Pair;
  onValuesChange: (values: Pair) => void;
  /** The names of the two values, for screen readers. */
  labels: readonly [low: string, high: string];
}

/**
 * Turns a fraction of the track into a style value: 0.25 gives "25%".
 */
const percent = (fraction: number): DimensionValue => `${100 * fraction}%`;

/** A slider with two thumbs. They stay at least a step apart. */
export const RangeSlider = ({ values: [low, high], onValuesChange, labels, ...range }: RangeSliderProps) => {
  // Starts at 1 and takes over only widths above 0, since `Thumb` divides by it.
  const [trackWidth, setTrackWidth] = useState(1);
  const { minimumValue, maximumValue, step } = range;
  const [from, to] = [fractionOf(low, range), fractionOf(high, range)];
  const setLow = (value: number) => {
    // With a minimum of 0, a step of 1 and `high` at 5, a drag to 8 stops at 4. If `high` is at 0
    // too, the low value stays at 0 and the next line moves the high one up to 1, as far as the
    // maximum allows.
    const lowest = Math.max(minimumValue, Math.min(value, high - step));
    onValuesChange([lowest, Math.max(high, Math.min(lowest + step, maximumValue))]);
  };
  // With `low` at 4 and a step of 1, a drag down to 2 gives 5.
  const setHigh = (value: number) => onValuesChange([low, Math.max(value, low + step)]);
  return (
    <View style={sliderStyles.row}>
      <View
        style={[sliderStyles.track, styles.track]}
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setTrackWidth(layout.width)}
      >
        <View style={[sliderStyles.track, styles.span, { left: percent(from), width: percent(to - from) }]} />
        <Thumb label={labels[0]} value={low} onChange={setLow} {...{ range, trackWidth }} />
        <Thumb label={labels[1]} value={high} onChange={setHigh} {...{ range, trackWidth }} isHigh />
      </View>
    </View>
  );
};

interface ThumbProps {
  label: string;
  value: number;
  range: Required<SliderRange>;
  trackWidth: number;
  isHigh?: boolean;
  onChange: (value: number) => void;
}

/**
 * The area by which a thumb can be held reaches outwards only, so that both can be caught even if they are close
 * together.
 */
const Thumb = ({ label, value, range, trackWidth, isHigh, onChange }: ThumbProps) => {
  const { minimumValue, maximumValue } = range;
  // The value when the drag began. `dx` is added to this and not to the current value, which has
  // already moved during the drag. A ref keeps it through the renders that `onChange` causes.
  const startValue = useRef(value);
  const dragHandlers = useDrag({
    // Claims a movement only if it is more sideways than up or down, and longer than 2.
    isMine: (_, { dx, dy }) => Math.abs(dx) > 2 && Math.abs(dx) > Math.abs(dy),
    onStart() {
      startValue.current = snap(value, range);
    },
    // On a track 200 wide with a range of 0 to 10, a drag by 40 adds 40 / 200 * 10 = 2 to the
    // start value.
    onMove: (_, { dx }) =>
      onChange(snap(startValue.current + (dx / trackWidth) * (maximumValue - minimumValue), range)),
  });
  return (
    <View
      {...dragHandlers}
      {...ADJUSTABLE}
      aria-label={label}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={value}
      aria-valuetext={String(value)}
      onAccessibilityAction={({ nativeEvent }) =>
        onChange(adjusted(value, nativeEvent.actionName === 'increment' ? 1 : -1, range))
      }
      style={[
        styles.grip,
        isHigh ? styles.highGrip : styles.lowGrip,
        { left: percent(fractionOf(value, range)) },
      ]}
    >
      <View style={[sliderStyles.thumb, styles.knob]} />
    </View>
  );
};

const GRIP = 44;
/**
 * How far a grip reaches inwards past its value. The low one spans from 36 before it to 8 after
 * it, the high one the reverse.
 */
const OVERLAP = 8;

const styles = StyleSheet.create({
  track: { backgroundColor: Colors.TabGray, justifyContent: 'center' },
  span: { position: 'absolute', backgroundColor: Colors.Logo },
  grip: { position: 'absolute', width: GRIP, height: GRIP, justifyContent: 'center' },
  lowGrip: { marginLeft: OVERLAP - GRIP, alignItems: 'flex-end' },
  highGrip: { marginLeft: -OVERLAP, alignItems: 'flex-start' },
  knob: { position: 'relative', top: 0, marginLeft: 0 },
});
