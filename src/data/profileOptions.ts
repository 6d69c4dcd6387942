/*
 * Holds the fixed choices of a profile and turns stored ids into the texts shown for them. Each
 * choice is a row with an id and a name, and the getters pass the tables to the shared lookup
 * helpers. The lists of work statuses, IELTS scores and famous schools have no ids; their texts
 * are put together on each call. Everything leaves through one object, as raw tables and as
 * getters.
 */
import { t } from '@/i18n/Translations';
import type * as StringTableZhHk from '@/i18n/zh_hk';
import { isMissing, item, lookup, type ReferenceItem, sameId, tableGetter } from './lookup';
import { secondarySchoolData } from './schools';

type Texts = (typeof StringTableZhHk)['PreLoadDataManager'];

/** The sex that a case or a search asks for. */
const sexList = [
  item('Both', 'PreLoadDataManager.Sex.both'),
  item('M', 'PreLoadDataManager.Sex.M'),
  item('F', 'PreLoadDataManager.Sex.F'),
];

/** A person's own sex. */
const sexTutorList = [item('M', 'PreLoadDataManager.Sex.M'), item('F', 'PreLoadDataManager.Sex.F')];

const langList = [
  item('chi', 'PreLoadDataManager.Paper.chinese'),
  item('en', 'PreLoadDataManager.Paper.eng'),
];

/**
 * The ids are numbers and need not equal the row's position: in tutorialMode1 id 2 comes first.
 */
type TutorialModes = readonly ReferenceItem<number>[];

/** Where lessons take place. */
const tutorialMode1: TutorialModes = [
  item(2, 'PreLoadDataManager.TutorialMode1.both'),
  item(0, 'PreLoadDataManager.TutorialMode1.visit'),
  item(1, 'PreLoadDataManager.TutorialMode1.novisit'),
  item(3, 'PreLoadDataManager.TutorialMode1.online'),
];

const tutorialMode2: TutorialModes = [
  item(0, 'PreLoadDataManager.TutorialMode2.indiv'),
  item(1, 'PreLoadDataManager.TutorialMode2.group'),
];

/**
 * The mode with this id, or the list of all modes if there is none. That list has no `name`, so nothing is shown for
 * it.
 */
type ModeOrAll = ReferenceItem<number> | (TutorialModes & { readonly name?: undefined });

function getTutorialModelOne(): TutorialModes;
function getTutorialModelOne(id: unknown): ModeOrAll;
function getTutorialModelOne(id?: unknown): ModeOrAll {
  // Searches by id: 3 finds the online row, while 5 or no argument finds nothing and yields the
  // whole list.
  return tutorialMode1.find((mode) => sameId(mode.id, id)) ?? tutorialMode1;
}

function getTutorialModelTwo(): TutorialModes;
function getTutorialModelTwo(position: number): ModeOrAll;
/**
 * Takes a position, not an id; the two agree here only while the rows stay in the order 0, 1. The
 * default -1 matches no element, so a call without argument yields the list.
 */
function getTutorialModelTwo(position = -1): ModeOrAll {
  return tutorialMode2[position] ?? tutorialMode2;
}

const yearsOfTeaching = (id: string, years: string): ReferenceItem => ({
  id,
  // Joins the number and the translated unit on each read: '6-10' becomes 6-10年 in Chinese.
  get name() {
    return `${years}${t('PreLoadDataManager.teachExpData.yr')}`;
  },
});

/**
 * The first and last ids, '<1' and '>20', carry no 'yr' ending, unlike those between, such as
 * '6-10yr'.
 */
const teachExpData = [
  item('<1', 'PreLoadDataManager.teachExpData.less1yr'),
  ...['1', '2', '3', '4', '5', '6-10', '11-15', '16-20'].map((years) => yearsOfTeaching(`${years}yr`, years)),
  item('>20', 'PreLoadDataManager.teachExpData.over20yr'),
];

