import { createContext, type ReactNode, use, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/config/Colors';
import { useKeyboardHeight } from './useKeyboardHeight';

export interface SafeScreenProps {
  /** Also fills the room behind the system's bars. */
  backgroundColor?: ColorValue;
  /** Behind the status bar, under a header of another colour than the page. */
  topColor?: ColorValue;
  /** Behind the system's lower bar, under a footer of another colour than the page. */
  bottomColor?: ColorValue;
  /** Of the room that is left for the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** True inside something that keeps clear of the bars and the keyboard already: a screen or a layer. */
export const IsKeptClear = createContext(false);

/**
 * The outermost view of a page, which begins at the top of the screen. It keeps its content clear of the system's
 * bars and of the keyboard, on both systems, with a tab bar below it or without. So what stands last in it rides on
 * the keyboard, and a scroll view in it needs no keyboard handling of its own.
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
