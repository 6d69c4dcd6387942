import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { useDrag } from '../useDrag';
import { adjusted, fractionOf, type SliderRange, snap } from './sliderValue';
import { useShownValue } from './useShownValue';

export interface SliderRowHandle {
  /** Moves the thumb to 0 without calling `onValueChange`. */
  resetValue(): void;
}

export interface SliderRowProps extends SliderRange {
  value: number;
  /** Called with each new value while the thumb moves. */
  onValueChange: (value: number) => void;
  onSlidingStart?: () => void;
  onSlidingComplete?: (value: number) => void;
  thumbStyle?: StyleProp<ViewStyle>;
  minimumTrackTintColor?: ColorValue;
  maximumTrackTintColor?: ColorValue;
  /** The name of the value, for screen readers. */
  'aria-label'?: string;
  /** The value as they read it, if a number alone isn't enough. */
  'aria-valuetext'?: string;
  ref?: Ref<SliderRowHandle>;
}

/** How long the thumb takes to move to a new value, in milliseconds. */
const GLIDE = 150;

/** Makes a view a slider. With `role` in place of `accessibilityRole`, an iPhone's screen reader couldn't move it. */
export const ADJUSTABLE = {
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
} as const;

/**
 * A slider with one thumb. It can be dragged from anywhere on the row, and the page behind it can still be scrolled.
 */
export const SliderRow = (props: SliderRowProps) => {
  const { minimumValue, maximumValue, step, onValueChange, onSlidingStart, onSlidingComplete } = props;
  const { minimumTrackTintColor = Colors.Logo, maximumTrackTintColor = Colors.TabGray } = props;
  const [given = minimumValue, setGiven] = useShownValue<number>(props);
  const [dragged, setDragged] = useState<number>();
  const [trackWidth, setTrackWidth] = useState(1);
  const startValue = useRef(given);
  useImperativeHandle(props.ref, () => ({ resetValue: () => setGiven(0) }));

  const shown = dragged ?? given;
  const valueAfter = (distance: number) =>
    snap(startValue.current + (distance / trackWidth) * (maximumValue - minimumValue), props);

  const dragHandlers = useDrag({
    isMine: (_, { dx, dy }) => Math.abs(dx) > 2 && Math.abs(dx) > Math.abs(dy),
    onStart() {
      startValue.current = shown;
      setDragged(shown);
      onSlidingStart?.();
    },
    onMove(_, { dx }) {
      const value = valueAfter(dx);
      if (value === shown) return;
      setDragged(value);
      onValueChange(value);
    },
    onEnd(_, { dx }) {
      const value = valueAfter(dx);
      setDragged(undefined);
      setGiven(value);
      onSlidingComplete?.(value);
    },
  });
  const adjust = (direction: 1 | -1) => {
    const value = adjusted(shown, direction, props);
    setGiven(value);
    onValueChange(value);
    onSlidingComplete?.(value);
  };

  return (
    <View
      {...dragHandlers}
      {...ADJUSTABLE}
      aria-label={props['aria-label']}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={shown}
      // A slider without steps moves by itself, as a clip's does. Android would read each new text.
      aria-valuetext={props['aria-valuetext'] ?? (step ? String(shown) : undefined)}
      onAccessibilityAction={({ nativeEvent }) => adjust(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={sliderStyles.row}
    >
      <View
        style={[sliderStyles.track, { backgroundColor: maximumTrackTintColor }]}
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setTrackWidth(layout.width)}
      >
        <Thumb
          fraction={fractionOf(shown, props)}
          isDragged={dragged !== undefined}
          trackColor={minimumTrackTintColor}
          style={props.thumbStyle}
        />
      </View>
    </View>
  );
};

interface ThumbProps {
  fraction: number;
  isDragged: boolean;
  trackColor: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** The thumb and the track to its left. While dragged it follows the finger at once; to a new `value` it glides. */
const Thumb = ({ fraction, isDragged, trackColor, style }: ThumbProps) => {
  const [position] = useState(() => new Animated.Value(fraction));
  useEffect(() => {
    const move = Animated.timing(position, {
      toValue: fraction,
      duration: isDragged ? 0 : GLIDE,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [position, fraction, isDragged]);
  const place = position.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <>
      <Animated.View style={[sliderStyles.filledTrack, { width: place, backgroundColor: trackColor }]} />
      <Animated.View style={[sliderStyles.thumb, style, { left: place }]} />
    </>
  );
};

const TRACK = 5;
const THUMB = 20;

export const sliderStyles = StyleSheet.create({
  row: { height: 44, paddingHorizontal: THUMB / 2, justifyContent: 'center' },
  track: { height: TRACK, borderRadius: TRACK / 2 },
  filledTrack: { height: TRACK, borderRadius: TRACK / 2 },
  thumb: {
    position: 'absolute',
    top: (TRACK - THUMB) / 2,
    marginLeft: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 1,
    borderColor: Colors.MediumGrey,
    backgroundColor: Colors.White,
  },
});
