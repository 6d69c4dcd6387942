/*
 * Draws a phone with two messages and a dot on a square canvas of 260 units, scaled to `size`. The
 * messages are painted after the phone and are wider than it, 176 against 116 units, so they stick
 * out on both sides. The dot comes last and sits on the upper right corner of the first message.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { inks } from './people';

/**
 * `x` and `y` are the upper left corner, and the shapes inside are placed relative to it. The
 * coloured circle is centred at half the height, 23 of 46.
 */
const Message = ({ x, y, color }: { x: number; y: number; color: string }) => (
  <G transform={`translate(${x} ${y})`}>
    <Rect width={176} height={46} rx={14} fill={inks.white} stroke={inks.faint} strokeWidth={2} />
    <Circle cx={25} cy={23} r={12} fill={color} />
    <Path d="M48 17h62" stroke={inks.deep} strokeWidth={5} strokeLinecap="round" />
    <Path d="M48 30h108" stroke={inks.faint} strokeWidth={5} strokeLinecap="round" />
  </G>
);

/** A phone on which messages arrive. */
export const NotificationScene = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 260 260">
    <Circle cx={130} cy={130} r={124} fill={inks.air} />
    <Rect
      x={72}
      y={24}
      width={116}
      height={212}
      rx={20}
      fill={inks.haze}
      stroke={inks.deep}
      strokeWidth={5}
    />
    <Path d="M116 38h28M112 222h36" stroke={inks.deep} strokeWidth={4} strokeLinecap="round" />
    <Message x={24} y={72} color={inks.teal} />
    <Message x={60} y={132} color={inks.orange} />
    <Circle cx={198} cy={74} r={10} fill={inks.orange} stroke={inks.white} strokeWidth={3} />
  </Svg>
);
