import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

/** Two pale waves along the foot of a header. Its top is white, like the status bar above it. */
export const HeaderPicture = () => (
  <View style={StyleSheet.absoluteFill} aria-hidden>
    <Svg width="100%" height="100%" viewBox="0 0 375 56" preserveAspectRatio="none">
      <Path d="M0 14c44-8 74 22 150 26s150-34 225-30v46H0z" fill="#F1FBF9" />
      <Path d="M0 36c50-10 90 14 170 15s140-24 205-17v22H0z" fill="#DDF6F1" />
    </Svg>
  </View>
);
