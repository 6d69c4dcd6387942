/*
 * Holds the reference tables for instruments, languages, music qualifications and certificates,
 * and the levels of both kinds of lesson, with getters that find a name or icon by id. Translated
 * names are read anew at each access, while names such as "LRSM" are plain texts, the same in
 * every language. `levels.ts` takes two of the tables while it loads, so importing it from here
 * would make a cycle in which one module could read the other's tables before they exist.
 */
import { t } from '@/i18n/Translations';
import type * as StringTableZhHk from '@/i18n/zh_hk';
import type { IconName } from '@/img/icons';
import { isMissing, item, lookup, type ReferenceItem, tableGetter } from './lookup';

type Texts = (typeof StringTableZhHk)['PreLoadDataManager'];

interface InstrumentItem extends ReferenceItem {
  /**
   * `other` marks the rows for vocal, theory and pop, while `others` is the type of the single
   * catch-all row.
   */
  readonly type: 'western' | 'eastern' | 'other' | 'others';
  readonly shortName: string;
  readonly icon: IconName;
}

interface LanguageItem extends ReferenceItem {
  readonly shortName: string;
  readonly icon: IconName;
}

/**
 * The text key is passed separately because it can differ from the id: `chinese_flute` has the key
 * `c_flute`, and `bassoon` has `basson`. The key's type lets the compiler reject one that the
 * string table lacks.
 */
const instrument = (
  id: string,
  type: InstrumentItem['type'],
  key: keyof Texts['musicInstrument'],
  icon: IconName,
): InstrumentItem => ({
  id,
  type,
  icon,
  get name() {
    return t(`PreLoadDataManager.musicInstrument.${key}`);
  },
  // Instruments have no short text of their own. Going through `this.name` keeps the two equal,
  // also after a change of language.
  get shortName() {
    return this.name;
  },
});

/**
 * The short key comes before the long one. Both have the same type, so the compiler can't notice
 * if they are swapped. A language with a single text passes its key twice, as `japanese` does with
 * `jap`.
 */
const language = (
  id: string,
  shortKey: keyof Texts['languageData'],
  key: keyof Texts['languageData'],
  icon: IconName,
): LanguageItem => ({
  id,
  icon,
  get shortName() {
    return t(`PreLoadDataManager.languageData.${shortKey}`);
  },
  get name() {
    return t(`PreLoadDataManager.languageData.${key}`);
  },
});

/**
 * The order of the rows is the order in which `getInstrumentData()` returns them. Ids must be
 * distinct, since a search takes the last match.
 */
const musicInstrument: readonly InstrumentItem[] = [
  instrument('piano', 'western', 'piano', 'icon_western_piano'),
  instrument('violin', 'western', 'violin', 'icon_western_violin'),
  instrument('viola', 'western', 'viola', 'icon_western_viola'),
  instrument('cello', 'western', 'cello', 'icon_western_cello'),
  instrument('bass', 'western', 'bass', 'icon_western_bass'),
  instrument('harp', 'western', 'harp', 'icon_western_harp'),
  instrument('guitar', 'western', 'guitar', 'icon_western_guitar'),
  instrument('flute', 'western', 'flute', 'icon_western_flute'),
  instrument('clarinet', 'western', 'clarinet', 'icon_western_clarinet'),
  instrument('saxophone', 'western', 'saxophone', 'icon_western_saxophone'),
  instrument('bassoon', 'western', 'basson', 'icon_western_bassoon'),
  instrument('percussion', 'western', 'percussion', 'icon_western_percussion'),
  instrument('tuba', 'western', 'tuba', 'icon_western_tuba'),
  instrument('trumpet', 'western', 'trumpet', 'icon_western_trumpet'),
  instrument('trombone', 'western', 'trombone', 'icon_western_trombone'),
  instrument('harmonica', 'western', 'harmonica', 'icon_western_harmonica'),
  instrument('horn', 'western', 'horn', 'icon_western_horn'),
  instrument('chinese_flute', 'eastern', 'c_flute', 'icon_eastern_chinese_flute'),
  instrument('reedpipe', 'eastern', 'reedpipe', 'icon_eastern_reedpipe'),
  instrument('dulcimer', 'eastern', 'dulcimer', 'icon_eastern_dulcimer'),
  instrument('erhu', 'eastern', 'erhu', 'icon_eastern_erhu'),
  instrument('zhongruan', 'eastern', 'zhongruan', 'icon_eastern_zhongruan'),
  instrument('guzheng', 'eastern', 'guzheng', 'icon_eastern_guzheng'),
  instrument('lute', 'eastern', 'lute', 'icon_eastern_lute'),
  instrument('vocal', 'other', 'vocal', 'icon_music_vocal'),
  instrument('theory', 'other', 'theory', 'icon_music_theory'),
  instrument('pop', 'other', 'pop', 'icon_music_pop'),
  instrument('others', 'others', 'others', 'icon_subject_others_v2'),
];

