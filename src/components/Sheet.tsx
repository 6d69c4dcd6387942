import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from './Buttons';
import { ButtonsRow } from './ButtonsRow';
import { Modals, type ModalsProps } from './Modals';
import { overlayInsets } from './Overlay';
import { Sizes } from './Sizes';
import { SlotRow } from './SlotRow';

const HEADER_HEIGHT = 51.38;
const WORD_PADDING = 12;
const SIDE = getRelativelyWidth(Sizes.paddingLeft) - WORD_PADDING;
const RISE = 0.3 * ScreenDimensions.height;

export interface SheetWordProps {
  text: string;
  onPress?: () => void;
  color?: ColorValue;
}

/** A word of the sheet's header that can be pressed. */
export const SheetWord = ({ text, onPress, color = Colors.Logo }: SheetWordProps) => (
  <Buttons style={styles.word} hitSlop={{ left: SIDE, right: SIDE }} onPress={onPress}>
    <ButtonsRow color={color}>{text}</ButtonsRow>
  </Buttons>
);

export interface SheetProps
  extends Pick<ModalsProps, 'isVisible' | 'cancel' | 'cancelable' | 'disableBack' | 'onShow'> {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
  children?: ReactNode;
}

/**
 * The frame of every sheet that rises from the bottom: a word to leave, a title, a word to confirm. A tap above it
 * and the back button of the phone call `cancel`, unless `cancelable` or `disableBack` says otherwise.
 */
export const Sheet = ({ title, left, right, children, ...layer }: SheetProps) => (
  <Modals
    {...layer}
    label={title}
    backgroundColor={Colors.Translucent}
    backgroundColorEdge={Colors.Translucent}
    justifyContent="flex-end"
    rise={RISE}
  >
    <View style={styles.sheet}>
      <SlotRow
        style={styles.header}
        left={left}
        middle={
          <ButtonsRow role="heading" color={Colors.DarkGray} numberLines={1}>
            {title}
          </ButtonsRow>
        }
        right={right}
      />
      {children}
    </View>
  </Modals>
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
