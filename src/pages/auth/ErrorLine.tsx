import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

/** What went wrong, under the fields that it belongs to. It keeps its line while there is nothing to say. */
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
