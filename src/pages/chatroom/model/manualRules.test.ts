import { expect, it } from 'vitest';
import type { MatchCaseRecord } from '@/net/records';
import { manualRules } from './manualRules';
import { sampleRecord } from './samples';

const NOW = 1_800_000_000_000;
const manual = (fields: Partial<MatchCaseRecord>) => sampleRecord({ CaseType: 8, ...fields });

it.each<[Partial<MatchCaseRecord>, boolean, string | undefined]>([
  [{ Status: 0 }, false, undefined],
  [{ Status: 3 }, false, undefined],
  [{ Status: 3, PaymentDeadline: NOW }, false, 'payment'],
  [{ Status: 99, LessonDateTime: [{ Time: NOW + 1 }] }, true, 'firstLesson'],
  [{ Status: 99, LessonDateTime: [{ Time: NOW - 1 }] }, true, 'fee'],
  [{ Status: 102 }, true, 'closed'],
])('the row of %o, for a tutor: %s, is %s', (fields, isTutor, kind) => {
  expect(manualRules.statusRowOf(manual(fields), [], isTutor, NOW)?.kind).toBe(kind);
});

it.each([
  [false, true, 'casedetail cancelCase reportTutor help', true],
  [true, true, 'casedetail help', false],
  [true, false, 'casedetail cancelCase help', true],
])(
  'a tutor: %s, locked: %s, has the menu %s and may confirm: %s',
  (isTutor, isTutorSideLocked, menu, isAble) => {
    const record = manual({ isTutorSideLocked });
    expect(manualRules.getMoreOption(record, isTutor, NOW).map(({ id }) => id)).toEqual(menu.split(' '));
    expect(manualRules.isAbleToConfirmCase(record, [], isTutor)).toBe(isAble);
  },
);
