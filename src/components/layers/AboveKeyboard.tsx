import { StyleSheet, View, type ViewProps } from 'react-native';
import { systemInsets } from '@/platform/screen';
import { IsKeptClear } from '../page/SafeScreen';
import { useKeyboardHeight } from '../page/useKeyboardHeight';

/**
 * The part of a layer above the keyboard. The layer already keeps clear of the system's lower bar, so the height of
 * that bar is subtracted.
 */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => {
  const paddingBottom = Math.max(0, useKeyboardHeight() - systemInsets.bottom);
  return (
    <IsKeptClear value>
      <View {...props} style={[StyleSheet.absoluteFill, { paddingBottom }, style]} />
    </IsKeptClear>
  );
};
