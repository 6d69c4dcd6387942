/*
 * Draws round pictures about applications, profiles and agreements. Each scene hands its size to
 * `Disc`, which provides the canvas of 260 by 260 units, so the scenes place their shapes in those
 * units at whatever size they appear. Later shapes cover earlier ones: a table comes after the
 * people, to hide the cut edge at their waists, and a seal comes last, to lie on top.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { HeldBook, inks, Student, Table, Tutor } from './people';

/**
 * Width and height alike, since the canvas is square.
 */
interface SceneProps {
  size: number;
}

/**
 * The children inherit the round line ends and corners from the group, which is why the scenes
 * don't repeat them. The circle spans 6 to 254 and so leaves a margin of 6 units on each side.
 * Screen readers skip the picture.
 */
const Disc = ({ size, children }: SceneProps & { children: ReactNode }) => (
  <Svg width={size} height={size} viewBox="0 0 260 260" aria-hidden>
    <Circle cx={130} cy={130} r={124} fill={inks.air} />
    <G strokeLinecap="round" strokeLinejoin="round">
      {children}
    </G>
  </Svg>
);

/**
 * Drawn around its own origin, so `x` and `y` are the centre. Half of the white ring lies outside
 * the circle, which makes the radius 22 + 2 = 24; the ring sets the seal off from what it
 * overlaps.
 */
const Seal = ({ x, y }: { x: number; y: number }) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle r={22} fill={inks.orange} stroke={inks.white} strokeWidth={4} />
    <Path d="M-9 0l7 7 12-14" stroke={inks.white} strokeWidth={5} fill="none" />
  </G>
);

/**
 * The border is centred on the edge of the box, so a card at x 60 with a width of 140 covers 58 to
 * 202.
 */
const Card = (box: { x: number; y: number; width: number; height: number }) => (
  <Rect {...box} rx={14} fill={inks.white} stroke={inks.deep} strokeWidth={4} />
);

/** A tutor whose application flies off. */
export const SentScene = ({ size }: SceneProps) => (
  <Disc size={size}>
    <Tutor x={106} y={140} />
    <Table from={40} to={220} y={216} />
    <Path
      d="M160 170c26-8 34-30 26-58"
      stroke={inks.teal}
      strokeWidth={3}
      strokeDasharray="2 9"
      fill="none"
    />
    <Path d="M150 78l76-38-22 72-20-22z" fill={inks.orange} />
    <Path d="M184 90l42-50-52 46 2 20z" fill={inks.deep} />
  </Disc>
);

/** A profile with every line filled in. */
export const FullProfileScene = ({ size }: SceneProps) => (
  <Disc size={size}>
    <Card x={60} y={36} width={140} height={188} />
    <G transform="translate(130 96) scale(0.62)">
      <Tutor x={0} y={0} />
    </G>
    {[162, 182, 202].map((y) => (
      <G key={y} strokeWidth={5} fill="none">
        <Path d={`M80 ${y}l5 5 9-10`} stroke={inks.teal} />
        <Path d={`M108 ${y}h70`} stroke={inks.faint} />
      </G>
    ))}
    <Seal x={198} y={48} />
  </Disc>
);

/** A bank card that opens a lock. */
export const PrivilegeScene = ({ size }: SceneProps) => (
  <Disc size={size}>
    <G transform="rotate(-10 120 110)">
      <Rect x={40} y={60} width={160} height={102} rx={14} fill={inks.teal} />
      <Rect x={40} y={80} width={160} height={20} fill={inks.deep} />
      <Path d="M58 124h52M58 140h30" stroke={inks.white} strokeWidth={6} />
    </G>
    <Path d="M182 152v-18a20 20 0 0 1 40 0" stroke={inks.deep} strokeWidth={8} fill="none" />
    <Rect x={128} y={148} width={74} height={62} rx={12} fill={inks.orange} />
    <Path d="M165 172v14" stroke={inks.white} strokeWidth={9} />
  </Disc>
);

/** A tutor and a student who have agreed. */
export const AgreedScene = ({ size }: SceneProps) => (
  <Disc size={size}>
    <Tutor x={84} y={134} />
    <Student x={176} y={134} />
    <Table from={34} to={226} y={210} />
    <Seal x={130} y={48} />
  </Disc>
);

/** A student who holds an open book. */
export const ReadingScene = ({ size }: SceneProps) => (
  <Disc size={size}>
    <G transform="translate(130 118) scale(1.3)">
      <Student x={0} y={0} />
      <Table from={-66} to={66} y={76} />
      <HeldBook x={0} y={37} />
    </G>
  </Disc>
);
