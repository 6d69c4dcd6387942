/*
 * Draws a one-line bar of text, highlight and info icon that is a single button, so a tap anywhere
 * on it calls onPress.
 */
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Highlighted } from '@/components/text/Paragraph';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';

/** By how much a card raises the chance of a match. */
export const CARD_GAIN = '80%';

interface InfoBarProps {
  text: string;
  /**
   * Follows `text` directly, so a space between them has to be part of one of the strings.
   */
  highlight: string;
  onPress: () => void;
}

/** One line about an advantage, which a tap explains. */
export const InfoBar = ({ text, highlight, onPress }: InfoBarProps) => (
  <Buttons style={styles.bar} hitSlop={{ top: 6, bottom: 6 }} onPress={onPress}>
    <Text numberOfLines={1} style={styles.text}>
      {text}
      <Highlighted>{highlight}</Highlighted>
    </Text>
    <Icon name="icon_info_grey" size={14} />
  </Buttons>
);

/**
 * The text may shrink, so a long line is cut short and the icon keeps its place. The bar is 24
 * high, and hitSlop adds 6 above and below for a touch height of 36.
 */
const styles = StyleSheet.create({
  bar: {
    height: 24,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: Colors.OrangeLighter,
  },
  text: { flexShrink: 1, fontSize: Sizes.T8, color: Colors.Matterhorn },
});
