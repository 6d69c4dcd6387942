import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Sizes } from '../Sizes';
import { Text } from './Text';

const SIZE = 15;

/** A red badge with a number or a word. A short one is round, a longer one is wider. */
export const Badge = ({ text, style }: { text: string | number; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.badge, style]}>
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    minWidth: SIZE,
    height: SIZE,
    paddingHorizontal: 3,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.NotificationRed,
  },
  text: { color: Colors.white, fontSize: Sizes.T9, lineHeight: SIZE, fontWeight: 'bold' },
});
