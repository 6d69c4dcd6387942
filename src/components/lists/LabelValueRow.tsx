import { isValidElement, type ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface LabelValueRowProps {
  label: string;
  icon?: IconName;
  /** Shown after the label, such as a `Tooltip`. */
  hint?: ReactNode;
  /** A text, a number or any element. */
  value?: ReactNode;
  valueColor?: ColorValue;
  bold?: boolean;
  hasDivider?: boolean;
  /** Called when the row is pressed. With it the row has an arrow at its end. */
  onPress?: () => void;
  /** Replaces that arrow. */
  endIcon?: IconName;
  style?: StyleProp<ViewStyle>;
}

/** A label on the left and its value on the right. A long value takes several lines. */
export const LabelValueRow = ({
  label,
  icon,
  hint,
  value,
  valueColor = Colors.DarkGray,
  bold,
  hasDivider,
  onPress,
  endIcon = 'icon_arrow_go_gray',
  style,
}: LabelValueRowProps) => {
  const rowStyle = [styles.row, onPress && styles.pressable, hasDivider && styles.divider, style];
  const content = (
    <>
      {icon && <Icon name={icon} size={Sizes.iconSmall} />}
      <ButtonsRow bold={bold} size={Sizes.T5} color={Colors.ContentGray} viewStyles={styles.label}>
        {label}
      </ButtonsRow>
      {hint}
      <View style={styles.value}>
        {isValidElement(value) ? (
          value
        ) : (
          <ButtonsRow bold={bold} size={Sizes.T5} color={valueColor} textAlign="right">
            {value}
          </ButtonsRow>
        )}
      </View>
      {onPress && <Icon name={endIcon} size={16} />}
    </>
  );
  return onPress ? (
    <Buttons style={rowStyle} onPress={onPress}>
      {content}
    </Buttons>
  ) : (
    <View style={rowStyle}>{content}</View>
  );
};

const styles = StyleSheet.create({
  row: { paddingVertical: 8, flexDirection: 'row', alignItems: 'center', gap: 8 },
  pressable: { minHeight: 52 },
  divider: { borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
  label: { maxWidth: '60%' },
  value: { flex: 1, alignItems: 'flex-end' },
});
