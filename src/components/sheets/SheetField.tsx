/*
 * Lays a sheet's look over `TextField`. The placeholder doubles as the field's name for screen
 * readers, unless the caller passes an `aria-label`. Unlike the other properties, a passed `style`
 * is merged: it comes last in the array, so a height of 60 replaces the 45 and the underline
 * stays.
 */
import type { RefAttributes } from 'react';
import { StyleSheet, type TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';
import { TextField, type TextFieldHandle } from '../fields/TextField';
import { Sizes } from '../Sizes';

/** The text field in a sheet. The caller's properties replace its own. */
export const SheetField = ({ style, ...field }: TextInputProps & RefAttributes<TextFieldHandle>) => (
  <TextField
    aria-label={field.placeholder}
    placeholderTextColor={Colors.LightGray}
    underlineColorAndroid="transparent"
    {...field}
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    width: getRelativelyWidth(315),
    height: 45,
    marginHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    borderBottomWidth: 1,
    borderBottomColor: Colors.LightGray,
    fontSize: Sizes.T4,
    color: Colors.DarkGray,
  },
});
