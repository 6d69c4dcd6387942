/*
 * Checks the case wizard's rules as plain function calls, with no page drawn. A run holds a step
 * and its answers; goNextPage and goPreviousPage return a run whose step and answers are then
 * compared. The draft tests check what is sent, and answersOf turns a stored case back into
 * answers. The edits at the end feed taps into continueEdit, each one on top of the answers and
 * step left by those before it.
 */
import { describe, expect, it } from 'vitest';
import type { EditableRow, NewCaseParams } from '@/managers/routeParams/createcase';
import type { CaseDraft } from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';
import { type Answers, answersOf, draftOf, requirementOf, startingAnswers } from './answers';
import { continueEdit, startEdit } from './edit';
import { goNextPage, goPreviousPage, type Run, type Step, withProfileLevel } from './steps';

/**
 * The given answers overlay those that startingAnswers makes from the opener's params, so a test
 * can begin at a late question without playing the earlier ones.
 */
const runAt = (step: Step, answers: Partial<Answers> = {}, params: NewCaseParams = {}): Run => ({
  step,
  dropped: [],
  answers: { ...startingAnswers(params, ''), ...answers },
});

describe('the steps', () => {
  // A given answer can spare a question, but only if it suits the others: with examType IB, level
  // F3 still leads to the level question, while I9 passes it. Math at F3 leads to the language;
  // english_overall at F3 goes on to the mode.
  it.each<[Step, Partial<Answers>, Step]>([
    ['subjects', { subjects: ['math'], level: 'F3' }, 'language'],
    ['subjects', { subjects: ['english_overall'], level: 'F3' }, 'mode'],
    ['subjects', { subjects: ['ielts'] }, 'level'],
    ['subjects', { subjects: ['math'], examType: 'IB', level: 'F3' }, 'level'],
    ['subjects', { subjects: ['math'], examType: 'IB', level: 'I9' }, 'mode'],
    ['subjects', { subjects: ['instrument'], level: 'F3' }, 'level'],
    ['language', { subjects: ['math'], level: 'U' }, 'subjectDetail'],
    ['level', { level: 'ADULT' }, 'subjectDetail'],
    ['place', { tutorialModeOne: 3 }, 'lessons'],
    ['place', { tutorialModeOne: 0, address: ['central'] }, 'street'],
    ['region', { tutorialModeOne: 2, address: ['central'] }, 'lessons'],
    ['area', { tutorialModeOne: 0, address: ['central'] }, 'street'],
    ['timeMode', { timeMode: 1 }, 'dates'],
    ['weeklyTimes', {}, 'requests'],
  ])('lead from %s with %j to %s', (from, answers, to) => {
    expect(goNextPage(runAt(from, answers)).step).toBe(to);
  });

  // Going back clears the answer of the question it lands on, such as the address at the area
  // step. An address from the opener isn't asked for again, so the last row lands on the place and
  // keeps ['all'].
  it.each<[Partial<Answers>, NewCaseParams, Step, Partial<Answers>]>([
    [{ tutorialModeOne: 3 }, {}, 'place', { tutorialModeOne: undefined }],
    [{ tutorialModeOne: 2, address: ['central'] }, {}, 'area', { address: [] }],
    [{ tutorialModeOne: 0, addressDetail: '街' }, {}, 'street', { addressDetail: '' }],
    [{ tutorialModeOne: 0 }, { address: ['all'] }, 'place', { address: ['all'] }],
  ])('lead back from the lessons with %j, opened with %j, to %s', (answers, params, step, left) => {
    expect(goPreviousPage(runAt('lessons', answers, params), params)).toMatchObject({ step, answers: left });
  });

  it('keep a higher price until the price is asked for again', () => {
    expect(goNextPage(runAt('hours', { level: 'P4', price: 300 })).answers.price).toBe(300);
    expect(goPreviousPage(runAt('place', { level: 'P4', price: 300 }), {}).answers.price).toBe(300);
    // Going back from timeMode asks for the price again, so the 300 gives way to 160, the usual
    // price for P4.
    expect(goPreviousPage(runAt('timeMode', { level: 'P4', price: 300 }), {}).answers.price).toBe(160);
  });

  // 290 is the P5 individual rate in the setting below, so it follows the changes: 320 for F1,
  // P5's group rate of 200 for tutorialModeTwo 1. K has no entry there and gets 120. 310 is no
  // rate of the setting: it is raised to 320 for F1, even in a group, whose own rate is 250, and
  // stays 310 at P5.
  it.each<[number, Partial<Answers>, number]>([
    [290, { level: 'F1' }, 320],
    [290, { tutorialModeTwo: 1 }, 200],
    [290, { level: 'K' }, 120],
    [310, { level: 'F1' }, 320],
    [310, { level: 'F1', tutorialModeTwo: 1 }, 320],
    [310, { tutorialModeTwo: 1 }, 310],
  ])('at $%i for an invited tutor, lead back to the answers %j and on to $%i', (price, changes, next) => {
    const priceSetting = { P5: { individual: 290, group: 200 }, F1: { individual: 320, group: 250 } };
    const back = goPreviousPage(runAt('price', { level: 'P5', price, priceSetting }), {});
    expect(goNextPage({ ...back, answers: { ...back.answers, ...changes } }).answers.price).toBe(next);
  });

  it('ask for the street of a home visit in an area that the opener gave', () => {
    const params = { address: ['central'] };
    const run = withProfileLevel(runAt('place', { tutorialModeOne: 0 }, params), 'F3', params, true);
    expect(goNextPage(run).step).toBe('street');
  });

  it('pass what the opener has answered, but never move a student who has begun', () => {
    const params = { subject: ['english_overall'], tutorialMode2: 0, specialCase: 'online' };
    // The opener's subject and modes, with the profile's F3, answer the questions before the
    // lessons. True as the last argument marks a student who has begun, and the step then stays.
    expect(withProfileLevel(runAt('subjects', {}, params), 'F3', params, false).step).toBe('lessons');
    expect(withProfileLevel(runAt('level', {}, params), 'F3', params, true).step).toBe('level');
  });
});

