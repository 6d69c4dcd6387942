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
  /** True if another word is beside it. Then taps next to the word don't count. */
  isPaired?: boolean;
}

/** A word in a sheet's header that can be pressed. */
export const SheetWord = ({ text, onPress, color = Colors.Logo, isPaired }: SheetWordProps) => (
  <Buttons style={styles.word} hitSlop={isPaired ? 0 : { left: SIDE, right: SIDE }} onPress={onPress}>
    <ButtonsRow color={color}>{text}</ButtonsRow>
  </Buttons>
);

export interface SheetHeaderProps {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  /** The colour of the header. With it the title is white. */
  bandColor?: ColorValue;
}

/** The header of a sheet: usually a word to cancel, the title, and a word to confirm. */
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
  'isVisible' | 'cancel' | 'cancelable' | 'disableBack' | 'label' | 'children'
>;

/** A sheet without a header, for contents that have their own. */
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
 * The frame of every sheet, which comes up from the bottom. A tap above it and the phone's back button call `cancel`,
 * unless `cancelable` or `disableBack` prevents that.
 */
export const Sheet = ({ title, left, right, bandColor, children, ...layer }: SheetProps) => (
  <SheetPanel {...layer} label={title}>
    <SheetHeader title={title} left={left} right={right} bandColor={bandColor} />
    {children}
  </SheetPanel>
);

const styles = StyleSheet.create({
  /**
   * White down to the edge of the screen, also behind the system's bar. It shrinks when the keyboard leaves too little
   * room, so that the header stays in sight.
   */
  sheet: {
    width: '100%',
    flexShrink: 1,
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
