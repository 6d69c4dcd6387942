/*
 * Draws card logos as vectors in a box of 48 by 30 units. `CardBrand` first checks the name
 * against `CARD_BRANDS`, with exact spelling and case, and then takes the picture from `drawings`.
 * A new brand therefore needs an entry in both. The height keeps the box's proportions: a width of
 * 42 gives 26.25.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { NamedPicture } from './NamedPicture';

/** The accepted card brands, as the server names them. */
export const CARD_BRANDS = ['Visa', 'MasterCard', 'American Express'];

/**
 * Spread first in a path, so that a later prop can override it, as the 1.6 of American Express
 * does.
 */
const PEN = { fill: 'none', strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * The inset of half a unit keeps the whole border in view: 0.5 + 47 + 0.5 = 48.
 */
const Face = ({ color }: { color: string }) => (
  <Rect x={0.5} y={0.5} width={47} height={29} rx={4} fill={color} stroke="#E6E6E6" />
);

/**
 * The keys are plain strings, so the compiler doesn't report a brand without a drawing.
 */
const drawings: Record<string, ReactNode> = {
  Visa: (
    <>
      <Face color="#FFFFFF" />
      <Path
        {...PEN}
        stroke="#1A2F80"
        d="M8 10l3 10 5-10M20 10l-1.5 10M30 11c-5-3-8 2-3.5 4s1 7-4 4M32 20l5-10 3 10M34 17h5"
      />
    </>
  ),
  MasterCard: (
    <>
      <Face color="#FFFFFF" />
      <Circle cx={19} cy={15} r={8.5} fill="#E5352B" />
      <Circle cx={29} cy={15} r={8.5} fill="#F7A01E" fillOpacity={0.85} />
    </>
  ),
  'American Express': (
    <>
      <Face color="#2C7BC8" />
      <Path
        {...PEN}
        stroke="#FFFFFF"
        strokeWidth={1.6}
        d="M6 19l3.5-8 3.5 8M7.5 16.5h4M16 19v-8l3.5 6 3.5-6v8M32 11h-5.5v8H32M26.5 15H31M35 11l7 8M42 11l-7 8"
      />
    </>
  ),
};

/** The logo of a card's brand; nothing for another brand. */
export const CardBrand = ({ brand, width = 42 }: { brand: string; width?: number }) =>
  CARD_BRANDS.includes(brand) ? (
    <NamedPicture aria-label={brand}>
      <Svg width={width} height={(width * 30) / 48} viewBox="0 0 48 30">
        {drawings[brand]}
      </Svg>
    </NamedPicture>
  ) : null;
