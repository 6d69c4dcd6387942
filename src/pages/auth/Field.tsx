/*
 * Wraps `TextField` in a rounded box with an optional icon. The defaults, such as no automatic
 * capitals or correction, stand before the spread, so a caller can override each of them by
 * passing the same prop.
 */
import type { RefAttributes } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { TextField, type TextFieldHandle } from '@/components/fields/TextField';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';

/**
 * `style` goes to the outer box, not to the text input. The other props, `ref` included, go on to
 * `TextField`.
 */
interface FieldProps extends TextInputProps, RefAttributes<TextFieldHandle> {
  icon?: IconName;
}

/** A text field in a quiet box, with an icon before it. Its placeholder is its name, unless it has a label. */
export const Field = ({ icon, style, ...input }: FieldProps) => (
  <View style={[styles.box, style]}>
    {icon && <Icon name={icon} size={20} />}
    <TextField
      aria-label={input.placeholder}
      placeholderTextColor={Colors.RegularGray}
      underlineColorAndroid="transparent"
      autoCapitalize="none"
      autoCorrect={false}
      {...input}
      style={[styles.input, input.editable === false && styles.locked]}
    />
  </View>
);

/**
 * `locked` is applied after `input`, so its grey replaces the dark text colour when `editable` is
 * false.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    paddingHorizontal: 14,
    borderRadius: Sizes.selectorRadius,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 48,
    padding: 0,
    fontSize: Sizes.T4,
    color: Colors.DarkGray,
  },
  locked: { color: Colors.RegularGray },
});
