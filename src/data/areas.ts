/*
 * Holds the areas of Hong Kong in two shapes, by region for selectors and by district, and answers
 * questions about where an area lies. Both shapes get their rows from the same text keys, so an
 * area needs an entry in the texts and a place in one district. At load time they are flattened
 * into one list of areas and one of districts, and the lookups search those lists. Area names come
 * from the translations, while district names are Chinese keys that also serve as ids.
 */
import { type TranslationKey, t } from '@/i18n/Translations';
import * as StringTableZhHk from '@/i18n/zh_hk';
import { item, lookup, type ReferenceItem, sameId } from './lookup';

/**
 * Only the keys of this table are used here, for the ids, their order and their types. The names
 * that are shown come from `t`.
 */
const Texts = StringTableZhHk.PreLoadDataManager;

/**
 * This order carries over to the flattened lists below, and so to the order of the areas in
 * selectors.
 */
const REGIONS = ['hk', 'kln', 'nt'] as const;

export type RegionKey = (typeof REGIONS)[number];

/**
 * `Object.keys` is typed as plain strings. The cast is right only while the section has no keys
 * beyond those of its type.
 */
const keysOf = <Section extends object>(section: Section) =>
  Object.keys(section) as (keyof Section & string)[];

/**
 * Adds a `name` that asks for the translation on each read instead of once at load time. The
 * getter must stay on the target of `Object.assign`: as a source, it would be read once and stored
 * as a text. Content with a `name` of its own would throw, as the getter has no setter. Spreading
 * the result also turns the name into a fixed text.
 */
const region = <Content extends object>(key: RegionKey, content: Content) =>
  Object.assign(
    {
      get name() {
        return t(`PreLoadDataManager.addressData.key.${key}`);
      },
    },
    content,
  );

/**
 * The type of `ids` admits only keys of the given region, so a misspelled area or one from another
 * region doesn't compile. The cast of the text key relies on that.
 */
const areaRows = <Region extends RegionKey>(
  key: Region,
  ids: readonly (keyof (typeof Texts.addressData)[Region] & string)[],
): readonly ReferenceItem[] =>
  ids.map((id) => item(id, `PreLoadDataManager.addressData.${key}.${id}` as TranslationKey));

/** All areas. An area's id is the key of its text, and selectors show the areas in the order of the texts. */
const addressData = {
  key: REGIONS,
  hk: region('hk', { value: areaRows('hk', keysOf(Texts.addressData.hk)) }),
  kln: region('kln', { value: areaRows('kln', keysOf(Texts.addressData.kln)) }),
  nt: region('nt', { value: areaRows('nt', keysOf(Texts.addressData.nt)) }),
};

/**
 * The areas of each district, in the order of its buttons. A street address may contain several area names, and the
 * last match counts. So an area whose name is part of its neighbours' addresses must come before them.
 */
