import { StyleSheet, Text } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';

/** What went wrong, under the fields that it belongs to. It keeps its line while there is nothing to say. */
export const ErrorLine = ({ text }: { text?: string }) => (
  <Text role="alert" style={styles.text}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  text: {
    minHeight: 20,
    marginVertical: 6,
    fontSize: Sizes.T6,
    lineHeight: 20,
    color: Colors.NotificationRed,
  },
});
