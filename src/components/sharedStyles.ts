/*
 * Style sheets shared by several screens and dialogs, with most sizes given as fractions of the
 * screen. They are plain values worked out when the module is first imported, so they don't follow
 * a later change of the screen's size.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { Sizes } from './Sizes';

/**
 * Each factor below multiplies one of these two numbers: on a screen of 400 by 800, `title` is 400
 * wide and 56 high.
 */
const { width, height } = ScreenDimensions;

export const CommonTextStyles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  underline: { textDecorationLine: 'underline' },
  title: { width, height: 0.07 * height, alignItems: 'center', justifyContent: 'flex-end' },
  wellcome: { width: 0.7 * width, alignItems: 'center', justifyContent: 'center' },
  normalWord: { width: 0.8 * width, height: 0.1 * height, justifyContent: 'center' },
  rulesAndRegulations: { height: 0.3 * height, alignItems: 'center', justifyContent: 'flex-end' },
  rulesAndRegulationsRow: { flexDirection: 'row' },
  registrationFinish: { height: 0.8 * height, alignItems: 'center', justifyContent: 'center' },
});

/**
 * On the same screen of 400 by 800, `solidBlue` is 160 wide and 48 high.
 */
export const ButtonRowStyles = StyleSheet.create({
  solidBlue: {
    width: 0.4 * width,
    height: 0.06 * height,
    borderRadius: Sizes.buttonRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.blue,
  },
});

/** Styles for dialogs that aren't an `AlertsModal`. */
export const AlertBoxStyles = StyleSheet.create({
  alertBox: {
    width: 0.8 * width,
    padding: 0.03 * width,
    borderRadius: Sizes.selectorRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
});

/** @public */
export const ModalLayoutStyles = StyleSheet.create({
  alertBackground: {
    position: 'absolute',
    top: 0,
    left: 0,
    width,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.translucent,
  },
  container: { alignItems: 'center' },
});
