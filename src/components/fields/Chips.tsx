import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface ChipProps {
  label: string;
  /** If set, the chip is a choice that can be on or off. */
  isSelected?: boolean;
  onPress?: () => void;
  /** Shows a cross. A tap on the chip then removes it. */
  onRemove?: () => void;
  /** A character before the word, instead of the cross after it. */
  cross?: string;
  /** White, with a border in the colour of the word. */
  isOutlined?: boolean;
  color?: ColorValue;
  backgroundColor?: ColorValue;
}

/** A word with a round-ended background: a tag, a choice, or something chosen that can be removed. */
export const Chip = ({
  label,
  isSelected,
  onPress,
  onRemove,
  cross,
  isOutlined,
  color,
  backgroundColor,
}: ChipProps) => {
  const isFilled = isSelected ?? Boolean(onRemove);
  const style = [
    styles.chip,
    { backgroundColor: backgroundColor ?? (isFilled ? Colors.RobinEggBlue : Colors.Background1) },
    isOutlined && [styles.outlined, { borderColor: color }],
  ];
  const word = (
    <ButtonsRow
      size={Sizes.T7}
      color={color ?? (isFilled ? Colors.white : Colors.Trousers)}
      numberLines={1}
      viewStyles={styles.word}
    >
      {cross ? `${cross} ${label}` : label}
    </ButtonsRow>
  );
  if (!onPress && !onRemove) return <View style={style}>{word}</View>;
  return (
    <Buttons
      role={isSelected === undefined ? 'button' : 'checkbox'}
      aria-checked={isSelected}
      aria-label={onRemove ? t('Kit.remove', { name: label }) : label}
      hitSlop={4}
      viewStyles={styles.place}
      style={[style, styles.pressable]}
      onPress={onRemove ?? onPress}
    >
      {word}
      {onRemove && !cross && (
        <View>
          <Icon name="btn_cross_white" size={Sizes.T6} />
        </View>
      )}
    </Buttons>
  );
};

/** Chips side by side, on as many lines as they need. */
export const Chips = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.chips, style]}>{children}</View>
);

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  place: { maxWidth: '100%' },
  chip: {
    maxWidth: '100%',
    minHeight: 26,
    paddingHorizontal: 12,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  outlined: { borderWidth: 1, backgroundColor: Colors.White },
  pressable: { minHeight: 34 },
  word: { flexShrink: 1 },
});
