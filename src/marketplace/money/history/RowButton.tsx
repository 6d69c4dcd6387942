/*
 * Draws a pill-shaped button from a word and a press handler: red outline and red word by default,
 * red fill and white word when `isFilled` is set.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';

interface RowButtonProps {
  word: string;
  isFilled?: boolean;
  onPress: () => void;
}

/** A small button in a `TransactionRow`. */
export const RowButton = ({ word, isFilled, onPress }: RowButtonProps) => (
  <Buttons
    style={[styles.pill, isFilled && styles.filled]}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={onPress}
  >
    <ButtonsRow size={Sizes.T8} color={isFilled ? Colors.white : Colors.red}>
      {word}
    </ButtonsRow>
  </Buttons>
);

/**
 * `filled` adds only a background and keeps the red border of `pill`, so a button has the same
 * size in both looks.
 */
const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: Colors.red,
    borderRadius: 12,
  },
  filled: { backgroundColor: Colors.red },
});
