import Svg, { G, Path } from 'react-native-svg';
import { LOGO } from './logoLines';
import { NamedPicture } from './NamedPicture';

/** The app's logo with its name. The width follows from the height. */
export const Logo = ({ height = LOGO.height, color = '#FFFFFF' }: { height?: number; color?: string }) => (
  <NamedPicture aria-label="Tevrin">
    <Svg
      width={(height * LOGO.width) / LOGO.height}
      height={height}
      viewBox={`0 0 ${LOGO.width} ${LOGO.height}`}
    >
      <G stroke={color} fill="none" strokeLinecap="round" strokeLinejoin="round">
        <Path d={LOGO.mark} strokeWidth={2.6} fill={color} fillOpacity={0.18} />
        <Path d={LOGO.word} strokeWidth={2.9} />
      </G>
    </Svg>
  </NamedPicture>
);