interface UniversityItem extends ReferenceItem {
  readonly shortForm: string;
}

/**
 * The short form is the id unless a third argument replaces it, as UOWCHK does for CCCU. Assigning
 * onto the item keeps its accessors, where a spread would read them once and store the result.
 */
const university = (id: string, name: keyof Texts['Uni'], shortForm = id): UniversityItem =>
  Object.assign(item(id, `PreLoadDataManager.Uni.${name}`), { shortForm });

const universitySchoolData = [
  university('HKU', 'hku'),
  university('ZOVO', 'cu'),
  university('HKUST', 'ust'),
  university('PolyU', 'poly'),
  university('LingU', 'lu'),
  university('CityU', 'cityu'),
  university('HKBU', 'bu'),
  university('HKSYU', 'syu', 'HKYSU'),
  university('EdUHK', 'eu', 'EDUHK'),
  university('OUHK', 'ou'),
  university('HSU', 'hsu'),
  university('IVE', 'ive'),
  university('THEi', 'iht'),
  university('CHCHE', 'zhu'),
  university('CIHE', 'ihe'),
  university('TWC', 'dhc'),
  university('NY', 'ny'),
  university('HKCT', 'hkct'),
  university('HKAPA', 'apa'),
  university('HKUSPACE', 'hkuspace'),
  university('PolyU_HKCC', 'poly_hkcc'),
  university('PolyU_SPEED', 'poly_speed'),
  university('CCCU', 'cccu', 'UOWCHK'),
  university('Other', 'other'),
];

/**
 * The literal types let the keys built from these words be checked against the text table.
 */
const WORK_STATUSES = ['std', 'fullTutor', 'cTutor', 'retire', 'work', 'wait'] as const;

const IELTS_SCORES = ['5.5', '6', '6.5', '7', '7.5', '8', '8.5', '9'];

const FAMOUS_SCHOOLS = [
  'diog',
  'wyc',
  'stPaulCo',
  'lasa',
  'wyckl',
  'wychk',
  'stMary',
  'king',
  'diob',
  'stPaul',
] as const;

/**
 * What an empty id means depends on the getter: getSexTutorList('') gives the whole list, but
 * getTeachExpData(''), built with isMissing, gives ''.
 */
export const profileOptionData = {
  sexList,
  sexTutorList,
  langList,
  tutorialMode1,
  tutorialMode2,
  teachExpData,
  universitySchoolData,
  getSexList: () => sexList,
  getSexTutorList: tableGetter(sexTutorList, 'name'),
  getSexData: <Id>(id: Id) => lookup(sexList, id, 'name'),
  getLangList: () => langList,
  getLangData: <Id>(id: Id) => lookup(langList, id, 'name'),
  getTutorialModelOne,
  getTutorialModelTwo,
  getTutorialModeOneData: <Id>(id: Id) => lookup(tutorialMode1, id, 'name'),
  getTutorialModeTwoData: <Id>(id: Id) => lookup(tutorialMode2, id, 'name'),
  getTeachExpData: tableGetter(teachExpData, 'name', isMissing),
  getUniversitySchoolData: tableGetter(universitySchoolData, 'name', isMissing),
  getUniversityShortForm: <Id>(id: Id) => lookup(universitySchoolData, id, 'shortForm'),
  getSecondarySchoolData: () => secondarySchoolData,
  /** Tutors' records store the texts of these three lists, not ids. */
  getWorkStatusData: () => WORK_STATUSES.map((status) => t(`PreLoadDataManager.workStatusData.${status}`)),
  // The entry for having no score must stay last and equal the text that records are compared
  // with.
  getIELTSData: () => [...IELTS_SCORES, t('PreLoadDataManager.ieltsLevelData.notsuit')],
  getFamousSecondarySchool: () =>
    FAMOUS_SCHOOLS.map((school) => t(`PreLoadDataManager.FamousSecSchool.${school}`)),
};
