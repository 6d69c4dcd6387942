/*
 * Draws a 44 by 44 button with nothing but an icon in it, which is why a label is required and
 * passed on as aria-label. The props leave out style because the remaining ones are spread last
 * and would replace the size and the dimming of a disabled button.
 */
import { StyleSheet } from 'react-native';
import { Buttons, type ButtonsProps } from '@/components/buttons/Buttons';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';

interface IconButtonProps extends Omit<ButtonsProps, 'style'> {
  icon: IconName;
  color?: string;
  label: string;
}

export const IconButton = ({ icon, color, label, ...button }: IconButtonProps) => (
  <Buttons aria-label={label} style={[styles.button, button.disabled && styles.disabled]} {...button}>
    <Icon name={icon} color={color} />
  </Buttons>
);

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
});
