import { createContext, type ReactNode, use, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/config/Colors';
import { useKeyboardHeight } from './useKeyboardHeight';

export interface SafeScreenProps {
  /** The colour of the page, also behind the system's bars. */
  backgroundColor?: ColorValue;
  /** The colour behind the status bar, if the header has another colour than the page. */
  topColor?: ColorValue;
  /** The colour behind the system's lower bar, if the footer has another colour than the page. */
  bottomColor?: ColorValue;
  /** The style of the area between the bars. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** True inside a screen or layer, which already keeps its content clear of the bars and the keyboard. */
export const IsKeptClear = createContext(false);

/**
 * The outermost view of a page. It keeps the content clear of the system's bars and of the keyboard, on both systems,
 * with or without a tab bar below. So the last element on a page is always right above the keyboard, and scroll views
 * need no keyboard handling of their own.
 */
export const SafeScreen = (props: SafeScreenProps) => {
  const { backgroundColor = Colors.white, style, children } = props;
  const content = <View style={[styles.fill, { backgroundColor }, style]}>{children}</View>;
  if (use(IsKeptClear)) return content;
  return (
    <Edges {...props} backgroundColor={backgroundColor}>
      <IsKeptClear value>{content}</IsKeptClear>
    </Edges>
  );
};

const Edges = ({ backgroundColor, topColor, bottomColor, children }: SafeScreenProps) => {
  const insets = useSafeAreaInsets();
  const screen = useSafeAreaFrame();
  const [height, setHeight] = useState(screen.height);
  const covered = Math.max(useKeyboardHeight(), insets.bottom);
  const tabBar = Math.max(0, screen.height - height);
  return (
    <View
      style={[styles.fill, { backgroundColor }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <View style={{ height: insets.top, backgroundColor: topColor }} />
      {children}
      <View style={{ height: Math.max(0, covered - tabBar), backgroundColor: bottomColor }} />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
