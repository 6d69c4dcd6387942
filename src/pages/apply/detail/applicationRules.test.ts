/*
 * Pins down which action a tutor gets for the type an application was opened with and the type and
 * status the case has now, and which certificates count as exams.
 */
import { expect, test } from 'vitest';
import { actionOf, hasExamCertificate } from './applicationRules';

// The case's own type is fixed at 99, so an opening type of 0 is kept and yields 'answer'. Status
// 202 closes the case and removes that action.
test.each([
  [{ Type: 0 }, 0, 'answer'],
  [{ Type: 0 }, 202, undefined],
  [{ Type: 99, isLocked: true }, 0, 'answer'],
  [{ Type: 99 }, 0, undefined],
  [{}, 0, undefined],
  [{ Type: 2 }, 0, 'replied'],
  [{ Type: 1 }, 0, 'choose'],
  [{ Type: 1, Detail: { confirmedNum: 1 } }, 0, 'chose'],
  [{ Type: 1, Detail: { confirmedNum: 1, chargedNum: 1 } }, 99, 'finish'],
])('%o in a case of status %d', (opening, Status, action) =>
  expect(actionOf(opening, { Status, Type: 99 })).toBe(action),
);

// The own type 102 is above 99, which turns 'answer' into 'lapsed'.
test('an invitation that the student has withdrawn meanwhile', () =>
  expect(actionOf({ Type: 99, isLocked: true }, { Status: 0, Type: 102 })).toBe('lapsed'));

// The opening type is 0 throughout, so the case's own type decides.
test.each([
  [{ Type: 0 }, 'answer'],
  [{ Type: 1 }, 'choose'],
  [{ Type: 2 }, 'replied'],
  [{ Type: 99, isUnlocked: true }, undefined],
  [{ Type: 104 }, undefined],
  [{ Type: 201 }, undefined],
])('a link to an application that stands at %o', (own, action) =>
  expect(actionOf({ Type: 0 }, { Status: 0, ...own })).toBe(action),
);

test.each([{ Type: 0, isLocked: true }, { Type: 99, isLocked: true }, { Type: 1 }])(
  'an old notification that says %o of a chatroom that is open by now',
  (told) => expect(actionOf(told, { Status: 0, Type: 99, isUnlocked: true })).toBeUndefined(),
);

// IGCSE isn't among the counted exams, and HKDSE without a photo doesn't count either.
test.each([
  [{ IB: { photo: 'a.jpg' } }, true],
  [{ IGCSE: { photo: 'a.jpg' }, HKDSE: { status: 1 } }, false],
])('the certificates %o', (CertDetail, counts) => expect(hasExamCertificate([{ CertDetail }])).toBe(counts));
