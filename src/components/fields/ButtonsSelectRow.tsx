/*
 * Draws a row of options that acts as a radio group. The value on display comes from
 * `useShownValue`, which gets all the props; a tap on another option first sets that value and
 * then tells the caller. The chosen id decides the colours of each button, while the number of
 * options decides how the width is shared out.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';
import { fitToWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Text } from '../text/Text';
import { useShownValue } from './useShownValue';

export interface ButtonsSelectRowProps<Id extends string | number> {
  /**
   * Without data the row is still drawn, but it is empty.
   */
  data?: readonly ReferenceItem<Id>[];
  value?: Id;
  /** Called when another option is chosen. */
  onPress?: (id: Id) => void;
  /**
   * The styles given by the caller come after the built-in ones, so they win where both set the
   * same property.
   */
  containerStyle?: StyleProp<ViewStyle>;
  selectedButtonStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
  /**
   * Applies only to options that aren't chosen. The chosen one doesn't inherit it.
   */
  unSelectedButtonStyle?: StyleProp<ViewStyle>;
  unSelectedTextStyle?: StyleProp<TextStyle>;
}

/** A few options side by side, of which one is chosen. */
export const ButtonsSelectRow = <Id extends string | number>(props: ButtonsSelectRowProps<Id>) => {
  const [shown, setShown] = useShownValue<Id>(props);
  const choose = (id: Id) => {
    // A tap on the chosen option does nothing, so `onPress` reports changes only, and a choice
    // can't be taken back by a second tap.
    if (id === shown) return;
    setShown(id);
    props.onPress?.(id);
  };
  // Three options still get equal widths; the fourth makes the row crowded.
  const isCrowded = (props.data?.length ?? 0) > MOST_OF_EQUAL_WIDTH;
  return (
    <View role="radiogroup" style={[styles.row, props.containerStyle]}>
      {props.data?.map(({ id, name }) => {
        const isChosen = id === shown;
        return (
          <Buttons
            key={id}
            class="TouchableWithoutFeedback"
            role="radio"
            aria-checked={isChosen}
            viewStyles={isCrowded ? styles.fittedSegment : styles.segment}
            style={[
              styles.button,
              isChosen ? [styles.selectedButton, props.selectedButtonStyle] : props.unSelectedButtonStyle,
            ]}
            onPress={() => choose(id)}
          >
            <Text
              numberOfLines={2}
              style={[
                styles.text,
                isChosen ? [styles.selectedText, props.selectedTextStyle] : props.unSelectedTextStyle,
              ]}
            >
              {name}
            </Text>
          </Buttons>
        );
      })}
    </View>
  );
};

/**
 * Shared by the row and its buttons, so that a filled button at either end follows the rounded
 * corners of the row.
 */
const RADIUS = 12;
/** With more options than this, each is as wide as its word needs. */
const MOST_OF_EQUAL_WIDTH = 3;

/**
 * `flex: 1` ignores the length of the words, whereas `fittedSegment` starts from their width and
 * shares out only the space left over or lacking.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: RADIUS, backgroundColor: Colors.Background1 },
  segment: { flex: 1 },
  fittedSegment: { flexGrow: 1, flexShrink: 1 },
  button: {
    flexGrow: 1,
    minHeight: 44,
    paddingHorizontal: 2,
    paddingVertical: 5,
    borderRadius: RADIUS,
    alignItems: 'center',
    justifyContent: 'center',
  },
  selectedButton: { backgroundColor: Colors.Logo },
  text: { fontSize: fitToWidth(Sizes.T6), color: BRAND, textAlign: 'center' },
  selectedText: { color: Colors.white },
});
