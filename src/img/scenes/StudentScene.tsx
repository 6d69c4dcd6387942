import Svg, { Circle, G, Path } from 'react-native-svg';
import { BookStack, HeldBook, inks, Student, Table } from './people';

/** A student who reads at a desk. */
export const StudentScene = ({ height }: { height: number }) => (
  <Svg width={(height * 360) / 190} height={height} viewBox="0 14 360 190">
    <Path d="M36 200C10 150 40 66 110 40c60-22 130-30 184 12 46 36 56 104 30 148z" fill={inks.air} />
    <G strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M84 196V150l18-34" stroke={inks.deep} strokeWidth={3} />
      <Path d="M72 194h24" stroke={inks.deep} strokeWidth={6} />
    </G>
    <Path d="M90 112l30 12c2-16-6-26-18-28z" fill={inks.orange} />
    <Student x={186} y={124} />
    <Table from={30} to={330} y={200} />
    <HeldBook x={186} y={161} />
    <BookStack x={262} y={197} />
    <G fill={inks.white}>
      <Circle cx={118} cy={74} r={16} />
      <Circle cx={262} cy={70} r={19} />
      <Circle cx={298} cy={116} r={15} />
    </G>
    <G strokeWidth={2.8} strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M110 68h16M118 64v4M124 68c-2 7-7 11-13 13M112 68c2 7 7 11 13 13" stroke={inks.blue} />
      <Path d="M270 62h-15l8 8-8 8h15" stroke={inks.orange} />
      <Path d="M292 122l6-14 6 14M294 118h8" stroke={inks.teal} />
    </G>
  </Svg>
);
