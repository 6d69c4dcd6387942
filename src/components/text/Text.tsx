import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { Text as NativeText, type TextProps } from 'react-native';
import { announce } from '@/platform/announce';

/**
 * The base of all texts in the app. It ignores the text size set on the phone.
 *
 * An iPhone's screen reader is cut off whenever a text changes in its place. So one that it never stops at, as in a
 * button, gets a `key` that changes with it, which makes it a new text.
 */
export const Text = (props: TextProps) => {
  const Kind = props.role === 'alert' ? SpokenText : NativeText;
  return <Kind allowFontScaling={false} {...props} />;
};

/** Is spoken each time its words change, unless another page covers it. Phones ignore the role "alert". */
const SpokenText = (props: TextProps) => {
  const page = use(NavigationContext);
  const words = props.children ? String(props.children) : '';
  useEffect(() => {
    if (words && (page?.isFocused() ?? true)) announce(words);
  }, [words, page]);
  return <NativeText {...props} />;
};
