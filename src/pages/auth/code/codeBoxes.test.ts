/*
 * Checks how typing, pasting and erasing change the boxes of a code and where the focus goes next.
 * Each case writes the row as a short string in which an underscore stands for an empty box.
 */
import { describe, expect, it } from 'vitest';
import { eraseBefore, typeIntoBox } from './codeBoxes';

/**
 * '12__' becomes ['1', '2', '', ''].
 */
const boxes = (text: string) => [...text].map((character) => (character === '_' ? '' : character));

describe('typeIntoBox', () => {
  // For '56' typed into box 1 of '_5__', box 1 keeps its 5, box 2 takes the 6, and the focus goes
  // to 1 + 2 = 3.
  it.each([
    ['a code pasted into the first box fills all', '____', 0, '1234', '1234', 3],
    ['a code pasted after the last digit replaces the old one', '1234', 3, '45678', '5678', 3],
    ['a code pasted before a digit replaces the old one', '5678', 1, '43216', '4321', 3],
    ['pasted digits fill the rest', '12__', 2, '34', '1234', 3],
    ['a full box passes the new digit on', '_5__', 1, '56', '_56_', 3],
    ['a digit never replaces another', '12__', 0, '9', '12__', 1],
    ['an emptied box keeps the focus', '12__', 1, '', '1___', undefined],
  ])('%s', (_, before, index, text, after, focus) => {
    expect(typeIntoBox(boxes(before), index, text)).toEqual({ boxes: boxes(after), focus });
  });
});

describe('eraseBefore', () => {
  it.each([
    ['empties the box before an empty one', '12__', 2, { boxes: boxes('1___'), focus: 1 }],
    ['leaves a full box to its own field', '12__', 1, undefined],
    ['does nothing in the first box', '____', 0, undefined],
  ])('%s', (_, before, index, change) => {
    expect(eraseBefore(boxes(before), index)).toEqual(change);
  });
});
