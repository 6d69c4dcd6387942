import { Text as NativeText, type TextProps } from 'react-native';

/** The base of all texts in the app. It ignores the text size set on the phone. */
export const Text = (props: TextProps) => <NativeText allowFontScaling={false} {...props} />;
