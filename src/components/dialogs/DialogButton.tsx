import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';

export interface DialogButtonProps {
  word: string;
  onPress: () => void;
  kind?: 'primary' | 'secondary';
  disabled?: boolean;
  /** Replaces the style of the area around the button that can be pressed. */
  style?: StyleProp<ViewStyle>;
  /** Replaces the style of the button itself. */
  pillStyle?: StyleProp<ViewStyle>;
  textColor?: ColorValue;
}

/** A dialog's button: filled for the main choice, outlined for the other one. The area around it can be pressed too. */
export const DialogButton = ({
  word,
  onPress,
  kind = 'primary',
  disabled = false,
  style,
  pillStyle,
  textColor = kind === 'primary' ? Colors.white : Colors.Logo,
}: DialogButtonProps) => (
  <Buttons style={style ?? styles.area} disabled={disabled} onPress={onPress}>
    <Texts
      key={word} // See `Text`.
      size={Sizes.T4}
      color={textColor}
      viewStyles={pillStyle ?? [styles.pill, styles[kind], disabled && styles.disabled]}
    >
      {word}
    </Texts>
  </Buttons>
);

const styles = StyleSheet.create({
  area: { height: 50, padding: 5 },
  pill: {
    flexGrow: 1,
    paddingHorizontal: 10,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: Colors.SecondaryOrange },
  secondary: { borderWidth: 1, borderColor: Colors.Logo },
  disabled: { backgroundColor: Colors.LightGray },
});
