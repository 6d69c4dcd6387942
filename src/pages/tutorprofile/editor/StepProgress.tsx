/*
 * Draws a progress bar that glides to the current step, with the numbered step names below it. One
 * animated value lives as long as the component; each change of `current` starts a timing towards
 * it, and the bar's width is derived from that value.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import type { ReferenceItem } from '@/data/lookup';

/** Shows how many steps are done, above the names of the steps. */
export const StepProgress = ({
  steps,
  current,
}: {
  /**
   * The ids count from 0, since the badge shows `id + 1`.
   */
  steps: readonly ReferenceItem<number>[];
  /**
   * Serves both as the index of the open step and as the number of steps done: 0 on the first
   * step.
   */
  current: number;
}) => {
  // Created once, by the lazy initialiser, and already at `current`, so a tutor who resumes at a
  // later step sees no run-up from zero.
  const [filled] = useState(() => new Animated.Value(current));
  useEffect(() => {
    // The native driver can't animate `width`, so this has to run in JavaScript.
    const move = Animated.timing(filled, { toValue: current, duration: 300, useNativeDriver: false });
    move.start();
    // Stops a running move before the next one starts, or when the component unmounts.
    return () => move.stop();
  }, [filled, current]);
  // With four steps and `current` 1, the bar fills to 25%. On the last step it stands at 75%, as
  // that step isn't done yet.
  const width = filled.interpolate({ inputRange: [0, steps.length], outputRange: ['0%', '100%'] });
  return (
    <View style={styles.area}>
      <View
        role="progressbar"
        aria-label={steps[current]?.name}
        aria-valuemax={steps.length}
        aria-valuenow={current}
        style={styles.track}
      >
        <Animated.View style={[styles.fill, { width }]} />
      </View>
      <View style={styles.steps}>
        {steps.map(({ id, name }) => (
          <View key={id} style={styles.step}>
            <ButtonsRow bold size={Sizes.T9} color={Colors.White} viewStyles={styles.number}>
              {id + 1}
            </ButtonsRow>
            <ButtonsRow size={Sizes.T7} color={Colors.Trousers}>
              {name}
            </ButtonsRow>
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  area: {
    paddingHorizontal: '5%',
    paddingTop: 4,
    paddingBottom: 12,
    gap: 10,
    backgroundColor: Colors.Background1,
  },
  track: { height: 6, borderRadius: 3, backgroundColor: Colors.ShadowBlue2 },
  fill: { height: 6, borderRadius: 3, backgroundColor: BRAND },
  steps: { flexDirection: 'row' },
  step: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  number: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: Colors.Logo,
  },
});
