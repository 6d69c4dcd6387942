import type { RefAttributes } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';

/** What the `ref` of a field gives, for example to focus it. */
export type TextFieldHandle = TextInput;

export interface TextFieldProps extends TextInputProps, RefAttributes<TextFieldHandle> {}

/**
 * The base of all text fields, without a style of its own; see `BoxField`. Like `Text` it ignores the phone's text
 * size. Screen readers read its placeholder if it has no label.
 */
export const TextField = (props: TextFieldProps) => (
  <TextInput
    allowFontScaling={false}
    aria-label={props.placeholder}
    placeholderTextColor={Colors.RegularGray}
    {...props}
  />
);
