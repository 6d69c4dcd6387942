import { Animated, StyleSheet } from 'react-native';
import { useBounce } from '@/components/buttons/useBounce';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';

/** A mark at the top right of its parent that bobs up and down: a tag with `text`, or a red dot without. */
export const ShakingMark = ({ text, label }: { text?: string; label?: string }) => {
  const translateY = useBounce();
  return (
    <Animated.View
      aria-label={label}
      style={[styles.mark, text ? styles.tag : styles.dot, { transform: [{ translateY }] }]}
    >
      {text ? <Text style={styles.text}>{text}</Text> : null}
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  mark: { position: 'absolute', borderRadius: 8, backgroundColor: Colors.NotificationRed },
  dot: { top: -2, right: -4, width: 9, height: 9 },
  tag: { top: -10, right: -26, width: 40 },
  text: { fontSize: Sizes.T10, lineHeight: 16, textAlign: 'center', color: Colors.white },
});
