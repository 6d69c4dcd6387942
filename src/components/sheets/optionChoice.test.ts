/*
 * Checks the pure functions behind an option list: toggling an id, comparing two choices and
 * finding the row to open at.
 */
import { describe, expect, it } from 'vitest';
import { chosenIds, differ, firstShownRow, toggleOption } from './optionChoice';

describe('an option list', () => {
  it('keeps the order in which options were chosen, or the last one alone', () => {
    const owned = ['b'];
    const chosen = ['a', 'c', 'b'].reduce<readonly (string | number)[]>(
      (ids, id) => toggleOption(ids, id, true),
      owned,
    );
    // From ['b'], 'a' and 'c' are appended, then the second 'b' removes the first, which leaves
    // ['a', 'c'].
    expect(chosen).toEqual(['a', 'c']);
    // The starting array must stay as it was, since a caller may still hold it.
    expect(owned).toEqual(['b']);
    expect(toggleOption(['a'], 'b', false)).toEqual(['b']);
    expect(toggleOption(['a'], 'a', false)).toEqual([]);
  });

  it('drops the option for a text while the text is empty', () => {
    expect(chosenIds({ ids: ['a', 'other'], text: '' }, 'other')).toEqual(['a']);
    expect(chosenIds({ ids: ['a', 'other'], text: '搬家' }, 'other')).toEqual(['a', 'other']);
  });

  it.each([
    ['the same ids in another order', ['a', 'b'], '', ['b', 'a'], '', false],
    ['one id in place of another', ['a', 'b'], '', ['a', 'c'], '', true],
    ['one id more', ['a'], '', ['a', 'b'], '', true],
    ['another text', ['other'], '搬家', ['other'], '太遠', true],
    ['a text that is not chosen', ['a'], '搬家', ['a'], '', false],
    ['the option for a text, left empty', ['a', 'other'], '', ['a'], '', false],
  ])('tells whether a choice has changed: %s', (_, ids, text, oldIds, oldText, expected) => {
    expect(differ({ ids, text }, { ids: oldIds, text: oldText }, 'other')).toBe(expected);
  });

  it.each([
    ['two rows above the choice', 10, 15, 8],
    ['at its top without a choice', -1, 15, 0],
    ['full when the last row is chosen', 14, 15, 8.5],
    ['at its top when all rows have room', 4, 5, 0],
  ])('opens %s', (_, chosenRow, rowCount, firstRow) => {
    // With 6.5 rows in view, row 10 of 15 gives min(8, 8.5) = 8 and row 14 gives min(12, 8.5) =
    // 8.5. Five rows give a negative number, which is raised to 0.
    expect(firstShownRow(chosenRow, rowCount, 6.5)).toBe(firstRow);
  });
});
