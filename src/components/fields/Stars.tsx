import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { NamedPicture } from '@/img/NamedPicture';
import { Buttons } from '../buttons/Buttons';
import { useDrag } from '../useDrag';
import { snap } from './sliderValue';

const COUNTS = [1, 2, 3, 4, 5];
const GOLD = '#FFC226';
const CHOICE_MARGIN = 3;
const TENTHS = { minimumValue: 10, maximumValue: 50, step: 1 };

interface StarsProps {
  /** From 0 to 5. */
  value: number;
  size?: number;
  color?: string;
}

/** One star, filled by a share from 0 to 1. Only a star that is filled in part is drawn twice: a list holds many. */
const Star = ({ value, size, color }: Required<StarsProps>) => (
  <View>
    <Icon name="icn_recommend" size={size} color={value < 1 ? Colors.TooLightGray : color} />
    {value > 0 && value < 1 && (
      <View style={[styles.filled, { width: size * value }]}>
        <View style={{ width: size }}>
          <Icon name="icn_recommend" size={size} color={color} />
        </View>
      </View>
    )}
  </View>
);

/** Shows a rating, with parts of stars. */
export const Stars = ({ value, size = 16, color = GOLD }: StarsProps) => (
  <NamedPicture aria-label={t('Kit.stars', { count: Math.round(value * 10) / 10 })} style={styles.row}>
    {COUNTS.map((count) => (
      <Star key={count} value={value - count + 1} size={size} color={color} />
    ))}
  </NamedPicture>
);

interface StarsInputProps extends StarsProps {
  /** What is rated, for screen readers. */
  label: string;
  onChange: (value: number) => void;
}

/** Lets the user give a rating in whole stars. */
export const StarsInput = ({ label, value, onChange, size = 28, color = GOLD }: StarsInputProps) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    {COUNTS.map((count) => (
      <Buttons
        key={count}
        role="radio"
        aria-label={t('Kit.stars', { count })}
        aria-checked={count === value}
        style={styles.choice}
        onPress={() => onChange(count)}
      >
        <Star value={value - count + 1} size={size} color={color} />
      </Buttons>
    ))}
  </View>
);

/** Lets the user give a rating with one decimal: a tap gives whole stars, dragging gives tenths. */
export const FineStarsInput = ({ size = 28, ...stars }: StarsInputProps) => {
  const startValue = useRef(stars.value);
  const dragHandlers = useDrag({
    isMine: (_, { dx, dy }) => Math.abs(dx) > 4 && Math.abs(dx) > Math.abs(dy),
    onStart() {
      startValue.current = stars.value;
    },
    onMove(_, { dx }) {
      const position = startValue.current + dx / (size + 2 * CHOICE_MARGIN);
      stars.onChange(snap(position * 10, TENTHS) / 10);
    },
  });
  return (
    <View {...dragHandlers}>
      <StarsInput size={size} {...stars} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  filled: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
  choice: { minHeight: 44, paddingHorizontal: CHOICE_MARGIN, justifyContent: 'center' },
});