// '其他' marks the place of the typed text, so otherRequest comes first here, before '嚴格'. Physics
// loses its language because subjects holds math alone.
it('the draft joins the requests in their order and holds no language of a dropped subject', () => {
  const { answers } = runAt('requests', {
    subjects: ['math'],
    lang: { math: 'en', physics: 'chi' },
    specialRequest: ['其他', '嚴格'],
    otherRequest: '女導師',
  });
  const { Lang, Requirement } = draftOf(answers, {});
  expect([Lang, Requirement]).toEqual([{ math: 'en' }, '女導師, 嚴格']);
});

it('a case that is sent from the first question has the usual price and length', () => {
  const { answers } = runAt('subjects', { level: 'P4' });
  expect(draftOf(answers, {})).toMatchObject({ Price: 160, HourPerLesson: null });
});

it('the requests come back from the review as they were chosen and typed', () => {
  // The typed text contains the same ', ' that joins the requests, so the parts that aren't known
  // choices must come back as one text.
  const requests = { specialRequest: ['嚴格', '有耐性', '其他'], otherRequest: '懂手語, 女導師' };
  const { answers } = runAt('requests', requests);
  expect(answersOf({ ...startingCase(), Requirement: requirementOf(answers) })).toMatchObject(requests);
});

describe('an edit', () => {
  const piano = { Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3' };
  const home = { TutorialMode1: 0, Address: ['central'], DetailAddress: '街' };
  const ielts = { Subject: ['ielts'], Level: 'ielts' };

  // An empty tap leaves a question as it stands. A change can open more questions: level U asks
  // for subjectDetail, while F5 ends at once and clears the old detail. A case that goes from
  // ielts to math needs a new level. Mode 0 raises an HourPerLesson of 1 to 1.5.
  it.each<[EditableRow, Partial<CaseDraft>, Partial<Answers>[], Partial<CaseDraft>]>([
    ['price', {}, [{ price: 350 }], { Price: 350 }],
    ['subject', piano, [{}], { Subject: ['instrument'], Subject_Other: 'piano', Lang: {} }],
    ['level', {}, [{ level: 'U' }, { subjectDetail: '統計' }], { Level: 'U', TextSubjectDetail: '統計' }],
    ['level', { TextSubjectDetail: '統計' }, [{ level: 'F5' }], { Level: 'F5', TextSubjectDetail: '' }],
    [
      'subject',
      { Subject: ['math'], Level: 'ADULT', TextSubjectDetail: '微積分' },
      [{ subjects: ['economics'], lang: { economics: 'en' } }, {}, { subjectDetail: '宏觀' }],
      {
        Subject: ['economics'],
        Subject_Other: '',
        Lang: { economics: 'en' },
        Level: 'ADULT',
        TextSubjectDetail: '宏觀',
      },
    ],
    ['tutorialmode1', home, [{ tutorialModeOne: 3 }], { TutorialMode1: 3 }],
    [
      'specialRequest',
      {},
      [{ specialRequest: ['嚴格', '其他'], otherRequest: ' ' }],
      { Requirement: '嚴格' },
    ],
    ['specialRequest', { Requirement: '女導師, 嚴格' }, [{}], { Requirement: '嚴格, 女導師' }],
    [
      'subject',
      ielts,
      [{ subjects: ['math'], lang: { math: 'en' } }, {}, { level: 'F5' }],
      { Subject: ['math'], Subject_Other: '', Lang: { math: 'en' }, Level: 'F5', TextSubjectDetail: '' },
    ],
    [
      'tutorialmode1',
      { ...home, HourPerLesson: 1 },
      [{ tutorialModeOne: 0 }],
      { TutorialMode1: 0, HourPerLesson: 1.5, Address: ['central'] },
    ],
    [
      'tutorialmode1',
      { Address: '' },
      [{ tutorialModeOne: 0 }, { region: 'hk' }, { address: ['central'] }, { addressDetail: '街' }],
      { ...home, HourPerLesson: 1.5, AddressCoordinate: {} },
    ],
  ])('of %s in %j ends only with the last of %j', (row, fields, taps, changes) => {
    const record = { ...startingCase(), ...fields };
    let edit = startEdit(row, record);
    const outcomes = taps.map((tap) => {
      edit = { ...edit, answers: { ...edit.answers, ...tap } };
      const outcome = continueEdit(row, edit, record);
      if ('step' in outcome) edit.step = outcome.step;
      return outcome;
    });
    // Just one outcome may carry changes, so an edit that ended early and then again at the last
    // tap would fail here.
    expect(outcomes.filter((outcome) => 'changes' in outcome)).toEqual([{ changes }]);
  });
});
