import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { NATIVE_DRIVER } from '@/components/layers/useFade';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';

const STEPS = [
  { toValue: 2, duration: 200 },
  { toValue: -1, duration: 350 },
  { toValue: 0, duration: 200 },
];

/** A mark at the top right of its parent that bobs up and down: a tag with a text, else a red dot. */
export const ShakingMark = ({ text, label }: { text?: string; label?: string }) => {
  const [translateY] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const shake = Animated.loop(
      Animated.sequence(
        STEPS.map((step) => Animated.timing(translateY, { ...step, useNativeDriver: NATIVE_DRIVER })),
      ),
    );
    shake.start();
    return shake.stop;
  }, [translateY]);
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
