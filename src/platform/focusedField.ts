import { TextInput } from 'react-native';

/** The field that the keyboard writes into. */
export const focusedField = () => TextInput.State.currentlyFocusedInput();
