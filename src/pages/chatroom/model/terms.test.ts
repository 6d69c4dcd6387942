/*
 * Checks what becomes of terms that the user has entered but not yet saved when the other side
 * acts, whether saving them would overwrite a change the user hasn't seen, and which newly read
 * records count as a new step. The first part runs real transitions on a sample match; the others
 * compare plain terms and records.
 */
import { describe, expect, it } from 'vitest';
import type { MatchCaseRecord } from '@/net/records';
import { type MatchEvent, matchTransition } from './matchTransitions';
import { sampleMatch, sampleRecord } from './samples';
import { draftAfter, showsNewStep, type Terms, wouldUndo } from './terms';

const lessons = (...times: number[]) => times.map((Time) => ({ Time }));

const saved = {
  Price: 250,
  HourPerLesson: 1,
  NumOfClass: 4,
  FirstLessonTime: 1,
  LessonDateTime: lessons(1, 2),
};
/**
 * Each value differs from the one in `saved`, so a mixed result shows which side a field came
 * from.
 */
const entered = {
  Price: 300,
  HourPerLesson: 2,
  NumOfClass: 10,
  FirstLessonTime: 5,
  LessonDateTime: lessons(5, 6),
};

const proposal = (byTutor: boolean, terms: Terms = {}): MatchEvent => ({
  kind: 'proposed',
  byTutor,
  terms: { ...saved, ...terms },
});
const changed = (fields: Partial<MatchCaseRecord>): MatchEvent => ({ kind: 'changed', fields });

describe('what the user has entered', () => {
  // Starts with a pending proposal by the tutor. `draftAfter()` gets only the match before and
  // after all events, so a proposal that came and went has to be noticed from these two.
  const draftThrough = (...events: MatchEvent[]) => {
    const before = matchTransition(sampleMatch({ CaseType: 1, ...saved }), proposal(true), false);
    return draftAfter(
      entered,
      before,
      events.reduce((match, event) => matchTransition(match, event, false), before),
    );
  };

  // A change replaces just its own field in the draft. In the row with lessons 1 and 3 the first
  // lesson is the same as before, so comparing first lessons alone would miss the move.
  it.each<[string, Terms | undefined, ...MatchEvent[]]>([
    ['stays whole after a refusal', entered, { kind: 'takenBack', byTutor: false }],
    ['stays whole after a withdrawal', entered, { kind: 'takenBack', byTutor: true }],
    ['gives way to a proposal with another fee', undefined, proposal(true, { Price: 280 })],
    [
      'gives way to a proposal that was taken back again',
      undefined,
      proposal(false),
      { kind: 'takenBack', byTutor: false },
    ],
    ['takes over a new fee alone', { ...entered, Price: 205 }, changed({ Price: 205 })],
    ['takes over a new length alone', { ...entered, HourPerLesson: 3 }, changed({ HourPerLesson: 3 })],
    [
      'takes over lessons of which only a later one has moved',
      { ...entered, LessonDateTime: lessons(1, 3) },
      changed({ LessonDateTime: lessons(1, 3) }),
    ],
    ['takes over the number of lessons', { ...entered, NumOfClass: 16 }, changed({ NumOfClass: 16 })],
    ['ends with an agreement', undefined, { kind: 'agreed' }],
    ['ends with a closing', undefined, { kind: 'cancelledByTutor' }],
    [
      'ends with a renewal',
      undefined,
      { kind: 'agreed' },
      { kind: 'matched' },
      { kind: 'renewed', NumOfClass: 4 },
    ],
  ])('%s', (_, left, ...events) => {
    expect(draftThrough(...events)).toEqual(left);
  });
});

// No change is undone if the current terms equal the ones the form started from, an earlier try at
// 280, or what is being saved now. A field that the form lacks counts as well.
it.each([
  ['nothing has changed', saved, false],
  ['the fee has changed', { ...saved, Price: 205 }, true],
  ['a term has changed that the form lacks', { ...saved, NumberLeson: 2 }, true],
  ['the server has what is saved, though its reply was lost', { ...saved, ...entered }, false],
  ['the server has an earlier try, whose reply was lost', { ...saved, Price: 280 }, false],
])('saving undoes the other side’s change: %s', (_, current, isUndone) => {
  expect(wouldUndo(entered, [saved, { ...saved, Price: 280 }], current)).toBe(isUndone);
});

// New terms are a new step only while a proposal is pending: the fee of 205 counts at status 2,
// but not at 0. An extension is no new step.
it.each([
  ['changed terms', { Status: 0 }, { Price: 205 }, false],
  ['a proposal', { Status: 0 }, { Status: 1 }, true],
  ['another proposal of the same side', { Status: 2 }, { Price: 205 }, true],
  ['a pending proposal that is known', { Status: 2 }, { ExtendDay: 3 }, false],
])('a record shows a new step: %s', (_, held, read, isNew) => {
  const record = sampleRecord({ ...saved, ...held });
  expect(showsNewStep(record, { ...record, ...read })).toBe(isNew);
});
