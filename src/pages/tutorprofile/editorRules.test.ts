/*
 * Checks the pure rules behind the editor's tabs: what an edit keeps, what counts as missing, what
 * is locked and which fields are sent. The cases call the rule functions directly on small
 * records, without rendering a page. Several chain an edit into the function that finds the
 * changes, because losing data between those two steps is what they guard against.
 */
import { expect, it } from 'vitest';
import { readWeek } from '@/marketplace/schedule/availability';
import { changeResult } from '@/marketplace/tutor/examRecord';
import type { TutorRecord } from '@/net/records';
import { changedFields } from './changedFields';
import {
  certifiedIn,
  examsOf,
  missingEducation,
  resultsOf,
  withExamSubjects,
  withInstruments,
} from './education/educationRules';
import { getChangedAccountInfo, mayBeNickname } from './personal/personalRules';
import { salaryChanges, withLevels } from './salary/salaryRules';
import { introductionsOf, missingTuition, tuitionChanges } from './tuition/tuitionRules';

/**
 * Shared by several exams below; `as const` keeps the literal types that the record's fields
 * expect.
 */
const result = { Score: '5', Language: 'English', Show: true } as const;
/**
 * Math holds two exams and a teaching note, physics only a teaching flag and no result, so a test
 * can tell results from the other data beside them.
 */
const tutor: TutorRecord = {
  subject_group: {
    key: ['math'],
    isNoExamResult: false,
    math: { HKDSE: result, HKCEE: { ...result, Score: 'A' }, Provide_note: true },
    physics: { Provide_pp: true },
  },
};

// Adds a subject, changes a grade, then removes all HKDSE subjects. `english_overall` is stored
// under parts such as `english_reading`, which start with an empty score.
it('keeps teaching material and other exams through every edit of the results', () => {
  const added = withExamSubjects(tutor, 'HKDSE', ['math', 'english_overall']);
  const graded = changeResult(resultsOf(added), { exam: 'HKDSE', subject: 'math' }, { Score: '5*' });
  expect(graded).toMatchObject({
    isNoExamResult: false,
    math: { HKDSE: { Score: '5*' }, HKCEE: { Score: 'A' }, Provide_note: true },
    physics: { Provide_pp: true },
    english_reading: { HKDSE: { Score: '' } },
  });
  // An empty choice removes HKDSE only. Math stays in `key` because its HKCEE result remains,
  // while `english_reading` had nothing else and goes entirely.
  const removed = resultsOf(withExamSubjects({ subject_group: graded }, 'HKDSE', []));
  expect(removed.key).toEqual(['math']);
  expect(removed.math).toEqual({ HKCEE: { ...result, Score: 'A' }, Provide_note: true });
  expect(removed.english_reading).toBeUndefined();
});

// Status 1 locks a field only if it has a value: `High_School` and `IB` have none in this record.
// HKCEE has a result but status 2, so it stays open too.
it('locks what verified certificates prove, and nothing that is still empty', () => {
  const CertDetail = {
    University: { status: 1 },
    High_School: { status: 1 },
    HKDSE: { status: 1 },
    HKCEE: { status: 2 },
    IB: { status: 1 },
  };
  expect(certifiedIn({ ...tutor, CertDetail, University: 'HKU' })).toEqual(['University', 'HKDSE']);
  // Without `CertDetail` nothing is locked, however much is filled in.
  expect(certifiedIn({ ...tutor, University: 'HKU', Secondary_school: '某中學' })).toEqual([]);
});

// The level must be in the record from the start, not just on screen, or it would be lost if the
// tutor never touched it.
it('stores the level that a new IB subject shows', () =>
  expect(withExamSubjects({}, 'IB', ['math']).subject_group?.math).toMatchObject({ IB: { Level: 'HL' } }));

it('lists the exams held, and names what an empty record lacks', () => {
  // IELTS is held as a score on the record itself, outside `subject_group`, yet joins the same
  // list.
  expect(examsOf({ ...tutor, IELTS: '7' })).toEqual(['HKCEE', 'HKDSE', 'IELTS']);
  expect(missingEducation({}, [])).toEqual([
    '教育程度',
    '現時年級',
    '就讀院校',
    '主修科目',
    '就讀中學',
    '公開考試成績',
  ]);
  // This language tutor needs no university, major or exam results: education level, school and a
  // chosen language are enough.
  expect(
    missingEducation(
      { Education_level: 'DSE', Secondary_school: '某中學', Language_Tutor_Info: { language: ['korean'] } },
      [],
    ),
  ).toEqual([]);
});

