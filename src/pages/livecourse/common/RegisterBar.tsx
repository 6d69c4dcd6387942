/*
 * Draws the register button from a ready-made description, which decides the text, colour and
 * state; nothing about the course is worked out here.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Colors } from '@/config/Colors';
import { Line } from './Line';

export interface RegisterButton {
  text: string;
  color: string;
  /**
   * Doesn't change the colour, so whoever disables the button must also choose a suitable `color`.
   */
  disabled: boolean;
  onPress: () => void;
}

/** The large register button, as wide as its container. */
export const RegisterBar = ({ text, color, ...press }: RegisterButton) => (
  <Buttons {...press} viewStyles={styles.place} style={[styles.button, { backgroundColor: color }]}>
    <Line look="strong" color={Colors.white}>
      {text}
    </Line>
  </Buttons>
);

/**
 * The radius is half the height, which makes the ends round; change the two together.
 */
const styles = StyleSheet.create({
  place: { alignSelf: 'stretch', paddingHorizontal: 20 },
  button: { height: 45, borderRadius: 22.5, alignItems: 'center', justifyContent: 'center' },
});
