/*
 * Holds the colours and the figures from which the scenes are composed. The figures contain no
 * canvas, so they must stand inside an `Svg`. The people, the held book and the stack are drawn
 * around their own origin and moved by `At`, while `Table` takes the scene's coordinates directly.
 * A person's body ends 74 units below the origin, so scenes put the table's edge about there, as
 * with a person at 124 and a table at 200.
 */
import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path } from 'react-native-svg';

/**
 * The scenes share these colours, and `Portrait` uses them for its neutral figure, so a change
 * here shows in all of them.
 */
export const inks = {
  teal: '#3ED2C3',
  deep: '#008291',
  orange: '#FF8956',
  blue: '#1E8AFF',
  white: '#FFFFFF',
  air: '#EDF9F7',
  haze: '#D3F1EC',
  faint: '#BFE9E3',
  sun: '#FFD9A8',
  skin: '#FFD9C2',
  skinShade: '#F6C6A8',
  dark: '#26424A',
  hair: '#2F4A55',
} as const;

/**
 * Measured in the units of the surrounding group, so a scale there applies to the place too: in a
 * group scaled by 1.3, a `y` of 37 moves the figure by 48.1.
 */
interface Place {
  x: number;
  y: number;
}

/**
 * Shifts the children without scaling them. A `HeldBook` at x 140 thus has its hands at 140 - 49 =
 * 91 and 140 + 49 = 189.
 */
const At = ({ x, y, children }: Place & { children: ReactNode }) => (
  <G transform={`translate(${x} ${y})`}>{children}</G>
);

/**
 * Shared by both people, with the origin at the base of the neck. The neck comes first, so that
 * the head, which reaches down to -25 + 20 = -5, overlaps its upper end. Eyes and cheeks are
 * strokes of only 0.1 units, which the round line ends turn into dots as wide as the stroke; with
 * other line ends they would all but vanish. The front hair has to be painted after the face,
 * since it lies over the forehead.
 */
const Face = () => (
  <>
    <Path d="M-7 -12h14v18h-14z" fill={inks.skinShade} />
    <Ellipse cx={0} cy={-25} rx={18} ry={20} fill={inks.skin} />
    <Path d="M-7 -25v.1M7 -25v.1" stroke={inks.dark} strokeWidth={3.8} strokeLinecap="round" />
    <Path
      d="M-5 -16.5c3 3.2 7 3.2 10 0"
      stroke={inks.dark}
      strokeWidth={1.8}
      strokeLinecap="round"
      fill="none"
    />
    <Path
      d="M-11 -19v.1M11 -19v.1"
      stroke={inks.orange}
      strokeWidth={5.6}
      strokeLinecap="round"
      strokeOpacity={0.28}
    />
  </>
);

/** A student from the waist up. `x` and `y` are where the neck meets the shoulders. */
export const Student = (place: Place) => (
  <At {...place}>
    <Path d="M-25 -28c0-20 12-29 25-29s25 9 25 29c0 16 3 24 7 33h-64c4-9 7-17 7-33z" fill={inks.hair} />
    <Path d="M-42 74C-42 26 -24 4 0 4s42 22 42 70z" fill={inks.teal} />
    <Path d="M-9 5c2 7 16 7 18 0z" fill={inks.skinShade} />
    <Face />
    <Path d="M-19 -28c4-2 8-7 10-12 6 6 18 11 28 11 0-14-8-21-19-21s-19 8-19 22z" fill={inks.hair} />
  </At>
);

/** A tutor from the waist up. */
export const Tutor = (place: Place) => (
  <At {...place}>
    <Path d="M-44 74C-44 26 -26 4 0 4s44 22 44 70z" fill={inks.deep} />
    <Path d="M-11 5l11 14 11-14z" fill={inks.white} />
    <Path d="M-8 4l8 9 8-9z" fill={inks.skinShade} />
    <Face />
    <Path
      d="M-20 -26c-3-18 6-28 20-28 15 0 23 10 20 28-2-6-4-9-6-12-9 1-18-1-24-6-3 5-7 9-10 18z"
      fill={inks.dark}
    />
    <G fill="none" stroke={inks.dark} strokeWidth={1.8}>
      <Circle cx={-7.5} cy={-25} r={5.6} />
      <Circle cx={7.5} cy={-25} r={5.6} />
      <Path d="M-2 -25h4" />
    </G>
  </At>
);

/** An open book held at both sides. */
export const HeldBook = (place: Place) => (
  <At {...place}>
    <Path
      d="M0 0c-14-9-32-11-50-11v38c18 0 36 2 50 9 14-7 32-9 50-9v-38c-18 0-36 2-50 11zv36"
      fill={inks.white}
      stroke={inks.deep}
      strokeWidth={3}
      strokeLinejoin="round"
    />
    <Path
      d="M-38 0c9 .4 18 2 26 5M-38 10c9 .4 18 2 26 5M38 0c-9 .4-18 2-26 5M38 10c-9 .4-18 2-26 5"
      stroke={inks.faint}
      strokeWidth={3}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={-49} cy={16} r={8} fill={inks.skin} />
    <Circle cx={49} cy={16} r={8} fill={inks.skin} />
  </At>
);

/** The edge of a table, from one side of the scene to the other. */
export const Table = ({ from, to, y }: { from: number; to: number; y: number }) => (
  <Path d={`M${from} ${y}H${to}`} stroke={inks.deep} strokeWidth={6} strokeLinecap="round" />
);

/** Two books on top of each other. `x` and `y` are the left end of the line on which they lie. */
export const BookStack = ({ x, y }: Place) => (
  <At x={x} y={y}>
    <Path
      d="M3 -13h40a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-40a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3z"
      fill={inks.orange}
    />
    <Path d="M9 -26h32a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-32a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3z" fill={inks.teal} />
  </At>
);
