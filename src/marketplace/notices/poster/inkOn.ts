import { processColor } from 'react-native';
import { Colors } from '@/config/Colors';

const INKS = [Colors.gray, Colors.white, Colors.black];
/** The contrast that small text needs to be readable. */
const LEAST_CONTRAST = 4.5;

/** How bright a colour looks, from 0 for black to 1 for white. */
const brightness = (colour: string): number => {
  const value = Number(processColor(colour));
  const [red = 0, green = 0, blue = 0] = [16, 8, 0].map((shift) => (((value >> shift) & 255) / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

const contrast = (one: string, other: string): number => {
  const [darker = 0, lighter = 0] = [brightness(one), brightness(other)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
};

/** The text colour for a background: the first of `INKS` that can be read on it. */
export const inkOn = (ground: string): string =>
  INKS.find((ink) => contrast(ink, ground) >= LEAST_CONTRAST) ?? Colors.black;