const addressDataDistrict = {
  key: REGIONS,
  hk: region('hk', {
    district: {
      中西區: areaRows('hk', [
        'admiralty',
        'central',
        'sheung_wan',
        'sai_ying_pun',
        'kennedy_town',
        'sai_wan',
        'mid_levels',
      ]),
      東區: areaRows('hk', [
        'north_point',
        'fortress_hill',
        'quarry_bay',
        'taikoo',
        'shau_kei_wan',
        'sai_wan_ho',
        'chai_wan',
        'heng_fa_chuen',
        'siu_sai_wan',
      ]),
      南區: areaRows('hk', [
        'pok_fu_lam',
        'aberdeen',
        'ap_lei_chau',
        'telegraph_bay',
        'wong_chuk_hang',
        'deep_water_bay',
        'repulse_bay',
        'stanley',
        'tai_tam',
        'shek_o',
        'tin_wan',
        'shek_pai_wan',
        'wah_fu',
        'cyberport',
      ]),
      灣仔: areaRows('hk', ['wan_chai', 'tai_hang', 'tin_hau', 'causeway_bay', 'happy_valley']),
    },
  }),
  kln: region('kln', {
    district: {
      九龍城: areaRows('kln', [
        'kowloon_city',
        'kowloon_tsai',
        'kowloon_tong',
        'ho_man_tin',
        'ma_tau_wai',
        'to_kwa_wan',
        'hung_hom',
        'whampoa_garden',
      ]),
      觀塘: areaRows('kln', [
        'kwun_tong',
        'ngau_tau_kok',
        'kowloon_bay',
        'sau_mau_ping',
        'lam_tin',
        'yau_tong',
        'lei_yue_mun',
      ]),
      深水埗: areaRows('kln', [
        'sham_shui_po',
        'cheung_sha_wan',
        'lai_chi_kok',
        'so_uk',
        'shek_kip_mei',
        'yau_yat_tsuen',
        'tai_wo_ping',
        'nam_cheong',
        'mei_foo',
      ]),
      黃大仙: areaRows('kln', [
        'wong_tai_sin',
        'chuk_yuen',
        'ngau_chi_wan',
        'choi_hung',
        'diamond_hill',
        'tsz_wan_shan',
        'hammer_hill',
        'lok_fu',
        'wang_tau_hom',
        'san_po_long',
      ]),
      油尖旺: areaRows('kln', [
        'yau_ma_tei',
        'tsim_sha_tsui',
        'mong_kok',
        'prince_edward',
        'jordan',
        'olympic',
        'austin',
        'tai_kok_tsui',
      ]),
    },
  }),
  nt: region('nt', {
    district: {
      離島: areaRows('nt', [
        'lantau_island',
        'tung_chung',
        'cheung_chau',
        'peng_chau',
        'lamma_island',
        'sunny_bay',
        'discovery_bay',
      ]),
      葵青: areaRows('nt', [
        'kwai_chung',
        'lai_king',
        'kwai_shing',
        'shek_kai',
        'shek_yam',
        'tsing_yi',
        'kwai_hing',
        'kwai_fong',
      ]),
      北區: areaRows('nt', ['sheung_shui', 'fan_ling', 'sha_tau_kok', 'ta_kwu_ling']),
      西貢: areaRows('nt', [
        'sai_kung',
        'tseung_kwan_o',
        'tiu_keng_leng',
        'hang_hau',
        'po_lam',
        'clear_water_bay',
        'LOHAS_park',
      ]),
      沙田: areaRows('nt', [
        'sha_tin',
        'yai_wai',
        'fo_tan',
        'wo_che',
        'shek_mun',
        'siu_lek_yuen',
        'ma_liu_shui',
        'ma_on_shan',
        'city_one',
        'heng_on',
        'wu_kai_sha',
      ]),
      大埔: areaRows('nt', ['tai_po', 'tai_wo']),
      荃灣: areaRows('nt', [
        'tsuen_wan',
        'sham_tseng',
        'tsing_lung_tau',
        'ma_wan',
        'tai_wo_hau',
        'lei_muk_shue',
      ]),
      屯門: areaRows('nt', ['tuen_mun']),
      元朗: areaRows('nt', ['yuen_long', 'hung_shui_kiu', 'tin_shui_wai']),
    },
  }),
};

/** The names on the district buttons in English. */
const englishDistrictNames: Readonly<Record<string, string>> = {
  中西區: 'Cen&West Dist',
  東區: 'East District',
  南區: 'South District',
  灣仔: 'Wan Chai',
  九龍城: 'Kowloon City',
  觀塘: 'Kwun Tong',
  深水埗: 'Sham Shui Po',
  黃大仙: 'Wong Tai Sin',
  油尖旺: 'Yau Tsim Mong',
  離島: 'Islands District',
  葵青: 'Kwai Tsing',
  北區: 'North District',
  西貢: 'Sai Kung ',
  沙田: 'Sha Tin',
  大埔: 'Tai Po',
  荃灣: 'Tsuen Wan',
  屯門: 'Tuen Mun',
  元朗: 'Yuen Long',
};

/**
 * Holds the same row objects as `addressData`, not copies.
 */
const allAreas = REGIONS.flatMap((key) => addressData[key].value);