// Instruments and levels are parallel arrays matched by index. Violin moves from place 1 to 0 and
// takes `LRSM` along, flute starts with an empty level, and piano's `eight` is dropped.
it('moves a grade with its instrument', () =>
  expect(
    withInstruments({ instrument: ['piano', 'violin'], level: ['eight', 'LRSM'], intro: '簡介' }, [
      'violin',
      'flute',
    ]),
  ).toEqual({ instrument: ['violin', 'flute'], level: ['LRSM', ''], intro: '簡介' }));

// Each row gives the new text, the text held before it and the verdict. The third row shows that
// deleting a character is allowed even when the remaining text contains a word that the first row
// refuses.
it.each([
  ['Miss Dse', 'Miss Ds', false],
  ['Miss Wong 2023', 'Miss Wong 202', true],
  ['dse Wong', 'dse Wong ', true],
  ['91234567', 'dse Wong', false],
])('lets "%s" follow "%s" as a nickname: %s', (name, held, isLet) =>
  expect(mayBeNickname(name, held)).toBe(isLet),
);

// The address lacks a domain and the nickname is empty, so only the phone number is left to send.
it('sends neither an emptied field nor a broken address', () =>
  expect(
    getChangedAccountInfo(
      { Email: 'amy@', Nickname: '', WhatsappPhoneno: '852' },
      { Email: 'amy@tevrin.example', Nickname: 'Amy' },
    ),
  ).toEqual({ WhatsappPhoneno: '852' }));

// `yot` is written to `Teach_exp`, and the second introduction must come through untouched. The
// emptied week is absent from the changes but is reported among the missing items.
it('rewrites the first introduction alone, and never sends an emptied week', () => {
  const loaded: TutorRecord = {
    selfIntros: [
      { introId: 1, intro: '一' },
      { introId: 2, intro: '二' },
    ],
    AvailableTimeSlot: [{ 1: [[1000, 1300]] }],
  };
  const edited = {
    ...loaded,
    ...introductionsOf(loaded)[0]?.write({ yot: '2yr', intro: '新', experience: '' }),
    AvailableTimeSlot: readWeek(),
  };
  expect(tuitionChanges(edited, loaded)).toEqual({
    Teach_exp: '2yr',
    selfIntros: [
      { introId: 1, intro: '新', experience: '' },
      { introId: 2, intro: '二' },
    ],
  });
  expect(missingTuition({ ...edited, Music_Tutor_Info: { instrument: ['piano'] } })).toEqual([
    '教授科目',
    '補習地區',
    '可補習時間',
    '導師簡介',
  ]);
});

// Primary stays, `k` goes and `f1-f3` is new. P1 keeps its 300, P2 had no price and receives 150,
// and K's entry disappears. The `ielts` price belongs to no level, so choosing levels must not
// remove it.
it('keeps the prices of levels that stay, and of IELTS, when levels are chosen', () => {
  const loaded = {
    Teach_student_level: ['primary', 'k'],
    PriceSetting: { P1: { individual: 300 }, K: { individual: 200 }, ielts: { individual: 400 } },
  };
  const { PriceSetting } = salaryChanges(withLevels(loaded, ['primary', 'f1-f3']), loaded);
  expect(PriceSetting).toMatchObject({
    P1: { individual: 300 },
    P2: { individual: 150 },
    F1: {},
    ielts: { individual: 400 },
  });
  expect(PriceSetting?.K).toBeUndefined();
});

// The first call compares a record with itself and still returns prices for K, since none were
// stored. Once they are stored, the same comparison finds nothing to send.
it('saves suggested prices once, and no price that was only looked at', () => {
  const loaded = { Teach_student_level: ['k'] };
  const { PriceSetting } = salaryChanges(loaded, loaded);
  expect(Object.keys(PriceSetting ?? {})).toEqual(['K']);
  const stored = { ...loaded, PriceSetting };
  expect(salaryChanges(stored, stored)).toEqual({});
});

// `University_Other` is skipped because the university is no longer `Other`, and `Major` because
// it is empty. The area arrays are distinct objects with equal content, so they count as
// unchanged. `Sex` differs but isn't among the names asked for.
it('sends what changed, but nothing emptied and no name beside a listed university', () => {
  const loaded = { University: 'Other', Major: '數學', Expected_teach_area: ['a'] };
  const working = {
    University: 'HKU',
    University_Other: 'UCL',
    Major: '',
    Expected_teach_area: ['a'],
    Sex: 'F',
  };
  const names = ['University', 'University_Other', 'Major', 'Expected_teach_area'] as const;
  expect(changedFields(working, loaded, names)).toEqual({ University: 'HKU' });
});
