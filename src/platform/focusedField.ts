import { TextInput } from 'react-native';

/** The field that has the keyboard. */
export const focusedField = () => TextInput.State.currentlyFocusedInput();