/**
 * Makes one record for each of the 18 districts, with its Chinese name as the id, so that `lookup`
 * can search them like a reference table. The region is kept for questions limited to one region.
 */
const districts = REGIONS.flatMap((regionKey) =>
  Object.entries(addressDataDistrict[regionKey].district).map(([id, areas]) => ({ id, regionKey, areas })),
);

/**
 * Takes the first district with a matching area, which is unambiguous only while each area stands
 * in a single district. Gives undefined if there is none.
 */
const districtOf = (areaId: unknown) =>
  districts.find(({ areas }) => areas.some(({ id }) => sameId(id, areaId)));

/**
 * Without chosen areas, whether null, undefined or an empty list, the answer is false. The ids are
 * compared strictly here, not with `sameId`.
 */
const holdsAnyOf = (areas: readonly ReferenceItem[], areaIds?: readonly string[] | null): boolean =>
  areas.some(({ id }) => areaIds?.includes(id));

/**
 * An unknown name gives an empty list. For a known one the result is the table's own array, so it
 * must not be changed.
 */
const getDistrictListByDistrictName = (districtName: string): readonly ReferenceItem[] =>
  lookup(districts, districtName, 'areas', []);

function getAddressDataArray(isByRegion: true): typeof addressData;
function getAddressDataArray(isByRegion?: false): ReferenceItem[];
function getAddressDataArray(isByRegion = false) {
  // The flat list is a copy, so a caller may sort it or add to it, but its rows are shared. The
  // table by region is handed out itself, and changing it would change it for everyone.
  return isByRegion ? addressData : [...allAreas];
}

/** Another list of areas, which has only names. */
const getAreaData = () => ({
  hk: keysOf(Texts.Area.HK).map((name) => t(`PreLoadDataManager.Area.HK.${name}`)),
  kln: keysOf(Texts.Area.Kln).map((name) => t(`PreLoadDataManager.Area.Kln.${name}`)),
  nt: keysOf(Texts.Area.Nt).map((name) => t(`PreLoadDataManager.Area.Nt.${name}`)),
});

/**
 * `PreLoadDataManager` spreads this object last, so a key added here replaces one of the same name
 * from the other tables. None of the functions uses `this`, which lets them work after being
 * copied there.
 */
export const addressAreaData = {
  addressData,
  addressDataDistrict,
  englishDistrictNames,
  // An id that matches no area is given back unchanged, for example a list of two ids, so the
  // result isn't always a name.
  getAddressName: <Id>(id: Id) => lookup(allAreas, id, 'name'),
  getAddressDataArray,
  getAddressDataDistrict: () => addressDataDistrict,
  // The area itself is among the results: "tai_wo" gives "tai_po" and "tai_wo". An unknown area
  // gives an empty list.
  getNearByLocationOfSameDistrict: (areaId: unknown): string[] =>
    districtOf(areaId)?.areas.map(({ id }) => id) ?? [],
  // The answer "all" stands for no match and is not the name of a district, so looking up its
  // areas gives an empty list.
  getDistrictFromLocation: (areaId: unknown): string => districtOf(areaId)?.id ?? 'all',
  getDistrictListByDistrictName,
  isContainLocationAtDistrict: (
    regionKey: RegionKey,
    districtName: string,
    areaIds?: readonly string[] | null,
  ): boolean => {
    // Filtering by region first makes a district of another region unknown: "kln" with 中西區 finds
    // no areas, and the answer is false even for "central".
    const inRegion = districts.filter((district) => district.regionKey === regionKey);
    return holdsAnyOf(lookup(inRegion, districtName, 'areas', []), areaIds);
  },
  /** True if one of the chosen areas lies in this district, whose button then stays chosen. */
  isRemoveSelectedDistrict: (districtName: string, areaIds?: readonly string[] | null): boolean =>
    holdsAnyOf(getDistrictListByDistrictName(districtName), areaIds),
  getAreaData,
  // The names come in the order hk, kln, nt and are translated anew on each call.
  getAreaDataSingleArray: (): string[] => Object.values(getAreaData()).flat(),
};
