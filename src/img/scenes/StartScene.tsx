import Svg, { Circle, G, Path } from 'react-native-svg';
import { HeldBook, inks, Student, Table, Tutor } from './people';

/** A student and a tutor over one book, with the hills and towers of Hong Kong behind them. */
export const StartScene = ({ height }: { height: number }) => (
  <Svg width={(height * 280) / 258} height={height} viewBox="0 50 280 258">
    <Path d="M20 302V170a120 118 0 0 1 240 0v132z" fill={inks.air} />
    <Path
      d="M20 222c30-34 52-50 74-34 18-34 40-52 66-22 20-14 40-2 56 22 16-4 30 6 44 24v90H20z"
      fill={inks.haze}
    />
    <Path
      d="M38 180h16v122H38zM60 154h18v148H60zM206 162h18v140h-18zM230 188h15v114h-15z"
      fill={inks.faint}
    />
    <Circle cx={206} cy={104} r={14} fill={inks.sun} />
    <G transform="translate(0 4)">
      <Path
        d="M118 86h44a14 14 0 0 1 14 14v20a14 14 0 0 1-14 14h-14l-8 10-8-10h-14a14 14 0 0 1-14-14v-20a14 14 0 0 1 14-14z"
        fill={inks.white}
      />
      <Path
        d="M140 124s-14-8-14-17.5a7.6 7.6 0 0 1 14-4 7.6 7.6 0 0 1 14 4c0 9.5-14 17.5-14 17.5z"
        fill={inks.orange}
      />
    </G>
    <Student x={88} y={228} />
    <Tutor x={192} y={228} />
    <Table from={4} to={276} y={302} />
    <HeldBook x={140} y={262} />
  </Svg>
);
