/*
 * Draws a small rounded label that becomes a button when it is given a handler. One colour sets
 * the whole look: filled with white text, or outlined with text in that colour.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

interface PillProps {
  text: string;
  color?: string;
  isOutlined?: boolean;
  /** Without it, the pill is only a label, or part of a larger button. */
  onPress?: () => void;
  /**
   * Has an effect only together with onPress, since a plain label has no button to disable.
   */
  disabled?: boolean;
}

export const Pill = ({ text, color = Colors.SecondaryOrange, isOutlined, onPress, disabled }: PillProps) => {
  // The border is drawn in both forms, so a filled and an outlined pill have the same size.
  const pill = (
    <View style={[styles.pill, { borderColor: color }, !isOutlined && { backgroundColor: color }]}>
      <Text style={[styles.text, { color: isOutlined ? color : Colors.white }]}>{text}</Text>
    </View>
  );
  return onPress ? (
    <Buttons hitSlop={6} disabled={disabled} onPress={onPress}>
      {pill}
    </Buttons>
  ) : (
    pill
  );
};

const styles = StyleSheet.create({
  pill: { minHeight: 32, paddingHorizontal: 14, borderRadius: 16, borderWidth: 1, justifyContent: 'center' },
  text: { fontSize: Sizes.T7, fontWeight: 'bold', textAlign: 'center' },
});
