/*
 * Supplies the text that a random tap types into a field.
 */
import type { Dice } from './dice';

const INTRODUCTION = '我有三年補習經驗，熟悉文憑試課程，會按學生程度準備筆記。'.repeat(3);

const ORDINARY = ['陳大文', INTRODUCTION, '2', '200', '61234567'];
const KNOWN = ['tevrin123', 'new@tevrin.example', 'FIRST85', '4242424242424242', '3001', '2001', '數學'];
const ODD = ['', ' ', '\n\n', '👩‍👩‍👧🎓', '長'.repeat(3000), 'w'.repeat(300), '<b>"\'\\%s$&(['];
const ODD_NUMBERS = ['0', '-1', '.', '0.001', '1e9', '1e999', '007', '１２', '9'.repeat(30)];

/**
 * ORDINARY is listed twice among five lists, so each of its five texts comes up 8% of the time.
 */
export const somethingToType = (dice: Dice): string =>
  dice.pick(dice.pick([ORDINARY, ORDINARY, KNOWN, ODD, ODD_NUMBERS]) ?? []) ?? '';
