import { StyleSheet, View, type ViewProps } from 'react-native';
import { systemInsets } from '@/platform/screen';
import { IsKeptClear } from '../page/SafeScreen';
import { useKeyboardHeight } from '../page/useKeyboardHeight';

/** The room of a layer. A layer keeps clear of the system's lower bar itself, so the keyboard takes only the rest. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => {
  const paddingBottom = Math.max(0, useKeyboardHeight() - systemInsets.bottom);
  return (
    <IsKeptClear value>
      <View {...props} style={[StyleSheet.absoluteFill, { paddingBottom }, style]} />
    </IsKeptClear>
  );
};
