/*
 * Guards the agreement between the two area tables, one by region for selectors and one by
 * district, which are written separately and can drift apart when an area is added. It then checks
 * the lookups built on them, including their answers for unknown areas, lists and districts of
 * another region.
 */
import { describe, expect, it } from 'vitest';
import { addressAreaData as data } from './areas';

const areaIds = data.getAddressDataArray().map(({ id }) => id);
const table = data.getAddressDataDistrict();
const districtNames = table.key.flatMap((region) => Object.keys(table[region].district));

describe('areas', () => {
  // Both sides are sorted because the order within a district is free. An area missing from the
  // districts, or listed in two of them, makes the lists differ.
  it('stand in exactly one district, in the region of the selectors', () => {
    for (const region of table.key) {
      const inDistricts = Object.values(table[region].district).flat();
      const inSelectors = data.getAddressDataArray(true)[region].value;
      expect(inDistricts.map(({ id }) => id).sort()).toEqual(inSelectors.map(({ id }) => id).sort());
    }
    // Adding or removing an area means changing this count. The first and last id show that the
    // regions follow each other as hk, kln, nt.
    expect([areaIds.length, areaIds[0], areaIds.at(-1)]).toEqual([126, 'admiralty', 'sha_tin']);
    expect(districtNames).toEqual(Object.keys(data.englishDistrictNames));
  });

  it('have names, also for a list of one', () => {
    expect(data.getAddressName('mong_kok')).toBe('旺角');
    expect(data.getAddressName(['mong_kok'])).toBe('旺角');
    // A list of several matches no single id and comes back as it was.
    expect(data.getAddressName(['mong_kok', 'jordan'])).toEqual(['mong_kok', 'jordan']);
    expect(data.getAreaDataSingleArray()).toHaveLength(104);
    const names = [...data.getAddressDataArray().map(({ name }) => name), ...data.getAreaDataSingleArray()];
    expect(names.filter((name) => !/^\p{Script=Han}+$/u.test(name))).toEqual([]);
  });

  // Whatever matches no single area, such as a list of two, lies in "all".
  it.each([
    ['pok_fu_lam', '南區'],
    ['choi_hung', '黃大仙'],
    ['tsuen_wan', '荃灣'],
    [['sha_tin'], '沙田'],
    ['all', 'all'],
    [['mong_kok', 'jordan'], 'all'],
  ])('%j lies in %s', (areaId, district) => {
    expect(data.getDistrictFromLocation(areaId)).toBe(district);
  });

  it('know their neighbours', () => {
    expect(data.getNearByLocationOfSameDistrict('tai_wo')).toEqual(['tai_po', 'tai_wo']);
    expect(data.getNearByLocationOfSameDistrict('macau')).toEqual([]);
    expect(data.getDistrictListByDistrictName('屯門')).toEqual([{ id: 'tuen_mun', name: '屯門' }]);
    expect(data.getDistrictListByDistrictName('澳門')).toEqual([]);
  });

  it.each([
    ['hk', '中西區', ['jordan', 'central'], true],
    ['hk', '中西區', [], false],
    ['hk', '中西區', undefined, false],
    ['kln', '中西區', ['central'], false],
  ] as const)('%s, %s holds one of %j: %s', (region, district, ids, isHeld) => {
    // One match is enough: "jordan" lies elsewhere, but "central" makes the first case true. In
    // the last case the district isn't part of the region, so even its own area doesn't count.
    expect(data.isContainLocationAtDistrict(region, district, ids)).toBe(isHeld);
  });

  it('keep their district chosen', () => {
    expect(data.isRemoveSelectedDistrict('灣仔', ['wan_chai'])).toBe(true);
    expect(data.isRemoveSelectedDistrict('灣仔', ['central'])).toBe(false);
    // The name must equal the key of the district exactly; with 區 added it finds no areas.
    expect(data.isRemoveSelectedDistrict('灣仔區', ['wan_chai'])).toBe(false);
  });
});
