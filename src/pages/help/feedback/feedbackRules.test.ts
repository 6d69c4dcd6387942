/*
 * Checks that the first problem wins: missing content, then length, then contact. Nine characters
 * are one too few, and the contact needs a phone number, not a mail address.
 */
import { expect, it } from 'vitest';
import { feedbackProblem } from './feedbackRules';

const TEN = '一二三四五六七八九十';

it.each([
  ['', '', 'missingInfo'],
  [TEN, '', 'missingInfo'],
  [TEN.slice(1), 'nobody', 'wordLengthIssue'],
  [TEN, 'mei@tevrin.example', 'contactIssue'],
  [TEN, '1234 5678', 'contactIssue'],
  [TEN, '9123 4567', undefined],
  [TEN, 'WhatsApp 6111-1111', undefined],
  [TEN, '9876.5432', undefined],
])('feedback %j with the contact %j: %s', (feedBack, contact, problem) => {
  expect(feedbackProblem(feedBack, contact)).toBe(problem);
});
