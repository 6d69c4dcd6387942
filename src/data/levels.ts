/*
 * Holds the levels of students, the groups of levels that tutors teach and the stages of
 * schooling, and turns their ids into names. The tables are built once, but their translated names
 * are getters, so they follow the current language. Levels for instruments and languages come from
 * `musicAndLanguages.ts` and are merged into the name search and the teaching groups. An id
 * without a row is mostly returned as it is, so callers can show it or recognise it as unknown.
 */
import { type TranslationKey, t } from '@/i18n/Translations';
import type * as StringTableZhHk from '@/i18n/zh_hk';
import { idsOf } from '@/tools/lists';
import { item, lookup, type ReferenceItem, sameId, tableGetter } from './lookup';
import { musicAndLanguageData } from './musicAndLanguages';

type Texts = (typeof StringTableZhHk)['PreLoadDataManager'];

const { musicStudentLevel, languageStudentLevel } = musicAndLanguageData;

/**
 * `as const` keeps the single numbers in the type, so the translation keys built from them can be
 * checked.
 */
const YEARS = [1, 2, 3, 4, 5, 6] as const;
const INTERNATIONAL_YEARS = [...YEARS, 7, 8, 9, 10, 11, 12, 13] as const;

const primaryLevels = YEARS.map((year) => item(`P${year}`, `PreLoadDataManager.StudentLevel.p${year}`));
const secondaryLevels = YEARS.map((year) => item(`F${year}`, `PreLoadDataManager.StudentLevel.f${year}`));

const studentLevel = [
  item('K', 'PreLoadDataManager.StudentLevel.kg'),
  ...primaryLevels,
  ...secondaryLevels,
  item('U', 'PreLoadDataManager.StudentLevel.u'),
  item('ADULT', 'PreLoadDataManager.StudentLevel.adult'),
];

interface InternationalLevel extends ReferenceItem {
  readonly shortName: string;
}

/**
 * Without a `shortKey` both names are the same, as for `PG` and `I0`. `I3` has two: "國際學校 Year 3"
 * and "Year 3".
 */
const internationalLevel = (id: string, key: TranslationKey, shortKey = key): InternationalLevel => ({
  id,
  // Being a getter, this asks for the text at each read. Copying a row with a spread would fix the
  // name in the language of that moment.
  get name() {
    return t(key);
  },
  get shortName() {
    return t(shortKey);
  },
});

const internationalStudentLevel = [
  internationalLevel('PG', 'PreLoadDataManager.IStudentLevel.pg'),
  internationalLevel('I0', 'PreLoadDataManager.IStudentLevel.kg'),
  ...INTERNATIONAL_YEARS.map((year) =>
    internationalLevel(
      `I${year}`,
      `PreLoadDataManager.IStudentLevel.i${year}_l`,
      `PreLoadDataManager.IStudentLevel.i${year}_s`,
    ),
  ),
];

/**
 * Ids must be distinct across the three tables, because `lookup` takes the last match and a later
 * row would hide an earlier one.
 */
const levelsWithOneName = [...studentLevel, ...musicStudentLevel, ...languageStudentLevel];

/** The levels that a student can choose for these subjects. Instruments and languages have their own. */
export const levelsFor = (
  subjects: readonly string[],
  examType?: string | null,
): readonly ReferenceItem[] => {
  // The order decides when both subjects are present: the instrument wins, and the exam type is
  // not looked at.
  if (subjects.includes('instrument')) return musicStudentLevel;
  if (subjects.includes('language')) return languageStudentLevel;
  // Null and the empty text count as no exam and give the local levels.
  return examType ? internationalStudentLevel : studentLevel;
};

/**
 * The inner `lookup` supplies the fallback of the outer one: an id outside the international table
 * gets its only name, or itself if it has none. `isLong` therefore matters for international
 * levels only.
 */
const getStudentLevel = <Id>(id: Id, isLong = false): string | Id =>
  lookup(internationalStudentLevel, id, isLong ? 'name' : 'shortName', lookup(levelsWithOneName, id, 'name'));

/** The student's level as a case shows it. Empty for IELTS, which can be taken at any level. */
const getLevelOfCase = (level?: string | null): string =>
  !level || level === 'ielts' ? '' : getStudentLevel(level);

/**
 * Anything but an array gives an empty text.
 */
const getStudentLevels = (ids: unknown, isLong = false): string =>
  Array.isArray(ids) ? ids.map((id) => getStudentLevel(id, isLong)).join(', ') : '';

/**
 * The teaching groups and the ranking groups share these three lists, so a change here affects
 * both.
 */
const PRIMARY: readonly string[] = idsOf(primaryLevels);
const JUNIOR_SECONDARY = ['F1', 'F2', 'F3'];
const SENIOR_SECONDARY = ['F4', 'F5', 'F6'];

/**
 * `Object.assign` adds the levels to the row itself and so keeps its `name` getter. Spreading the
 * row into a new object would read the name once, while the module loads.
 */
const teachingGroup = (id: string, name: keyof Texts['teachStudentLevelData'], levels: readonly string[]) =>
  Object.assign(item(id, `PreLoadDataManager.teachStudentLevelData.${name}`), { levels });

