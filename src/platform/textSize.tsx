import type { TextInputProps, TextProps } from 'react-native';

/** Every import of React Native's components looks them up here, each time it uses them. */
const components: typeof import('react-native') = require('react-native');
const { Text, TextInput } = components;

const FixedText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
const FixedTextInput = (props: TextInputProps) => <TextInput allowFontScaling={false} {...props} />;

/** Texts and fields keep the size they are drawn for, whatever size the phone's settings ask for. */
export const keepTextSize = (): void => {
  Object.defineProperties(components, {
    Text: { value: FixedText },
    TextInput: { value: Object.assign(FixedTextInput, TextInput) },
  });
};
