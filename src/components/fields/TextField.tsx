import type { RefAttributes } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';

/** What a `ref` to a field holds, for instance to focus it. */
export type TextFieldHandle = TextInput;

export interface TextFieldProps extends TextInputProps, RefAttributes<TextFieldHandle> {}

/**
 * Under every field of the app, without a look of its own: see `BoxField`. Its text keeps its size, as `Text` does, and
 * a screen reader knows it by its placeholder unless it has a label.
 */
export const TextField = (props: TextFieldProps) => (
  <TextInput
    allowFontScaling={false}
    aria-label={props.placeholder}
    placeholderTextColor={Colors.RegularGray}
    {...props}
  />
);
