import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { SlotRow } from '../fields/SlotRow';
import { Modals, type ModalsProps } from '../layers/Modals';
import { overlayInsets } from '../layers/Overlay';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

const HEADER_HEIGHT = 51.38;
const WORD_PADDING = 12;
const SIDE = getRelativelyWidth(Sizes.paddingLeft) - WORD_PADDING;
const RISE = 0.3 * ScreenDimensions.height;

export interface SheetWordProps {
  text: string;
  onPress?: () => void;
  color?: ColorValue;
  /** It stands beside another word, and takes no taps beyond its own box. */
  isPaired?: boolean;
}

/** A word of the sheet's header that can be pressed. */
export const SheetWord = ({ text, onPress, color = Colors.Logo, isPaired }: SheetWordProps) => (
  <Buttons style={styles.word} hitSlop={isPaired ? 0 : { left: SIDE, right: SIDE }} onPress={onPress}>
    <ButtonsRow color={color}>{text}</ButtonsRow>
  </Buttons>
);

export interface SheetHeaderProps {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  /** Makes the header a band of this colour with a white title. */
  bandColor?: ColorValue;
}

/** A word to leave, a title, a word to confirm. */
export const SheetHeader = ({ title, left, right, bandColor }: SheetHeaderProps) => (
  <SlotRow
    style={[styles.header, bandColor !== undefined && { backgroundColor: bandColor, borderBottomWidth: 0 }]}
    left={left}
    middle={
      <ButtonsRow role="heading" color={bandColor ? Colors.White : Colors.DarkGray} numberLines={1}>
        {title}
      </ButtonsRow>
    }
    right={right}
  />
);

export type SheetPanelProps = Pick<
  ModalsProps,
  'isVisible' | 'cancel' | 'cancelable' | 'disableBack' | 'onShow' | 'label' | 'children'
>;

/** A sheet without a header, for one whose pages each bring their own. */
export const SheetPanel = ({ children, ...layer }: SheetPanelProps) => (
  <Modals
    {...layer}
    backgroundColor={Colors.Translucent}
    backgroundColorEdge={Colors.Translucent}
    justifyContent="flex-end"
    rise={RISE}
  >
    <View style={styles.sheet}>{children}</View>
  </Modals>
);

export interface SheetProps extends SheetHeaderProps, Omit<SheetPanelProps, 'label'> {}

/**
 * The frame of every sheet that rises from the bottom. A tap above it and the back button of the phone call
 * `cancel`, unless `cancelable` or `disableBack` says otherwise.
 */
export const Sheet = ({ title, left, right, bandColor, children, ...layer }: SheetProps) => (
  <SheetPanel {...layer} label={title}>
    <SheetHeader title={title} left={left} right={right} bandColor={bandColor} />
    {children}
  </SheetPanel>
);

const styles = StyleSheet.create({
  /** White down to the edge of the screen, below the system's own bar too. */
  sheet: {
    width: '100%',
    marginBottom: -overlayInsets.bottom,
    paddingBottom: 10 + overlayInsets.bottom,
    backgroundColor: Colors.white,
  },
  header: {
    height: HEADER_HEIGHT,
    paddingHorizontal: SIDE,
    borderBottomWidth: 2,
    borderBottomColor: Colors.LightGray,
  },
  word: { height: HEADER_HEIGHT, paddingHorizontal: WORD_PADDING, justifyContent: 'center' },
});
