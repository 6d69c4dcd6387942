import { Text as NativeText, type TextProps } from 'react-native';

/** Under every text of the app: it keeps the size it is drawn for, whatever size the phone's settings ask for. */
export const Text = (props: TextProps) => <NativeText allowFontScaling={false} {...props} />;
