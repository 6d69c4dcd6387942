/*
 * Checks how an application is put together from the case, the tutor's profile, the draft and the
 * materials of last time. The cases cover which source wins, what stops a submission, how much
 * deposit is missing and which details a profile lacks. A recurring concern is a profile that
 * arrives, or changes, after the tutor has begun to write.
 */
import { describe, expect, it } from 'vitest';
import type { TutorRecord } from '@/net/records';
import { depositCover } from '../deposit/deposit';
import {
  type Application,
  type Draft,
  EMPTY_DRAFT,
  editedFields,
  profileTexts,
  replyOf,
  submissionProblem,
  textsOf,
  withoutOutdated,
} from './application';
import { profileGaps } from './profileGaps';

/**
 * Leaving out `tutor` stands for a profile that hasn't arrived. The draft is empty except for the
 * fields a test names.
 */
const applying = (Subject: string[], tutor?: TutorRecord, draft: Partial<Draft> = {}): Application => ({
  record: { Subject, Price: 200 },
  tutor,
  draft: { ...EMPTY_DRAFT, ...draft },
  usualMaterials: {},
});

const words = (count: number) => '字'.repeat(count);

// An instrument case needs an introduction of at least 30 characters. For `math` an empty one
// passes but an undefined one doesn't. Of `math` and `english` one must be chosen, while
// `instrument` with `math` needs no choice.
it.each([
  [['instrument'], '', [], 'fillPersonal'],
  [['instrument'], words(29), [], 'notenoughword'],
  [['instrument', 'math'], words(30), [], undefined],
  [['math'], undefined, [], 'fillPersonal'],
  [['math'], '', [], undefined],
  [['math', 'english'], words(30), [], 'ataleastonesub'],
  [['math', 'english'], words(30), ['english'], undefined],
])('an application for %j with %j and %j has the problem %s', (Subject, intro, Subject_chosen, problem) => {
  expect(submissionProblem({ Subject }, { selfIntro: { intro }, Subject_chosen })).toBe(problem);
});

// In mode 0 the balance is measured against 300, so 250 lacks 50; in mode 1 against 500, so 300
// lacks 200. With a card nothing is missing, even at -20.
it.each([
  [250, false, 0, 50],
  [300, false, 0, 0],
  [300, false, 1, 200],
  [-20, true, 1, 0],
] as const)(
  'with $%i, card %s, in mode %i, $%i are missing',
  (balance, isBindCreditCard, TutorialMode2, missingBalance) => {
    expect(depositCover({ balance, isBindCreditCard }, { TutorialMode2 })).toEqual({
      missingBalance,
      isCovered: missingBalance === 0,
    });
  },
);

describe('texts written before the profile has arrived', () => {
  // The id changes from -1 to 77 here, yet the merged profile below keeps `introId` 1: an edit
  // carries the texts and the default mark, not the id.
  const entry = editedFields({ introId: -1 }, { introId: 77, intro: 'new', isDefault: true });
  const selfIntros = [
    { introId: 1, intro: 'old', experience: 'kept' },
    { introId: 2, intro: 'other', isDefault: true },
  ];

  it('lie over it once it is there', () => {
    // The edit lands on the first entry and leaves its `experience` alone. The second one loses
    // its mark, so that a single default remains.
    expect(profileTexts(applying(['math'], { selfIntros }, { entry }))).toEqual({
      selfIntros: [
        { introId: 1, intro: 'new', experience: 'kept', isDefault: true },
        { introId: 2, intro: 'other', isDefault: false },
      ],
    });
    const Music_Tutor_Info = { instrument: ['piano'], level: ['8'], intro: 'old', experience: 'kept' };
    expect(profileTexts(applying(['instrument'], { Music_Tutor_Info }, { skill: { intro: 'new' } }))).toEqual(
      { Music_Tutor_Info: { ...Music_Tutor_Info, intro: 'new' } },
    );
  });

  it('give way to what the profile has been told since', () => {
    const profileThen = textsOf({ Subject: ['math'] }, { selfIntros });
    const newer = textsOf(
      { Subject: ['math'] },
      { selfIntros: [{ introId: 1, intro: 'newest', experience: 'kept' }] },
    );
    // `profileThen` records the profile's texts as they were when the draft was written. Since
    // `intro` has gone from 'old' to 'newest', the drafted one is dropped; `request` has no newer
    // rival and stays.
    const draft = { ...EMPTY_DRAFT, entry: { intro: 'new', request: 'hello' }, profileThen };
    expect(withoutOutdated(draft, profileThen).entry).toEqual(draft.entry);
    expect(withoutOutdated(draft, newer).entry).toEqual({ request: 'hello' });
  });

  it('are sent, but not written to the profile, while it is missing', () => {
    const application = applying(['math'], undefined, { entry });
    expect(replyOf(application).selfIntro?.intro).toBe('new');
    expect(profileTexts(application)).toEqual({});
    // With a profile but no edits there is nothing to write either.
    expect(profileTexts(applying(['math'], { selfIntros }))).toEqual({});
  });
});

// The tap on `pp` beats the profile's true, `notes` follows the profile, and `exercise`, named
// nowhere, ends up false.
it('keeps a material that was tapped off, whatever the profile says', () => {
  const subject_group = { key: ['math'], math: { Provide_note: true, Provide_pp: true } };
  expect(replyOf(applying(['math'], { subject_group }, { materials: { pp: false } }))).toMatchObject({
    Provide_note: true,
    Provide_pp: false,
    Provide_exes: false,
  });
});

// A false in the profile is an answer too: it beats last time's true for `notes`. Only `pp`, which
// the profile leaves out, takes last time's value.
it('offers a material as last time only where the profile says nothing', () => {
  const subject_group = { key: ['math'], math: { Provide_note: false, Provide_exes: true } };
  const usualMaterials = { notes: true, exercise: false, pp: true };
  expect(replyOf({ ...applying(['math'], { subject_group }), usualMaterials })).toMatchObject({
    Provide_note: false,
    Provide_exes: true,
    Provide_pp: true,
  });
});

describe('a pass', () => {
  // Complete for `ielts` although no subjects are listed, because of the score. For `math` that
  // score doesn't help.
  const tutor = {
    Education_level: 'DSE',
    Secondary_school: 'school',
    Teach_exp: '2',
    Expected_Teach_Subject: [],
    Teach_student_level: ['primary'],
    Expected_teach_area: ['sha_tin'],
    IELTS: '8',
  };
  // An instrument with an empty `level` still counts as a gap. At level 'U' a `Major` alone isn't
  // enough: the institution is lacking, and the score no longer makes up for the subjects.
  it.each([
    [tutor, 'ielts', []],
    [tutor, 'math', ['subjects', 'results']],
    [
      { ...tutor, Music_Tutor_Info: { instrument: ['piano'], level: [] } },
      'instrument',
      ['subjects', 'results'],
    ],
    [{ ...tutor, Education_level: 'U', Major: 'Law' }, 'ielts', ['institution', 'subjects']],
  ])('with profile %# on %s lacks %j', (profile, subject, gaps) => {
    expect(profileGaps(profile, { Subject: [subject] })).toEqual(gaps);
  });
});
