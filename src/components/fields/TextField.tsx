import { type RefAttributes, useEffect, useImperativeHandle, useRef } from 'react';
import { Platform, TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { Colors } from '@/config/Colors';

/** What the `ref` of a field gives, for example to focus it. */
export type TextFieldHandle = TextInputInstance;

export interface TextFieldProps extends TextInputProps, RefAttributes<TextFieldHandle> {}

/** Until then the layer around a new field may still be opening. In milliseconds. */
const OPENING = 100;

/**
 * The base of all text fields, without a style of its own; see `BoxField`. Like `Text` it ignores the phone's text
 * size. Screen readers read its placeholder if it has no label.
 */
export const TextField = ({ autoFocus, ref, ...props }: TextFieldProps) => {
  const field = useRef<TextFieldHandle>(null);
  useImperativeHandle<TextFieldHandle | null, TextFieldHandle | null>(ref, () => field.current, []);
  // Android brings no keyboard for a layer that is still opening. React Native asks only once, so it must ask later.
  const focusesLater = autoFocus && Platform.OS === 'android';
  useEffect(() => {
    if (!focusesLater) return undefined;
    const timer = setTimeout(() => field.current?.focus(), OPENING);
    return () => clearTimeout(timer);
  }, [focusesLater]);

  return (
    <TextInput
      allowFontScaling={false}
      aria-label={props.placeholder}
      placeholderTextColor={Colors.RegularGray}
      {...props}
      ref={field}
      autoFocus={autoFocus && !focusesLater}
    />
  );
};