const languageData: readonly LanguageItem[] = [
  language('english_oral', 'engOral_s', 'engOral_l', 'icon_language_english_oral'),
  language('english_phonics', 'engPhonics_s', 'engPhonics_l', 'icon_language_phonics'),
  language('putonghua', 'putonghua', 'putonghua', 'icon_language_putonghua'),
  language('japanese', 'jap', 'jap', 'icon_language_japanese'),
  language('korean', 'kor', 'kor', 'icon_language_korean'),
  language('german', 'ger', 'ger', 'icon_language_german'),
  language('spanish', 'span', 'spanish', 'icon_language_spanish'),
  language('french', 'fr', 'fr', 'icon_language_french'),
  language('italian', 'it', 'iti', 'icon_language_italian'),
  language('cantonese', 'canton', 'canton', 'icon_language_cantonese'),
  language('russian', 'rus', 'rus', 'icon_language_russian'),
  language('portuguese', 'port', 'portu', 'icon_language_portuguese'),
];

/** Tutors' qualifications in their order. The profile editor has buttons for the next higher and lower one. */
const musicLevel = [
  item('none', 'PreLoadDataManager.musicLevel.none'),
  item('eight', 'PreLoadDataManager.musicLevel.eight'),
  { id: 'DipABRSM', name: 'DipABRSM' },
  { id: 'DipABRSM_D', name: 'DipABRSM(distinct)' },
  { id: 'LRSM', name: 'LRSM' },
  { id: 'LRSM_D', name: 'LRSM(distinct)' },
  { id: 'LCM', name: 'LCM' },
  { id: 'LCM_D', name: 'LCM(distinct)' },
  { id: 'AT', name: 'AT' },
  { id: 'AT_D', name: 'AT(distinct)' },
  { id: 'LT', name: 'LT' },
  { id: 'LT_D', name: 'LT(distinct)' },
  { id: 'FT', name: 'FT' },
  item('sh_dip', 'PreLoadDataManager.musicLevel.sh_dip'),
  item('sh_dip_D', 'PreLoadDataManager.musicLevel.sh_dip_D'),
  item('c_dip', 'PreLoadDataManager.musicLevel.c_dip'),
  item('c_dip_D', 'PreLoadDataManager.musicLevel.c_dip_D'),
];

/**
 * The eight grades share one text with the grade filled in, giving the ids `L1` to `L8`.
 * `levels.ts` takes the ids of the whole table, `none` included, for the teaching group of
 * instruments, so a new row also widens that group.
 */
const musicStudentLevel = [
  item('none', 'PreLoadDataManager.musicStudentLevel.none'),
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((grade) =>
    item(`L${grade}`, 'PreLoadDataManager.musicStudentLevel.level', { grade }),
  ),
  item('L8above', 'PreLoadDataManager.musicStudentLevel.above', { grade: 8 }),
];

/**
 * `primary` is also the id of a teaching group and a ranking group in `levels.ts`. As a student's
 * level it means this row, "初級", and not the primary school years.
 */
const languageStudentLevel = [
  item('primary', 'PreLoadDataManager.languageStudentLevel.primary'),
  item('intermediate', 'PreLoadDataManager.languageStudentLevel.intermediate'),
  item('advanced', 'PreLoadDataManager.languageStudentLevel.advanced'),
];

/**
 * `none` and `eight` occur in `musicLevel` too, with texts of their own, so an id must be looked
 * up in the table it was chosen from.
 */
const musicCert = [
  item('none', 'PreLoadDataManager.musicCert.none'),
  item('eight', 'PreLoadDataManager.musicCert.eight'),
  item('eight_D', 'PreLoadDataManager.musicCert.eight_D'),
  { id: 'Amus', name: 'Amus' },
  { id: 'Lmus', name: 'Lmus' },
];

function getLanguageData(id?: null): readonly LanguageItem[];
function getLanguageData(id: string, short?: boolean): string;
/**
 * Written out instead of made with `tableGetter`, which reads one fixed field, because here the
 * caller chooses between two names: `spanish` gives the text of `span` if `short` is true, else
 * that of `spanish`.
 */
function getLanguageData(id?: string | null, short = false) {
  // Null and undefined both ask for the whole list. An empty text does not: it matches no row and
  // is returned as it is.
  return id === undefined || id === null
    ? languageData
    : lookup(languageData, id, short ? 'shortName' : 'name');
}

/**
 * With `isMissing` the getters below return their table only for undefined. Null is looked up,
 * finds no row and comes back as null, so a record without a value doesn't produce a whole list.
 */
export const musicAndLanguageData = {
  musicInstrument,
  languageData,
  musicLevel,
  musicStudentLevel,
  languageStudentLevel,
  musicCert,
  getInstrumentData: tableGetter(musicInstrument, 'name', isMissing),
  // An id without a row comes back itself, so the result is an icon name only for a known
  // instrument; undefined gives undefined.
  getInstrumentIcon: (id?: string | null) => lookup(musicInstrument, id, 'icon'),
  getLanguageData,
  getLanguageIcon: (id?: string | null) => lookup(languageData, id, 'icon'),
  getMusicLevelData: tableGetter(musicLevel, 'name', isMissing),
  getStudentMusicLevel: tableGetter(musicStudentLevel, 'name', isMissing),
  getLanguageLevelData: tableGetter(languageStudentLevel, 'name', isMissing),
  getMusicCertData: tableGetter(musicCert, 'name', isMissing),
};
