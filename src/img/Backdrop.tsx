import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

const WIDTH = 375;
const HEIGHT = 812;

/** Each gradient needs its own id: a browser doesn't find one that is shared with a page that is hidden. */
const Scene = ({ sky }: { sky: string }) => (
  <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`} preserveAspectRatio="none" aria-hidden>
    <Defs>
      <LinearGradient id={sky} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#DDF6F1" />
        <Stop offset="0.6" stopColor="#FFFFFF" />
      </LinearGradient>
    </Defs>
    <Rect width={WIDTH} height={HEIGHT} fill={`url(#${sky})`} />
    <Circle cx={330} cy={90} r={96} fill="#FFFFFF" fillOpacity={0.55} />
    <Circle cx={28} cy={214} r={54} fill="#FFFFFF" fillOpacity={0.6} />
    <Path d="M0 690c70-46 130-40 196-10s120 26 179-14v146H0z" fill="#EDF9F7" />
    <Path d="M0 748c86-34 150-18 214 0s112 12 161-10v74H0z" fill="#DDF6F1" />
  </Svg>
);

/** The picture that fills the screen behind a greeting or a success. */
export const Backdrop = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <View style={StyleSheet.absoluteFill}>
      <Scene sky={useId()} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 } });
