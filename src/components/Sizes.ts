import { PixelRatio } from 'react-native';
import { ScreenDimensions } from '@/platform/screen';

const scaledFont = (designSize: number): number => designSize * ScreenDimensions.width * 0.0023;

/** Sizes for all screens. `T0` to `T12` are font sizes; pass the side paddings through `getRelativelyWidth`. */
export const Sizes = {
  T0: 21,
  T1: 19,
  T2: 18,
  T3: 17,
  T4: 16,
  T5: 15,
  T6: 14,
  T7: 13,
  T8: 12,
  T9: 11,
  T10: 10,
  T11: 9,
  T12: 8,
  small: scaledFont(15),
  middle: scaledFont(17),
  normal: scaledFont(20),
  big: scaledFont(25),
  xBig: scaledFont(30),
  title: 35,
  titleBig: 60,
  textExtraLarge: 25,
  textLarge: 20,
  textNormal: 15,
  textSmall: 13,
  textMoreSmall: 10,
  iconXSmall: 15,
  iconSmall: 20,
  iconMiddle: 25,
  iconNormal: 30,
  iconXBig: 40,
  SMS: 60,
  line: 1,
  /** One pixel of the screen. */
  Line: 1 / PixelRatio.get(),
  skyline: 3,
  buttonRadius: 5,
  selectorRadius: 10,
  paddingLeft: 30,
  paddingRight: 30,
} as const;
