import Svg, { Circle, Path } from 'react-native-svg';
import { inks, Student, Tutor } from './scenes/people';

const Somebody = () => (
  <>
    <Circle cx={0} cy={-24} r={19} fill={inks.teal} fillOpacity={0.65} />
    <Path d="M-44 74C-44 26 -26 2 0 2s44 24 44 72z" fill={inks.teal} fillOpacity={0.65} />
  </>
);

/** Head and shoulders without a background, for a user without a photo: a man, a woman, or a neutral figure. */
export const Portrait = ({ sex, size }: { sex?: string | null; size: number }) => (
  <Svg width={size} height={size} viewBox="-52 -68 104 104">
    {sex === 'M' && <Tutor x={0} y={0} />}
    {sex === 'F' && <Student x={0} y={0} />}
    {sex !== 'M' && sex !== 'F' && <Somebody />}
  </Svg>
);
