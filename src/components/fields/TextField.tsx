import type { RefAttributes } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

/** What a `ref` to a field holds, for instance to focus it. */
export type TextFieldHandle = TextInput;

/** Under every field of the app: its text keeps the size it is drawn for, as `Text` does. */
export const TextField = (props: TextInputProps & RefAttributes<TextFieldHandle>) => (
  <TextInput allowFontScaling={false} {...props} />
);
