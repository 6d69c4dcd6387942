/*
 * Checks the rules around posting: which answer is reported as missing, what leaves the phone,
 * which tutor an invitation names, and when the search for tutors is hidden. Most cases start from
 * one complete home visit and change a few fields. The analytics are replaced by a mock, whose
 * recorded calls are searched as text.
 */
import { expect, it, vi } from 'vitest';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { PostedCase } from '@/managers/routeParams/createcase';
import type { CaseDraft } from '@/net/records';
import { startingCase } from '@/session/CaseDataManager';
import { isHideSearchTutorButton, namedTutor } from './postedRules';
import { logPosting } from './postingEvents';
import { missingAnswer, withoutUnneededHome } from './reviewRules';

vi.mock('@/managers/AnalyticsManager', () => ({ AnalyticsManager: { logEvent: vi.fn() } }));

/**
 * A complete case, so that a reported gap comes from the fields a test changes. The street and the
 * latitude are the two marks that the privacy test looks for.
 */
const home: CaseDraft = {
  ...startingCase(),
  Subject: ['math'],
  TutorialMode1: 0,
  Address: ['central'],
  DetailAddress: '皇后大道中',
  AddressCoordinate: { latitude: 22.2819 },
};

// The first row lacks both sex and area, but only the sex is reported: one gap at a time, in a
// fixed order. The third shows that mode 3 needs no area.
it.each<[Partial<CaseDraft>, string | undefined]>([
  [{ StudentSex: '', Address: '' }, 'noSex'],
  [{ Address: ['all'] }, 'noArea'],
  [{ Address: '', TutorialMode1: 3 }, undefined],
  [{ NumberLeson: 0 }, 'noLessons'],
  [{ Subject: [] }, 'pleasewriteSub'],
  [{ Level: '' }, 'pleasewriteGrade'],
])('a case with %j lacks %s', (fields, missing) => {
  // Only the last part of the translation key is compared. When nothing is missing, the chain
  // stops at `?.` and gives undefined.
  expect(
    missingAnswer({ ...home, ...fields })
      ?.split('.')
      .at(-1),
  ).toBe(missing);
});

it('the home goes out only for a home visit, and never to the analytics, nor do own words', () => {
  const HOME = /皇后大道中|22\.2819/;
  expect(JSON.stringify(withoutUnneededHome({ ...home, TutorialMode1: 2 }))).not.toMatch(HOME);
  // `aFieldOfTomorrow` stands for a field that the draft may get later: it must stay out of the
  // events without anybody having to exclude it.
  const words = {
    Subject_Other: 'OWN words',
    Requirement: 'OWN words',
    TextSubjectDetail: 'OWN words',
    aFieldOfTomorrow: 'OWN words',
  };
  logPosting({ ...home, ...words, TutorIDList: [2001] }, 4001, { createEvents: ['Create'], kind: 'group' });
  const { calls } = vi.mocked(AnalyticsManager.logEvent).mock;
  // Shows that the payload was logged at all; the two checks below would pass on an empty log too.
  expect(JSON.stringify(calls)).toContain('"HourPerLesson":1.5');
  expect(JSON.stringify(calls)).not.toMatch(HOME);
  expect(JSON.stringify(calls)).not.toContain('OWN');
  // The order counts as well. One invited tutor and no source make it step 2a, which brings step 3
  // along.
  expect(calls.map(([name]) => name.replace('Funnel_Student_Step_', '')).join(' ')).toBe(
    'Create 2a 2a_Local 3 3_Local 2 2_Local 2_group fb_mobile_achievement_unlocked fb_mobile_add_to_cart',
  );
});

// A list within the list is an object without `TID`, and a number written as text isn't accepted,
// so neither names a tutor.
it.each<[PostedCase['TutorIDList'], number | undefined]>([
  [[2001, 2005], 2001],
  [[{ TID: 2005, Type: 0 }, 2001], 2005],
  [[[2001, 2005]], undefined],
  [['2001'], undefined],
])('the invited %j name the tutor %s', (TutorIDList, TID) => {
  expect(namedTutor({ TutorIDList })).toBe(TID);
});

// "piano" is a known key and gets a name that differs from it. A typed instrument comes back
// unchanged, which is how typed words are recognised.
it.each<[Partial<PostedCase>, boolean]>([
  [{ Subject: ['other'] }, true],
  [{ Subject: ['instrument'], Subject_Other: 'piano' }, false],
  [{ Subject: ['instrument'], Subject_Other: '口風琴' }, true],
  [{ Subject: ['math'], ExamType: 'IB', Subject_Other: '' }, false],
  [{}, false],
])('after %j the search is hidden: %s', (data, isHidden) => {
  expect(isHideSearchTutorButton(data)).toBe(isHidden);
});
