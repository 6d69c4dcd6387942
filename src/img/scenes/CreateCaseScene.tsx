import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { inks, Student } from './people';

/** A student with her request, on an orange background that fills the view. The upper part is left free for texts. */
export const CreateCaseScene = () => (
  <Svg width="100%" height="100%" viewBox="0 0 132 176" preserveAspectRatio="xMidYMax slice">
    <Rect width={132} height={176} fill={inks.orange} />
    <Circle cx={62} cy={166} r={92} fill={inks.sun} fillOpacity={0.3} />
    <Circle cx={62} cy={166} r={66} fill={inks.sun} fillOpacity={0.4} />
    <G transform="rotate(9 98 102)">
      <Rect x={77} y={72} width={44} height={56} rx={6} fill={inks.white} />
      <Path d="M96 86h17M96 100h17M96 114h11" stroke={inks.faint} strokeWidth={4} strokeLinecap="round" />
      <Path
        d="M83 86l3 3 5-6M83 100l3 3 5-6M83 114l3 3 5-6"
        fill="none"
        stroke={inks.deep}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </G>
    <G transform="translate(45 133) scale(0.92)">
      <Student x={0} y={0} />
    </G>
  </Svg>
);
