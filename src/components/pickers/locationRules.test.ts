/*
 * Checks the rules of the location picker as plain functions: a test passes in a state and
 * compares the state, notice or texts that come back. The tests share one small district table,
 * and the expected titles and notices are the Chinese texts. The cases cover tapping areas,
 * searching by position, recalling an earlier address, and what the picker displays.
 */
import { describe, expect, it } from 'vitest';
import {
  answerPosition,
  areaButtons,
  areaListTitle,
  askPosition,
  type DistrictTable,
  districtSections,
  districtsOf,
  type LocationAnswer,
  type LocationOptions,
  type LocationState,
  positionLabel,
  recallAddress,
  tapArea,
} from './locationRules';

const area = (id: string, name: string) => ({ id, name });

/**
 * 油尖旺 has two areas, so it can stay chosen after one of them goes; the other districts have one
 * each.
 */
const districts: DistrictTable = {
  key: ['hk', 'kln', 'nt'],
  hk: { name: '香港島', district: { 灣仔: [area('wan_chai', '灣仔')] } },
  kln: {
    name: '九龍',
    district: {
      觀塘: [area('lam_tin', '藍田')],
      油尖旺: [area('mong_kok', '旺角'), area('jordan', '佐敦')],
    },
  },
  nt: { name: '新界', district: { 沙田: [area('sha_tin', '沙田')] } },
};

const MONG_KOK = '香港旺角彌敦道700號';
const TWO_AREAS = '旺角至沙田';
const limitNotice = (limit: number) => ({ title: '注意', content: `最多可選擇${limit}個地區` });

describe('tapping areas', () => {
  // After its title, each row holds the options, the areas before, the tapped area, the areas
  // after and the districts after.
  it.each<[string, Partial<LocationOptions>, string[], string, string[], string[]]>([
    ['adds an area and its district', {}, ['lam_tin'], 'jordan', ['lam_tin', 'jordan'], ['觀塘', '油尖旺']],
    ['keeps a district with another area', {}, ['mong_kok', 'jordan'], 'jordan', ['mong_kok'], ['油尖旺']],
    ['drops a district with its last area', { limit: 1 }, ['mong_kok'], 'mong_kok', [], []],
    [
      'replaces the only area of a case',
      { createCase: true },
      ['mong_kok'],
      'sha_tin',
      ['sha_tin'],
      ['沙田'],
    ],
  ])('%s', (_, options, areas, tapped, expected, names) => {
    const { state, notice } = tapArea({ areas }, tapped, { districts, ...options });
    expect([state.areas, districtsOf(districts, state.areas), notice]).toEqual([expected, names, undefined]);
  });

  it('refuses an area beyond the limit, whatever its district', () => {
    const state = { areas: ['mong_kok'] };
    // `toEqual` ignores the `lookup: undefined` that `tapArea` adds; a strict comparison would
    // fail.
    expect(tapArea(state, 'sha_tin', { districts, limit: 1 })).toEqual({ state, notice: limitNotice(1) });
  });
});

describe('choosing by position', () => {
  const before: LocationState = { areas: ['lam_tin'], address: '香港藍田' };

  // Asks and answers with the same symbol, so the answer counts as current.
  const locate = (answer: LocationAnswer, options: Partial<LocationOptions> = {}) => {
    const asked = askPosition(before);
    return answerPosition(asked, asked.lookup, answer, { districts, ...options });
  };

  it('takes the areas that the address names, each under its own district', () => {
    const { state } = locate({ isPermitted: true, address: MONG_KOK });
    expect(state).toMatchObject({ areas: ['mong_kok'], address: MONG_KOK });

    const { state: both, notice } = locate({ isPermitted: true, address: TWO_AREAS });
    expect(districtsOf(districts, both?.areas ?? [])).toEqual(['油尖旺', '沙田']);
    expect(notice).toBeUndefined();
  });

  it('stops at the limit', () => {
    const { state, notice } = locate({ isPermitted: true, address: TWO_AREAS }, { limit: 1 });
    // Both areas match, but the limit of 1 keeps the first in table order, and the notice tells
    // the user.
    expect([state?.areas, notice]).toEqual([['mong_kok'], limitNotice(1)]);
  });

  it('keeps the earlier choice without a permission or an address', () => {
    const refused = locate({ isPermitted: false });
    expect(refused.notice).toEqual({ title: '未有定位權限', content: '請在設定開啟定位服務後重試' });
    const failed = locate({ isPermitted: true });
    expect(failed.notice).toBeUndefined();
    // `toBe` demands the very same array: asking for a position and failing must leave the areas
    // untouched.
    for (const { state } of [refused, failed]) expect(state?.areas).toBe(before.areas);
  });

  it('drops an answer that comes after closing, after another question or after a choice by hand', () => {
    const asked = askPosition(before);
    const answer = { isPermitted: true, address: MONG_KOK };
    const reopened = { areas: ['sha_tin'] };
    const chosenMeanwhile = tapArea(asked, 'sha_tin', { districts }).state;
    // In turn: the picker was closed, opened again without a search, asked a second time (each
    // search gets its own symbol), or an area was tapped, which clears the symbol. None matches
    // the old one, so the state comes back as it was.
    for (const now of [undefined, reopened, askPosition(asked), chosenMeanwhile])
      expect(answerPosition(now, asked.lookup, answer, { districts })).toEqual({ state: now });
  });

  it('fills an empty selection from the remembered address, but not for a case', () => {
    const recall = (areas: string[], options: Partial<LocationOptions> = {}) =>
      recallAddress({ areas }, MONG_KOK, { districts, ...options }).state;
    expect(recall([]).areas).toEqual(['mong_kok']);
    expect(recall(['sha_tin']).areas).toEqual(['sha_tin']);

    const forCase = recall([], { createCase: true });
    expect(forCase.areas).toEqual([]);
    // The address is remembered, but it was not found in this opening, so for a case the row shows
    // the general text.
    expect(positionLabel(forCase, { districts, createCase: true })).toBe('目前位置');
    expect(positionLabel(recall([]), { districts })).toBe(MONG_KOK);
  });
});

describe('what the picker shows', () => {
  it('marks the chosen districts and areas', () => {
    const state = { areas: ['jordan'], district: '油尖旺' };
    const chosen = districtSections(state, districts).flatMap(({ title, buttons }) =>
      buttons.filter((button) => button.selected).map((button) => [title, button.label]),
    );
    expect(chosen).toEqual([['九龍', '油尖旺']]);
    // In table order, 旺角 comes before 佐敦, so only the second button is selected.
    expect(areaButtons(state, { districts }).map((button) => button.selected)).toEqual([false, true]);
    expect(areaButtons(state, { districts, createCase: true }).some((button) => button.selected)).toBe(false);
  });

  it.each<[Partial<LocationOptions>, string]>([
    [{}, '請選擇地區(可多選)'],
    [{ limit: 10 }, '請選擇地區(可多選)'],
    [{ limit: 1 }, '請選擇地區'],
    [{ createCase: true }, '請選擇地區'],
  ])('titles an area list under %j', (options, title) => {
    // Only a limit of exactly 1, or a case, drops the hint that several can be chosen.
    expect(areaListTitle({ districts, ...options })).toBe(title);
  });
});
