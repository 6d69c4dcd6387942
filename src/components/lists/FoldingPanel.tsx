/*
 * A panel whose title folds its content in and out, and the animated container that does the
 * folding. The panel settles whether it is open, from its parent or its own state, and hands that
 * down as `expanded`. The container then animates its height and removes the content once it has
 * closed.
 */
import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { useUnfolding } from './useUnfolding';

interface ExpandAnimationViewProps {
  expanded: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Shows its content only while `expanded` is true, with an animation. */
export const ExpandAnimationView = ({ expanded, style, children }: ExpandAnimationViewProps) => {
  const { progress, isMoving } = useUnfolding(expanded);
  const [height, setHeight] = useState(0);
  // After closing, the children are unmounted, so state kept inside them is lost. While closing
  // they must stay, or there would be nothing to shrink.
  if (!expanded && !isMoving) return null;
  // The height is fixed only during the movement: at progress 0.5, content 240 high shows 120. At
  // rest the limit is gone, so content can grow freely. The inner view is measured at its full
  // height even while the window around it is still 0 high.
  return (
    <Animated.View style={isMoving && [styles.window, { height: Animated.multiply(progress, height) }]}>
      <View
        style={[style, isMoving && styles.whole]}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
};

interface FoldingPanelProps {
  title: ReactNode;
  startsOpen?: boolean;
  /** If set, the parent decides whether the panel is open. */
  isOpen?: boolean;
  onToggle?: (isOpen: boolean) => void;
  headStyle?: StyleProp<ViewStyle>;
  arrowColor?: string;
  children: ReactNode;
}

/** A title with a content below. A tap on the title shows or hides the content. */
export const FoldingPanel = ({
  title,
  startsOpen = false,
  isOpen,
  onToggle,
  headStyle,
  arrowColor = Colors.RegularGray,
  children,
}: FoldingPanelProps) => {
  const [isOpenByItself, setIsOpenByItself] = useState(startsOpen);
  // A parent's false counts as a decision too; only a missing `isOpen` leaves it to the panel.
  const expanded = isOpen ?? isOpenByItself;
  // With a parent in charge, the tap only reports the wanted state, and the panel moves when
  // `isOpen` changes. The own state is set regardless, but has no effect as long as `isOpen` is
  // given.
  const toggle = () => {
    setIsOpenByItself(!expanded);
    onToggle?.(!expanded);
  };
  return (
    <View>
      <Buttons aria-expanded={expanded} style={[styles.head, headStyle]} onPress={toggle}>
        <View style={styles.title}>
          {typeof title === 'string' ? (
            <ButtonsRow bold size={Sizes.T5} color={Colors.DarkGray}>
              {title}
            </ButtonsRow>
          ) : (
            title
          )}
        </View>
        <View style={expanded && styles.turned}>
          <Icon name="icon_arrow_down_darkgray" size={18} color={arrowColor} />
        </View>
      </Buttons>
      <ExpandAnimationView expanded={expanded}>{children}</ExpandAnimationView>
    </View>
  );
};

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  /** The content keeps its full height while the visible part grows or shrinks. */
  whole: { position: 'absolute', top: 0, left: 0, right: 0 },
  head: { minHeight: 48, paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
