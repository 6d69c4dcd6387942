/*
 * Draws a form's closing button, centred in a strip that scales with the screen. The role's colour
 * is asked for on each render, so it can't move into the fixed styles.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';
import { Buttons } from './Buttons';

export interface ButtonDefaultProps {
  text: string;
  onPress?: () => void;
}

/** The button at the end of a form, in the colour of the user's role. */
export const ButtonDefault = ({ text, onPress }: ButtonDefaultProps) => (
  <View style={styles.strip}>
    <Buttons style={[styles.button, { backgroundColor: AppStatusManager.getColor() }]} onPress={onPress}>
      <Texts size={Sizes.normal} color={Colors.white}>
        {text}
      </Texts>
    </Buttons>
  </View>
);

/**
 * Has to stand above `styles`, which uses it as the module loads.
 */
const { width, height } = ScreenDimensions;

/**
 * On a screen of 400 by 800 the strip is 80 high and the button 160 by 48, which leaves 16 above
 * and below it.
 */
const styles = StyleSheet.create({
  strip: { height: 0.1 * height, alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 0.4 * width,
    height: 0.06 * height,
    paddingHorizontal: 10,
    borderRadius: Sizes.buttonRadius,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
