/*
 * Pins down the limits at which texts are turned down and the way a saved entry gets its id.
 */
import { expect, test } from 'vitest';
import { entryProblem, savedEntry, textProblem } from './editorRules';

/**
 * Each character counts as one, so `words(29)` lies just under the shortest length and `words(30)`
 * just on it.
 */
const words = (length: number) => '教'.repeat(length);

test.each([
  [words(29), 'UpdateTextView.nolower30'],
  [words(30), undefined],
  ['a@b', 'UpdateTextView.numErr'],
])('the text %s', (text, problem) => expect(textProblem(text)).toBe(problem));

// The fifth case shows that contact details in a field other than the edited one don't block
// saving.
test.each([
  ['intro', { intro: words(29) }, 'EditIntro.nolower30'],
  ['intro', { intro: '', experience: '兩年' }, undefined],
  ['intro', { intro: '' }, undefined],
  ['intro', { intro: `${words(30)}12345` }, 'EditIntro.numErr'],
  ['experience', { intro: '12345', experience: '兩年' }, undefined],
  ['request', { request: words(100) }, undefined],
  ['request', { request: words(101) }, 'EditIntro.nomore100'],
  ['request', { intro: '', experience: '', request: '你好' }, 'EditIntro.fill'],
] as const)('editing %s of %o', (field, entry, problem) => expect(entryProblem(entry, field)).toBe(problem));

test('only a new entry takes the time as its id', () => {
  const ids = [-1, 5, undefined].map((introId) => savedEntry({ introId }, 99).introId);
  expect(ids).toEqual([99, 5, undefined]);
});
