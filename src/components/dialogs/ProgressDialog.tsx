import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';
import { ScreenDimensions } from '@/platform/screen';

export interface ProgressDialogProps {
  visible?: boolean;
  /** Dims the screen and shows a spinner. Without it the layer is invisible, and only blocks touches. */
  isShowBackground?: boolean;
  /** True if a tap must not remove the layer. */
  isLockScreen?: boolean;
}

/** Blocks all touches while something loads. A tap removes it, until its parent is drawn again. */
export const ProgressDialog = (props: ProgressDialogProps) => {
  const [removed, setRemoved] = useState<ProgressDialogProps>();
  const { visible, isShowBackground, isLockScreen } = props;
  if (!visible || removed === props) return null;
  return (
    <Pressable
      accessible={false}
      style={[styles.layer, isShowBackground && styles.dimmed]}
      onPress={() => !isLockScreen && setRemoved(props)}
    >
      {isShowBackground && <ActivityIndicator size="large" color={Colors.white} />}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: ScreenDimensions.width,
    height: ScreenDimensions.height,
    zIndex: 9999,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { backgroundColor: '#00000088' },
});
