/*
 * Checks the rules behind the student pages: the countdown, banners, subject pages, tutor rankings
 * and the online list. The functions are called directly with small made-up values, with no screen
 * and no network. Most cases sit at the edge of a rule, so a shifted limit or a changed order
 * makes one of them fail.
 */
import { describe, expect, it } from 'vitest';
import { DAY } from '@/tools/durations';
import { homeBanners, unmatchedDeadline } from './home/homeRules';
import { hasCoreScore, searchedAndTaught } from './online/onlineTutors';
import { subjectPages } from './subjects/subjectButtons';
import { generatedRandomIDs, rankingWanted } from './toptutors/ranking';

/**
 * A fixed time, so the results don't depend on the day the tests run.
 */
const NOW = Date.UTC(2027, 0, 10);

describe('the countdown of a student without a match', () => {
  // An account 29 days old has one day left, and at exactly 30 days the countdown is gone. An
  // unknown number of matches gives no deadline, unlike a known 0.
  it.each([
    ['runs for 30 days', 0, NOW - 29 * DAY, NOW + DAY],
    ['ends with them', 0, NOW - 30 * DAY, undefined],
    ['ends with a match', 1, NOW - DAY, undefined],
    ['needs the count', undefined, NOW - DAY, undefined],
    ["needs the account's age", 0, -1, undefined],
  ])('%s', (_name, matches, created, deadline) =>
    expect(unmatchedDeadline(matches, created, NOW)).toBe(deadline),
  );
});

it('shows the banners of this system that are not withdrawn', () => {
  const shown = [{ platform: '', analyticsKey: 'A' }, { platform: 'ios' }];
  // One banner for each reason to hide: no platform at all, the other system, a key that contains
  // the word given as withdrawn, and a redirect to livecourse.
  const hidden = [
    { analyticsKey: 'no platform' },
    { platform: 'android' },
    { platform: '', analyticsKey: 'Old_OUT_1' },
    { platform: '', redirect: 'livecourse' },
  ];
  // The hidden ones come first, so this also shows that the rest keep their order.
  expect(homeBanners([...hidden, ...shown], 'ios', 'OUT')).toEqual(shown);
  expect(homeBanners(shown, 'ios', '')).toEqual(shown);
});

it('pages the subjects by six, with instruments and languages meeting on one page', () => {
  // Joins the ids of each page into one string. The tests below skip the first three pages and
  // look at where the lists end or meet: two instruments and four languages fill one page of six.
  const ids = (tab: 'first' | 'third') => subjectPages(tab).map((page) => page.map(({ id }) => id).join(' '));
  expect(ids('first').slice(3)).toEqual(['visual_arts other']);
  expect(ids('third').slice(3)).toEqual([
    'zhongruan others english_phonics putonghua japanese korean',
    'german spanish french russian portuguese others',
  ]);
});

describe('top tutors', () => {
  // Of two addresses the first decides the district. The international level gets all districts
  // although an address is given.
  it.each([
    ['F2', ['ho_man_tin', 'sha_tin'], '九龍城', 'f1-f3'],
    ['P3', 'sha_tin', '沙田', 'primary'],
    ['I5', ['sha_tin'], 'all', 'international'],
    [undefined, undefined, 'all', 'all'],
  ])('for %s in %j are those of %s, %s', (level, address, district, Teach_student_level) =>
    expect(rankingWanted(level, address)).toEqual({ recordSize: 50, district, Teach_student_level }),
  );

  // Ten of the IDs were shown before. Of 15, five are new, so five old ones fill up the ten; of
  // 21, eleven are new and no old one is needed. With 5 in total, all are repeats.
  it.each([
    [5, 5, true],
    [15, 10, true],
    [21, 10, false],
  ])('out of %i are %i different ones; some were shown before: %s', (total, size, repeats) => {
    const ranking = [...Array(total).keys()];
    const before = ranking.slice(0, 10);
    const pick = generatedRandomIDs(ranking, before);
    expect(new Set(pick).size).toBe(size);
    expect(pick.some((ID) => before.includes(ID))).toBe(repeats);
  });
});

// An examType of null fits the local mathematics taught here, while IB doesn't. Physics is dropped
// because the tutor doesn't teach it. toEqual ignores undefined properties, so the short results
// say nothing about an examType of undefined.
it.each([
  [
    { subject: ['math', 'physics'], examType: null },
    { subject: ['math'], examType: null },
  ],
  [{ subject: ['math'], examType: 'IB' }, { subject: [] }],
  [{ subject: ['instrument'], examType: null }, { subject: [] }],
  [{ subject: '' }, { subject: [] }],
])('after a search for %j, a tutor of local mathematics opens with %j', (search, opened) =>
  expect(searchedAndTaught({ Expected_Teach_Subject: [{ id: 'math', examType: 'local' }] }, search)).toEqual(
    opened,
  ),
);

describe('the online list', () => {
  // A complete result; the second case blanks its Score to show that a score under IB doesn't make
  // up for an empty one under HKDSE.
  const scored = { Score: '5', Language: 'English', Show: true } as const;
  it.each([
    ['a core score', { key: ['math'], math: { HKDSE: scored } }, true],
    [
      'one in the second exam only',
      { key: ['math'], math: { HKDSE: { ...scored, Score: '' }, IB: scored } },
      false,
    ],
    ['other scores only', { key: ['physics'], physics: { HKDSE: scored } }, false],
    ['no results', undefined, false],
  ])('shows a tutor with %s: %j, %s', (_name, subject_group, isShown) =>
    expect(hasCoreScore({ subject_group })).toBe(isShown),
  );
});
