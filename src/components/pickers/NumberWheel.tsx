import { useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { range } from '@/tools/lists';
import { padLeadingZeros } from '@/tools/texts';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { createFingerScroll } from './fingerScroll';

const ROW = 40;
/** The rows that can be seen above and below the chosen one. */
const MARGIN_ROWS = ['outer', 'inner'];
/** A wheel that hasn't moved for this many milliseconds counts as stopped. */
const REST = 150;

interface NumberWheelProps {
  label: string;
  first: number;
  last: number;
  value: number;
  /** Called for each number that passes the middle. */
  onTurn: (value: number) => void;
  /** Called when the wheel has stopped at a new number. */
  onSettle?: () => void;
}

/**
 * A wheel with two-digit numbers. It is turned by scrolling, or by a tap on a number. A phone's screen reader also
 * scrolls it as it reads the numbers, which turns nothing: the colour stays with the chosen number.
 */
export const NumberWheel = ({ label, first, last, value, onTurn, onSettle }: NumberWheelProps) => {
  const wheel = useRef<ScrollViewInstance>(null);
  const settled = useRef(value);
  const [finger] = useState(createFingerScroll);
  useEffect(() => {
    if (value === settled.current) return;
    const timer = setTimeout(() => {
      settled.current = value;
      onSettle?.();
    }, REST);
    return () => clearTimeout(timer);
  }, [value, onSettle]);

  const show = (number: number) => wheel.current?.scrollTo({ y: (number - first) * ROW, animated: false });
  const isTurned = () => Platform.OS === 'web' || finger.isByFinger();
  const numberAt = (offset: number) => Math.max(first, Math.min(first + Math.round(offset / ROW), last));
  const numbers = range(first, last);
  const margin = (side: string) => MARGIN_ROWS.map((row) => <View key={side + row} style={styles.row} />);

  return (
    <View role="radiogroup" aria-label={label} style={styles.wheel}>
      {/* `pagingEnabled` makes the wheel stop at a number in browsers, `snapToInterval` on phones. */}
      <ScrollView
        ref={wheel}
        pagingEnabled
        snapToInterval={ROW}
        showsVerticalScrollIndicator={false}
        scrollsToTop={false}
        scrollEventThrottle={16}
        onContentSizeChange={() => show(value)}
        {...finger.events}
        onScroll={({ nativeEvent }) => isTurned() && onTurn(numberAt(nativeEvent.contentOffset.y))}
      >
        {margin('above')}
        {numbers.map((number) => (
          <Buttons
            key={number}
            role="radio"
            aria-checked={number === value}
            style={[styles.row, number === value && styles.chosen]}
            onPress={() => {
              onTurn(number);
              show(number);
            }}
          >
            <WheelNumber value={number} isChosen={number === value} />
          </Buttons>
        ))}
        {margin('below')}
      </ScrollView>
    </View>
  );
};

export const WheelNumber = ({ value, isChosen }: { value: number; isChosen: boolean }) => (
  <ButtonsRow
    bold={isChosen}
    size={isChosen ? Sizes.T0 : Sizes.T3}
    color={isChosen ? Colors.DarkGray : Colors.TagGrey}
    textAlign="center"
  >
    {padLeadingZeros(value, 2)}
  </ButtonsRow>
);

const styles = StyleSheet.create({
  wheel: { height: (2 * MARGIN_ROWS.length + 1) * ROW },
  row: { height: ROW, justifyContent: 'center' },
  chosen: { borderRadius: Sizes.selectorRadius, backgroundColor: Colors.Background1 },
});
