/*
 * Shows a round close button that pulses while an animation runs, then turns invisible. The pulse
 * and the fade run in parallel, start when the component mounts and are stopped when it unmounts.
 * Only the disc inside the button is animated, so the area that takes presses keeps its size.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { NATIVE_DRIVER } from '../layers/useFade';

const BEAT = 500;
const BEATS = 10;
/**
 * Ends after 5000 ms, together with the ten beats of 500 ms.
 */
const FADE = { delay: 3500, duration: 1500 };

/** A close button that draws attention for a few seconds and then fades. It can still be pressed then. */
export const CloseHint = ({ onPress }: { onPress: () => void }) => {
  const [scale] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // The size starts at 0, so the first beat makes the disc appear. Even beats go to 1.1 and odd
    // ones to 1, so the last one, number 9, ends at the normal size.
    const beats = Array.from({ length: BEATS }, (_, beat) =>
      Animated.timing(scale, {
        toValue: beat % 2 ? 1 : 1.1,
        duration: BEAT,
        useNativeDriver: NATIVE_DRIVER,
      }),
    );
    const fade = Animated.timing(opacity, { ...FADE, toValue: 0, useNativeDriver: NATIVE_DRIVER });
    const hint = Animated.parallel([Animated.sequence(beats), fade]);
    hint.start();
    return () => hint.stop();
  }, [scale, opacity]);
  return (
    <Buttons
      viewStyles={styles.place}
      style={styles.button}
      aria-label={t('General.close')}
      onPress={onPress}
    >
      <Animated.View style={[styles.disc, { opacity, transform: [{ scale }] }]}>
        <Icon name="btn_cross_white" size={34} />
      </Animated.View>
    </Buttons>
  );
};

const SIZE = 75;

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 25, bottom: 120 },
  button: { width: SIZE, height: SIZE },
  disc: {
    flex: 1,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#3A3A3599',
  },
});
