import { type ColorValue, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Sizes } from '../Sizes';
import { Text } from '../text/Text';
import { fittingUnits, splitTime, type TimeUnit } from './timeLeft';
import { useSecondsLeft } from './useSecondsLeft';

interface CountdownProps {
  deadline: number;
  /** By default days and hours, and on the last day hours and minutes. */
  units?: readonly TimeUnit[];
  onEnd?: () => void;
  size?: number;
  color?: ColorValue;
  /** Shows each number in white on a tile of this colour. */
  tileColor?: ColorValue;
}

/** The time left until a deadline, with units. */
export const Countdown = ({
  deadline,
  units,
  onEnd,
  size = Sizes.T6,
  color = Colors.SecondaryOrange,
  tileColor,
}: CountdownProps) => {
  const seconds = useSecondsLeft(deadline, onEnd);
  const look = { fontSize: size, color };
  const tile = tileColor !== undefined && [styles.tile, { backgroundColor: tileColor }];
  return (
    <View role="timer" style={styles.row}>
      {splitTime(seconds, units ?? fittingUnits(seconds)).map(({ unit, count }) => (
        <View key={unit} style={styles.row}>
          <Text style={[styles.figure, look, tile]}>{String(count).padStart(2, '0')}</Text>
          <Text style={look}>{t(`Kit.${unit}`)}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  figure: { fontWeight: 'bold', fontVariant: ['tabular-nums'] },
  tile: {
    color: Colors.white,
    paddingHorizontal: 5,
    paddingVertical: 3,
    borderRadius: 4,
    overflow: 'hidden',
  },
});
