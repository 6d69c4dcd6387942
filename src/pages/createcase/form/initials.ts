/*
 * Derives initials and a repeatable colour from the name alone, so neither has to be stored.
 */
import { Colors } from '@/config/Colors';

const GROUNDS = [
  Colors.carrot,
  Colors.emerald,
  Colors.peterRiver,
  Colors.wisteria,
  Colors.alizarin,
  Colors.turquoise,
  Colors.midnightBlue,
];

/**
 * Two words count at most: 'chan tai man' gives 'CT', an empty name ''.
 */
export const initialsOf = (name: string): string =>
  name
    .toUpperCase()
    .split(' ', 2)
    .map(([first = '']) => first)
    .join('');

/** Gives a name always the same colour. */
export const colorOfName = (name: string) =>
  GROUNDS[name.split('').reduce((sum, unit) => sum + unit.charCodeAt(0), 0) % GROUNDS.length];
