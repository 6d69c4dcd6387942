/*
 * Pins which nicknames checkingTutorName refuses and which similar ones it lets through.
 */
import { describe, expect, it } from 'vitest';
import { checkingTutorName } from './nickname';

describe('checkingTutorName', () => {
  it.each([
    'DSE tutor',
    '數學科',
    '20分',
    'Miss *',
    '9876 5432',
    '912-3456',
    'abc12345',
    'Tutor@home',
    'one two three four',
    '三四五六',
    'Miss 1️⃣2️⃣3️⃣',
  ])('refuses %s', (name) => {
    expect(checkingTutorName(name)).toBe(false);
  });

  // 'dse tutor' passes because the refused words are compared with their case, and only 'DSE' is
  // listed.
  it.each(['', 'dse tutor', 'Miss Wong 2023', '987 6543', '一二三', 'onetwothreefour', 'One Two Three Four'])(
    'accepts %j',
    (name) => {
      expect(checkingTutorName(name)).toBe(true);
    },
  );
});
