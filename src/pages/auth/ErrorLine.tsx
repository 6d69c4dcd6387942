import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

/** An error message below its fields. The line keeps its height while it is empty, so that nothing jumps. */
export const ErrorLine = ({ text, centred }: { text?: string; centred?: boolean }) => (
  <Text role="alert" style={[styles.text, centred && styles.centred]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  text: {
    minHeight: 20,
    marginTop: 6,
    marginBottom: 10,
    fontSize: Sizes.T6,
    lineHeight: 20,
    color: Colors.NotificationRed,
  },
});
