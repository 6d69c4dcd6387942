import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { ButtonText } from './ButtonText';

interface PillButtonProps {
  text: string;
  color?: string;
  /** White, with `color` for outline and text. */
  isOutlined?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** A `ButtonText` in a colour, orange by default. */
export const PillButton = ({
  color = Colors.SecondaryOrange,
  isOutlined,
  style,
  ...button
}: PillButtonProps) => (
  <ButtonText
    {...button}
    style={[isOutlined ? [styles.outlined, { borderColor: color }] : { backgroundColor: color }, style]}
    textStyle={isOutlined && { color }}
  />
);

const styles = StyleSheet.create({ outlined: { borderWidth: 1, backgroundColor: Colors.white } });
