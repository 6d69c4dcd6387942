/*
 * Opens a bubble next to a tapped element, inside a modal layer. A tap first measures the element
 * in the window, and only the result of that opens the layer. `Bubble` then measures the layer
 * itself, because the two may not share an origin, and draws the explanation once both boxes are
 * known.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { ScreenDimensions } from '@/platform/screen';
import { Buttons } from '../buttons/Buttons';
import { Modals } from '../layers/Modals';
import { Sizes } from '../Sizes';
import { ButtonsRow } from './ButtonsRow';

const MARGIN = 12;
/**
 * Serves both as the side of the tip and as the gap to the element. The turned square reaches
 * about 7 out of the bubble, which leaves some 3 of the 10 free.
 */
const TIP = 10;
const BUBBLE_COLOR = '#494E4E';

interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * The box arrives later through `take`, not as a return value. Without a mounted view `take` isn't
 * called.
 */
const measure = (view: ViewInstance | null, take: (box: Box) => void) =>
  view?.measureInWindow((x, y, width, height) => take({ x, y, width, height }));

interface BubbleProps {
  text: ReactNode;
  width: number;
  anchor: Box;
}

/** The explanation. It is below the tapped element in the upper half of the screen, and above it in the lower half. */
const Bubble = ({ text, width, anchor }: BubbleProps) => {
  const layer = useRef<ViewInstance>(null);
  // Undefined until the first layout has been measured, so the bubble never flashes up in a wrong
  // place.
  const [room, setRoom] = useState<Box>();
  const middle = anchor.x + anchor.width / 2;
  // Centred on the element but kept within the margins: on a screen 360 wide, a middle of 340 and
  // a width of 220 give min(230, 128) = 128. If the bubble is too wide for both margins, the left
  // one is kept.
  const left = Math.max(MARGIN, Math.min(middle - width / 2, ScreenDimensions.width - width - MARGIN));
  const isBelow = anchor.y < ScreenDimensions.height / 2;
  // Turns window coordinates into the layer's own. With the layer at y 24, an element at y 100
  // that is 18 high gives a top of 100 + 18 + 10 - 24 = 104.
  const placeIn = ({ y, height }: Box) =>
    isBelow ? { top: anchor.y + anchor.height + TIP - y } : { bottom: y + height - anchor.y + TIP };
  return (
    <View
      ref={layer}
      collapsable={false}
      style={styles.layer}
      onLayout={() => measure(layer.current, setRoom)}
    >
      {room && (
        <View role="tooltip" style={[styles.bubble, { left, width }, placeIn(room)]}>
          <View
            style={[styles.tip, { left: middle - left - TIP / 2, [isBelow ? 'top' : 'bottom']: -TIP / 2 }]}
          />
          <ButtonsRow size={Sizes.T7} color={Colors.white}>
            {text}
          </ButtonsRow>
        </View>
      )}
    </View>
  );
};

interface TooltipProps {
  /** What is explained, for screen readers. */
  label: string;
  text: ReactNode;
  width?: number;
  onOpen?: () => void;
  /** The element to tap; by default an information icon. */
  children?: ReactNode;
}

/** An element that opens an explanation when tapped. The next tap closes it. */
export const Tooltip = ({ label, text, width = 220, onOpen, children }: TooltipProps) => {
  const place = useRef<ViewInstance>(null);
  // Kept after closing, and replaced at the next tap, as the element may have moved by then.
  const [anchor, setAnchor] = useState<Box>();
  const [isOpen, setIsOpen] = useState(false);
  const open = () =>
    measure(place.current, (box) => {
      setAnchor(box);
      setIsOpen(true);
      onOpen?.();
    });
  return (
    <View ref={place} collapsable={false}>
      <Buttons aria-label={label} hitSlop={12} onPress={open}>
        {children ?? <Icon name="icon_info_grey" size={18} />}
      </Buttons>
      <Modals
        isVisible={isOpen}
        label={label}
        rise={0}
        backgroundColor={Colors.transparent}
        backgroundColorEdge={Colors.transparent}
        cancel={() => setIsOpen(false)}
      >
        {anchor && <Bubble text={text} width={width} anchor={anchor} />}
      </Modals>
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  bubble: { position: 'absolute', padding: 12, borderRadius: 8, backgroundColor: BUBBLE_COLOR },
  tip: {
    position: 'absolute',
    width: TIP,
    height: TIP,
    backgroundColor: BUBBLE_COLOR,
    transform: [{ rotate: '45deg' }],
  },
});
