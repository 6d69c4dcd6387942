import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { BookStack, inks, Table, Tutor } from './people';

/** A tutor who explains something at a board. */
export const TutorScene = ({ height }: { height: number }) => (
  <Svg width={(height * 360) / 190} height={height} viewBox="0 14 360 190">
    <Path d="M36 200C10 150 40 66 110 40c60-22 130-30 184 12 46 36 56 104 30 148z" fill={inks.air} />
    <Rect x={66} y={58} width={134} height={92} rx={8} fill={inks.white} stroke={inks.deep} strokeWidth={3} />
    <G strokeWidth={3.4} strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M84 80v50h62M160 84h24M160 96h16" stroke={inks.faint} />
      <Path d="M88 126c14-2 20-36 34-38 8-1 12 6 20 4" stroke={inks.orange} />
    </G>
    <Tutor x={226} y={126} />
    <Path
      d="M190 174C172 170 164 152 158 136"
      stroke={inks.deep}
      strokeWidth={17}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={155} cy={127} r={8.5} fill={inks.skin} />
    <Path d="M153 124L138 100" stroke={inks.dark} strokeWidth={3} strokeLinecap="round" />
    <Table from={30} to={330} y={200} />
    <BookStack x={60} y={197} />
    <Rect x={286} y={172} width={20} height={25} rx={4} fill={inks.orange} />
    <Path d="M306 178c10 0 10 13 0 13" stroke={inks.orange} strokeWidth={3.5} fill="none" />
    <Circle cx={284} cy={82} r={17} fill={inks.white} />
    <Path
      d="M277 82.5l5 5 9-10"
      stroke={inks.teal}
      strokeWidth={3.2}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </Svg>
);
