/*
 * Provides the frame and the small parts from which the boxes of system messages are built. A tone
 * picks one pair of colours from `TONES`, and the frame uses it for the background, heading, rule
 * and time stamp, so that they change together. Callers pass the heading and put `BoxText`,
 * `BoxButton` and `BoxRow` inside as children. Nothing here holds state: what a button does, and
 * whether it can be pressed, is up to the caller.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import type { SystemItem } from '../model/items';
import { boxStamp } from '../model/times';

/**
 * `fill` is the background and `ink` colours text and rule. `Tone` is derived from these keys, so
 * a new entry here can be used at once.
 */
export const TONES = {
  active: { fill: Colors.OrangeLighter, ink: Colors.SecondaryOrange },
  settled: { fill: Colors.TabGray, ink: Colors.LightGray },
  /** For a step that is over, but whose text should still be noticed. */
  over: { fill: Colors.TabGray, ink: Colors.SecondaryOrange },
  green: { fill: Colors.LogoLight, ink: Colors.ContentGray },
} as const;

export type Tone = keyof typeof TONES;

/**
 * The caller's style comes last and can override the size and even the tone's colour.
 */
export const BoxText = ({
  tone,
  style,
  children,
}: {
  tone: Tone;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}) => <Text style={[styles.text, { color: TONES[tone].ink }, style]}>{children}</Text>;

interface SystemBoxProps {
  item: SystemItem;
  tone: Tone;
  icon?: IconName;
  heading: ReactNode;
  /** Draws a line under the heading. */
  isRuled?: boolean;
  /** Centres a short heading. */
  isTitle?: boolean;
  /**
   * Puts the box at the left edge of the conversation; without it the box stands at the right.
   */
  isLeft?: boolean;
  children?: ReactNode;
}

/** The frame around each step of a match in the conversation. */
export const SystemBox = ({
  item,
  tone,
  icon,
  heading,
  isRuled,
  isTitle,
  isLeft,
  children,
}: SystemBoxProps) => {
  const { fill, ink } = TONES[tone];
  // The border colour is set each time but shows only with `isRuled`, which gives the border its
  // width. The body is left out when `children` is empty, but an array of nulls still counts as
  // content and would leave an empty padded area.
  return (
    <View
      role="group"
      style={[styles.box, { backgroundColor: fill, alignSelf: isLeft ? 'flex-start' : 'flex-end' }]}
    >
      <View style={[styles.heading, isTitle && styles.title, isRuled && styles.rule, { borderColor: ink }]}>
        {icon && (
          <View>
            <Icon name={icon} size={17.25} />
          </View>
        )}
        <BoxText tone={tone} style={[styles.headingText, isTitle && styles.titleText]}>
          {heading}
        </BoxText>
      </View>
      {children ? <View style={[styles.body, isRuled && styles.underRule]}>{children}</View> : null}
      <Text style={[styles.stamp, { color: ink }]}>{boxStamp(item.createdAt)}</Text>
    </View>
  );
};

interface BoxButtonProps {
  text: string;
  width?: number;
  color?: string;
  /** Without it, the button only shows a state. */
  onPress?: () => void;
}

/**
 * The button is 22.5 high, and the slop of 8 above and below asks for a touch area of 38.5. As the
 * height is fixed, a long text is cut to one line.
 */
export const BoxButton = ({ text, width = 120, color = Colors.SecondaryOrange, onPress }: BoxButtonProps) => (
  <Buttons
    disabled={!onPress}
    hitSlop={{ top: 8, bottom: 8 }}
    viewStyles={styles.centred}
    style={[styles.button, { width, backgroundColor: color }]}
    onPress={onPress}
  >
    <Text numberOfLines={1} style={styles.buttonText}>
      {text}
    </Text>
  </Buttons>
);

/**
 * Two buttons 75 wide fit side by side: the box is 180 wide, its padding leaves 160, and 75 + 8 +
 * 75 is 158. Wider ones wrap onto a new line.
 */
export const BoxRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * `headingText` must be able to shrink, or a long heading beside the icon would run out of the box
 * instead of wrapping.
 */
const styles = StyleSheet.create({
  box: { width: 180, margin: 10, paddingBottom: 5, borderRadius: 10 },
  heading: { flexDirection: 'row', gap: 5, paddingHorizontal: 10, paddingTop: 9, paddingBottom: 7 },
  title: { minHeight: 37.5, alignItems: 'center', justifyContent: 'center', paddingTop: 0, paddingBottom: 0 },
  rule: { borderBottomWidth: 1 },
  text: { fontSize: Sizes.T8, lineHeight: 18 },
  headingText: { flexShrink: 1 },
  titleText: { fontSize: Sizes.T7, fontWeight: 'bold' },
  body: { gap: 8, paddingHorizontal: 10, paddingBottom: 5 },
  underRule: { paddingTop: 8 },
  stamp: { marginRight: 10, textAlign: 'right', fontSize: Sizes.T11 },
  centred: { alignSelf: 'center' },
  button: { height: 22.5, borderRadius: 5, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: Sizes.T8, fontWeight: 'bold', color: Colors.white },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