/** The groups of levels that tutors choose to teach. */
const teachStudentLevelData = [
  teachingGroup('k', 'kg', ['K']),
  teachingGroup('primary', 'pri', PRIMARY),
  teachingGroup('f1-f3', 'f1f3', JUNIOR_SECONDARY),
  teachingGroup('f4-f6', 'f4f6', SENIOR_SECONDARY),
  teachingGroup('international_k', 'int_k', ['PG', 'I0']),
  teachingGroup('international_primary', 'int_primary', ['I1', 'I2', 'I3', 'I4', 'I5', 'I6']),
  teachingGroup('international_jhs', 'int_jhs', ['I7', 'I8', 'I9']),
  teachingGroup('international_hs', 'int_hs', ['I10', 'I11', 'I12', 'I13']),
  { id: 'ielts', name: 'IELTS', levels: [] },
  teachingGroup('undergraduate', 'under', ['U', 'ADULT']),
  teachingGroup('music_instrument', 'music_instrument', idsOf(musicStudentLevel)),
  teachingGroup('langauge', 'langauge', idsOf(languageStudentLevel)),
];

/** The levels in the given groups, in the order of the table above. */
const getTeachStudentLevel = (groupIds?: readonly string[] | null): string[] =>
  teachStudentLevelData.filter(({ id }) => groupIds?.includes(id)).flatMap(({ levels }) => levels);

/** The larger groups of levels by which tutors are ranked for a student. */
const rankingGroups = [
  { id: 'primary', levels: PRIMARY },
  { id: 'f1-f3', levels: JUNIOR_SECONDARY },
  { id: 'f4-f6', levels: SENIOR_SECONDARY },
  { id: 'international', levels: idsOf(internationalStudentLevel).filter((id) => id !== 'PG') },
] as const;

/**
 * The groups don't overlap, so at most one matches. Levels in none of them, such as `K`, `PG` and
 * `U`, give `all`.
 */
const getTeachStudentLevelGroup = (level: unknown) =>
  rankingGroups.find(({ levels }) => levels.some((id) => sameId(id, level)))?.id ?? 'all';

interface SchoolingItem extends ReferenceItem {
  readonly short: string;
}

/**
 * The short name falls back to the long one. `UG` has both: "大學本科生" and "本科生".
 */
const schooling = (id: string, key: TranslationKey, shortKey = key): SchoolingItem => ({
  id,
  get name() {
    return t(key);
  },
  get short() {
    return t(shortKey);
  },
});

const educationLevelData = [
  schooling('HS', 'PreLoadDataManager.EdLevelData.hs'),
  schooling('DSE', 'PreLoadDataManager.EdLevelData.dse'),
  schooling('HD', 'PreLoadDataManager.EdLevelData.hd'),
  schooling('ASSO', 'PreLoadDataManager.EdLevelData.asso'),
  schooling('UG', 'PreLoadDataManager.EdLevelData.ug_l', 'PreLoadDataManager.EdLevelData.ug_s'),
  schooling('B', 'PreLoadDataManager.EdLevelData.b'),
  schooling('PG', 'PreLoadDataManager.EdLevelData.pg'),
  schooling('PHD', 'PreLoadDataManager.EdLevelData.phd'),
];

/**
 * These ids also occur in `studentLevel`. The tables are searched separately, so the same id can
 * have another name here.
 */
const highSchoolLevelData = [
  schooling('F4', 'PreLoadDataManager.HighSklLevel.f4_s'),
  schooling('F5', 'PreLoadDataManager.HighSklLevel.f5_s'),
  schooling('F6', 'PreLoadDataManager.HighSklLevel.f6_s'),
];

const universityLevelData = [
  ...YEARS.map((year) => schooling(`Y${year}`, `PreLoadDataManager.ULevelData.y${year}`)),
  schooling('Grad', 'PreLoadDataManager.ULevelData.g_l', 'PreLoadDataManager.ULevelData.g_s'),
];

/**
 * Makes a getter for one table: without an id it returns the table, otherwise a name. Unlike
 * `tableGetter` it can choose between two names, and it treats only undefined as no id, so an
 * empty text comes back as an empty text.
 */
const schoolingGetter = (table: readonly SchoolingItem[]) => {
  function getSchooling(): readonly SchoolingItem[];
  function getSchooling(id: string, isShort?: boolean): string;
  function getSchooling(id?: string, isShort = false) {
    return id === undefined ? table : lookup(table, id, isShort ? 'short' : 'name');
  }
  return getSchooling;
};

export const levelData = {
  studentLevel,
  internationalStudentLevel,
  educationLevelData,
  highSchoolLevelData,
  universityLevelData,
  teachStudentLevelData,
  getStudentLevel,
  getLevelOfCase,
  getStudentLevels,
  // This and the next three getters return the shared arrays, not copies, so a caller that sorted
  // or changed one would change it for everybody.
  getStudentLevelArray: () => studentLevel,
  getInternationalStudentLevelArray: () => internationalStudentLevel,
  getPrimaryStudentLevelArray: () => primaryLevels,
  getSecondaryStudentLevelArray: () => secondaryLevels,
  // Searches one table only, so `I1` comes back as `I1`, which tells the caller that it is not a
  // local level.
  getDSEStudentLevel: <Id>(id: Id) => lookup(studentLevel, id, 'name'),
  getInternationalStudentLevel: <Id>(id: Id) => lookup(internationalStudentLevel, id, 'name'),
  getTeachStudentLevelData: tableGetter(teachStudentLevelData, 'name'),
  getTeachStudentLevel,
  getTeachStudentLevelGroup,
  getEducationLevelData: schoolingGetter(educationLevelData),
  getHighSchoolLevelData: schoolingGetter(highSchoolLevelData),
  getUnvisityLevelData: schoolingGetter(universityLevelData),
};
