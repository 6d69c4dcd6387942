/*
 * Answers what a lesson may cost and what the platform charges for it, from constant tables with
 * one row per level. Each query picks a table by subject and case type, then a row by level, then
 * the fees for one-to-one or group lessons. The queries differ in how they treat a level without a
 * row: some give null or 'N/A', others fall back to the row 'other', so they can't be swapped
 * freely. Separate from these tables, a case can also be given the label of an older fee category.
 */
import { t } from '@/i18n/Translations';
import { CaseType } from './caseKinds';
import { levelData } from './levels';
import { lookup, type ReferenceItem, sameId } from './lookup';
import { INTERNATIONAL_EXAMS } from './subjects';

/** Fees in whole Hong Kong dollars; for group lessons, per student. */
interface LessonFees {
  /** What the tutor pays the platform for a matched case, once. Short-term courses have no such charge. */
  readonly charge?: number;
  /** The suggested fee for an hour. */
  readonly default: readonly [low: number, high: number];
  /** The lowest fee for an hour. */
  readonly min: number;
}

/**
 * `feesOf` picks `single` or `group` by field name: one-to-one lessons use the first, group
 * lessons the second.
 */
interface PriceLevelRow {
  readonly id: string;
  readonly single: LessonFees;
  readonly group: LessonFees;
}

/**
 * In table order: one-time charge, hourly range, hourly minimum. For F2 one to one, `fees(580,
 * [180, 260], 120)` means a charge of 580, a suggested 180 to 260 an hour and no less than 120.
 */
const fees = (charge: number, suggested: LessonFees['default'], min: number): LessonFees => ({
  charge,
  default: suggested,
  min,
});

/**
 * Leaves `charge` out instead of setting it to 0, so that a query for it gives null, "no such
 * charge", and not a free match.
 */
const shortTermFees = (suggested: LessonFees['default'], min: number): LessonFees => ({
  default: suggested,
  min,
});

/** For subjects that don't follow school levels, and for levels without a row. */
const OTHER: PriceLevelRow = {
  id: 'other',
  single: fees(300, [140, 300], 100),
  group: fees(250, [120, 170], 100),
};

/**
 * The general table, used unless the subject or the case type asks for another. `OTHER` is
 * included as a row so that it can also be found by its id. The level 'none' has a row of its own
 * and so doesn't fall back to `OTHER`.
 */
const flexibleSalaryData: readonly PriceLevelRow[] = [
  { id: 'K', single: fees(230, [120, 180], 100), group: fees(150, [100, 150], 100) },
  { id: 'P1', single: fees(400, [140, 180], 110), group: fees(200, [110, 160], 110) },
  { id: 'P2', single: fees(450, [150, 200], 110), group: fees(230, [110, 160], 110) },
  { id: 'P3', single: fees(450, [150, 200], 110), group: fees(250, [110, 160], 110) },
  { id: 'P4', single: fees(450, [160, 220], 120), group: fees(280, [120, 160], 120) },
  { id: 'P5', single: fees(500, [160, 230], 120), group: fees(300, [120, 170], 120) },
  { id: 'P6', single: fees(530, [170, 230], 120), group: fees(300, [120, 170], 120) },
  { id: 'F1', single: fees(530, [180, 250], 120), group: fees(350, [120, 170], 120) },
  { id: 'F2', single: fees(580, [180, 260], 120), group: fees(350, [120, 170], 120) },
  { id: 'F3', single: fees(600, [190, 270], 120), group: fees(350, [130, 180], 120) },
  { id: 'F4', single: fees(600, [190, 280], 130), group: fees(370, [140, 220], 130) },
  { id: 'F5', single: fees(630, [200, 290], 130), group: fees(400, [150, 220], 130) },
  { id: 'F6', single: fees(650, [200, 280], 150), group: fees(420, [160, 220], 130) },
  { id: 'PG', single: fees(250, [160, 210], 160), group: fees(200, [160, 210], 160) },
  { id: 'I0', single: fees(250, [160, 210], 160), group: fees(200, [160, 210], 160) },
  { id: 'I1', single: fees(300, [160, 210], 160), group: fees(250, [160, 210], 160) },
  { id: 'I2', single: fees(350, [160, 210], 160), group: fees(250, [160, 210], 160) },
  { id: 'I3', single: fees(350, [160, 210], 160), group: fees(250, [160, 210], 160) },
  { id: 'I4', single: fees(350, [160, 210], 160), group: fees(250, [160, 210], 160) },
  { id: 'I5', single: fees(400, [180, 230], 160), group: fees(300, [160, 210], 160) },
  { id: 'I6', single: fees(400, [180, 230], 160), group: fees(300, [160, 210], 160) },
  { id: 'I7', single: fees(400, [190, 240], 160), group: fees(300, [170, 220], 160) },
  { id: 'I8', single: fees(450, [200, 250], 160), group: fees(350, [180, 230], 160) },
  { id: 'I9', single: fees(450, [210, 260], 160), group: fees(350, [190, 240], 160) },
  { id: 'I10', single: fees(500, [220, 270], 160), group: fees(350, [200, 250], 160) },
  { id: 'I11', single: fees(530, [230, 280], 160), group: fees(400, [210, 260], 160) },
  { id: 'I12', single: fees(530, [240, 290], 160), group: fees(400, [220, 270], 160) },
  { id: 'I13', single: fees(630, [250, 300], 160), group: fees(400, [230, 280], 160) },
  { id: 'none', single: fees(250, [220, 270], 150), group: fees(150, [190, 240], 120) },
  { id: 'L1', single: fees(250, [220, 270], 150), group: fees(150, [190, 240], 120) },
  { id: 'L2', single: fees(300, [230, 260], 150), group: fees(250, [200, 250], 120) },
  { id: 'L3', single: fees(300, [240, 270], 150), group: fees(300, [210, 260], 120) },
  { id: 'L4', single: fees(500, [250, 300], 150), group: fees(300, [220, 270], 120) },
  { id: 'L5', single: fees(600, [260, 310], 150), group: fees(400, [230, 280], 120) },
  { id: 'L6', single: fees(600, [270, 320], 150), group: fees(400, [240, 290], 120) },
  { id: 'L7', single: fees(700, [370, 420], 150), group: fees(500, [340, 390], 120) },
  { id: 'L8', single: fees(800, [420, 470], 200), group: fees(500, [390, 440], 150) },
  { id: 'L8above', single: fees(800, [470, 520], 200), group: fees(500, [440, 490], 150) },
  { id: 'primary', single: fees(300, [220, 270], 150), group: fees(250, [190, 240], 120) },
  { id: 'intermediate', single: fees(400, [320, 370], 200), group: fees(400, [270, 320], 160) },
  { id: 'advanced', single: fees(500, [420, 470], 300), group: fees(500, [340, 390], 250) },
  { id: 'U', single: fees(500, [220, 320], 150), group: fees(420, [170, 220], 150) },
  { id: 'ADULT', single: fees(500, [230, 330], 150), group: fees(420, [170, 220], 150) },
  { id: 'ielts', single: fees(500, [240, 300], 180), group: fees(500, [200, 250], 150) },
  OTHER,
];

/** For cases with the subject `english_overall`. */
const flexibleSalaryDataEnglish: readonly PriceLevelRow[] = [
  { id: 'K', single: fees(230, [120, 180], 100), group: fees(150, [100, 150], 100) },
  { id: 'P1', single: fees(400, [170, 230], 170), group: fees(200, [170, 230], 170) },
  { id: 'P2', single: fees(450, [170, 230], 170), group: fees(230, [170, 230], 170) },
  { id: 'P3', single: fees(450, [170, 230], 170), group: fees(250, [170, 230], 170) },
  { id: 'P4', single: fees(450, [180, 290], 180), group: fees(280, [180, 290], 180) },
  { id: 'P5', single: fees(500, [180, 290], 180), group: fees(300, [180, 290], 180) },
  { id: 'P6', single: fees(530, [180, 290], 180), group: fees(300, [180, 290], 180) },
  { id: 'F1', single: fees(530, [200, 300], 200), group: fees(350, [200, 300], 200) },
  { id: 'F2', single: fees(580, [200, 300], 200), group: fees(350, [200, 300], 200) },
  { id: 'F3', single: fees(600, [200, 300], 200), group: fees(350, [200, 300], 200) },
  { id: 'F4', single: fees(600, [220, 280], 220), group: fees(370, [220, 280], 220) },
  { id: 'F5', single: fees(630, [220, 280], 220), group: fees(400, [220, 280], 220) },
  { id: 'F6', single: fees(650, [220, 280], 220), group: fees(420, [220, 280], 220) },
];

/** For short-term courses. */
const flexibleSalaryDataShortTerm: readonly PriceLevelRow[] = [
  { id: 'PG', single: shortTermFees([100, 150], 100), group: shortTermFees([70, 120], 70) },
  { id: 'K', single: shortTermFees([120, 150], 120), group: shortTermFees([90, 120], 90) },
  { id: 'P1', single: shortTermFees([130, 160], 130), group: shortTermFees([100, 130], 100) },
  { id: 'P2', single: shortTermFees([130, 170], 130), group: shortTermFees([100, 140], 100) },
  { id: 'P3', single: shortTermFees([140, 180], 140), group: shortTermFees([110, 150], 110) },
  { id: 'P4', single: shortTermFees([140, 190], 140), group: shortTermFees([110, 160], 110) },
  { id: 'P5', single: shortTermFees([150, 200], 150), group: shortTermFees([120, 170], 120) },
  { id: 'P6', single: shortTermFees([150, 200], 150), group: shortTermFees([120, 170], 120) },
  { id: 'F1', single: shortTermFees([150, 210], 150), group: shortTermFees([120, 180], 120) },
  { id: 'F2', single: shortTermFees([150, 220], 150), group: shortTermFees([120, 190], 120) },
  { id: 'F3', single: shortTermFees([160, 230], 160), group: shortTermFees([130, 200], 130) },
  { id: 'F4', single: shortTermFees([170, 240], 170), group: shortTermFees([140, 210], 140) },
  { id: 'F5', single: shortTermFees([180, 250], 180), group: shortTermFees([150, 220], 150) },
  { id: 'F6', single: shortTermFees([190, 260], 190), group: shortTermFees([160, 230], 160) },
  { id: 'U', single: shortTermFees([200, 300], 200), group: shortTermFees([170, 270], 170) },
  { id: 'I1', single: shortTermFees([130, 160], 130), group: shortTermFees([100, 130], 100) },
  { id: 'I2', single: shortTermFees([130, 170], 130), group: shortTermFees([100, 140], 100) },
  { id: 'I3', single: shortTermFees([140, 180], 140), group: shortTermFees([110, 150], 110) },
  { id: 'I4', single: shortTermFees([140, 190], 140), group: shortTermFees([110, 160], 110) },
  { id: 'I5', single: shortTermFees([150, 200], 150), group: shortTermFees([120, 170], 120) },
  { id: 'I6', single: shortTermFees([150, 200], 150), group: shortTermFees([120, 170], 120) },
  { id: 'I7', single: shortTermFees([150, 210], 150), group: shortTermFees([120, 180], 120) },
  { id: 'I8', single: shortTermFees([150, 220], 150), group: shortTermFees([120, 190], 120) },
  { id: 'I9', single: shortTermFees([160, 230], 160), group: shortTermFees([130, 200], 130) },
  { id: 'I10', single: shortTermFees([170, 240], 170), group: shortTermFees([140, 210], 140) },
  { id: 'I11', single: shortTermFees([180, 250], 180), group: shortTermFees([150, 220], 150) },
  { id: 'I12', single: shortTermFees([190, 260], 190), group: shortTermFees([160, 230], 160) },
  { id: 'ADULT', single: shortTermFees([200, 300], 200), group: shortTermFees([170, 270], 170) },
  { id: 'international', single: shortTermFees([180, 300], 130), group: shortTermFees([150, 270], 100) },
  { id: 'other', single: shortTermFees([100, 300], 80), group: shortTermFees([70, 270], 70) },
];

/**
 * One match is enough, whatever other subjects the case has. Missing subjects count as not
 * English.
 */
const isEnglish = (subjects?: readonly string[] | null) => subjects?.includes('english_overall') ?? false;

const isInternationalLevel = (level: unknown) =>
  levelData.internationalStudentLevel.some(({ id }) => sameId(id, level));

/**
 * Only 'international' and 'instrument' affect the fees here; with the other two, the level alone
 * picks the row.
 */
type SubjectCategory = 'other' | 'language' | 'international' | 'instrument';

/**
 * Gives null for a level without a row, and leaves it to each caller whether to fall back. The
 * field names must match those of `PriceLevelRow`.
 */
const feesOf = (table: readonly PriceLevelRow[], level: unknown, isOneToOne: boolean): LessonFees | null =>
  lookup(table, level, isOneToOne ? 'single' : 'group', null);

/** One of a level's fees; null if the table for these lessons has no row for the level. */
const getFlexibleSalary = <Field extends keyof LessonFees>(
  level: unknown,
  field: Field,
  isGroup: boolean,
  category?: SubjectCategory | null,
  caseType?: number | string | boolean | null,
  subjects?: readonly string[] | null,
) => {
  // These categories don't follow the general levels, so their level is ignored and the row
  // 'other' used, unless it is an international one. An instrument case at L3 thus gets 140 to
  // 300, although L3 has a row with 240 to 270. An international case at I5 keeps its 180 to 230.
  const isOutsideScheme =
    (category === 'international' || category === 'instrument') && !isInternationalLevel(level);
  // `Number` lets a case type come as a number, a numeric string or a boolean. An undefined one
  // becomes NaN, which equals nothing, so the general table is used.
  const courseTable =
    Number(caseType) === CaseType.shortTermCourse ? flexibleSalaryDataShortTerm : flexibleSalaryData;
  // English comes before the case type: F2 gives 200 to 300 for a short-term course too, not the
  // 150 to 220 of the short-term table. The English table ends at F6, so 'U' with English gives
  // null here.
  const table = isEnglish(subjects) ? flexibleSalaryDataEnglish : courseTable;
  // Null covers two cases: no row for the level, or a row without the requested field, as with
  // `charge` in the short-term table. The flag is turned round because `feesOf` asks for one to
  // one.
  return feesOf(table, isOutsideScheme ? OTHER.id : level, !isGroup)?.[field] ?? null;
};

/**
 * For callers that must have a number. It reads only the general table, and an unknown level gets
 * the fees of `OTHER`, kept apart for one-to-one and group lessons.
 */
const feesOrOther = (level: unknown, isOneToOne: boolean): LessonFees =>
  feesOf(flexibleSalaryData, level, isOneToOne) ?? (isOneToOne ? OTHER.single : OTHER.group);

/**
 * The price a level starts at, whatever the case type; unlike `getFlexibleSalary`, it always finds
 * one.
 */
const getLevelDefaultPrice = (
  level: unknown,
  isOneToOne: boolean,
  subjects?: readonly string[] | null,
): number => {
  // Null if the case isn't English or the English table lacks the level; both lead to the general
  // table. F2 gives 200 with English and 180 without, while 'U' in a group gives 170 either way.
  const englishFees = isEnglish(subjects) ? feesOf(flexibleSalaryDataEnglish, level, isOneToOne) : null;
  // The first number of the range is its low end.
  return (englishFees ?? feesOrOther(level, isOneToOne)).default[0];
};

/**
 * The lower bound comes from the general table and doesn't depend on the subjects. For F6 it is
 * 150 one to one and 130 in a group; an unknown level gets the 100 of `OTHER`.
 */
const getLevelMinPrice = (level: unknown, isOneToOne: boolean): number => feesOrOther(level, isOneToOne).min;

/**
 * Doesn't fall back to `OTHER`, so a level without a row can be told from one that costs 300.
 * Callers have to handle the text 'N/A' before they calculate with the result.
 */
const getPlatformCharge = (level: unknown, isOneToOne: boolean): number | 'N/A' =>
  feesOf(flexibleSalaryData, level, isOneToOne)?.charge ?? 'N/A';

/**
 * A strict comparison of ids, so null and undefined are never an international exam.
 */
export const isInternationalExam = (examType?: string | null): boolean =>
  INTERNATIONAL_EXAMS.some(({ id }) => id === examType);

/**
 * A set of levels that share one label. Within each of the two lists below no level appears twice,
 * so the order of the categories doesn't affect the result. A level added to two of them would get
 * the first.
 */
interface FeeCategory {
  readonly levels: readonly string[];
  readonly label: string;
  /** The label if `other` is among the subjects. */
  readonly otherLabel?: string;
}

const OTHER_LABEL = '其他[包括語言、樂器等]';

/**
 * International and language levels such as I5 or L3 are in no category, so they get no label
 * unless the exam type provides one. The two highest categories have no special label for 'other'.
 */
const oneToOneCategories: readonly FeeCategory[] = [
  { levels: ['K'], label: '幼稚園', otherLabel: OTHER_LABEL },
  { levels: ['P1', 'P2', 'P3'], label: '小一至小三', otherLabel: OTHER_LABEL },
  { levels: ['P4', 'P5', 'P6'], label: '小四至小六', otherLabel: OTHER_LABEL },
  { levels: ['F1', 'F2', 'F3'], label: '中一至中三', otherLabel: OTHER_LABEL },
  { levels: ['F4', 'F5', 'F6'], label: '中四至中七' },
  { levels: ['U', 'ADULT'], label: '大專以上(包括成人)' },
];

/**
 * Shared by two paths: groups at the levels 'U' and 'ADULT', and groups for an international exam
 * at any level.
 */
const ADULT_GROUP_LABEL = '小組[大專以上、成人、國際試]';

/**
 * Groups are sorted more coarsely than single lessons: K to P6 form one category, and F1 to F6
 * another.
 */
const groupCategories: readonly FeeCategory[] = [
  { levels: ['U', 'ADULT'], label: ADULT_GROUP_LABEL },
  {
    levels: ['K', 'P1', 'P2', 'P3', 'P4', 'P5', 'P6'],
    label: '小組(幼稚園、小學)',
    otherLabel: `小組${OTHER_LABEL}`,
  },
  { levels: ['F1', 'F2', 'F3', 'F4', 'F5', 'F6'], label: '小組補習[中學]' },
];

/** The name of the fee category of a case, for the older fixed charges. Some cases have none. */
const getPriceGroupString = (
  examType: string | null | undefined,
  subjects: readonly string[] | null | undefined,
  level: unknown,
  tutorialMode2: unknown,
): string | undefined => {
  // Mode 1 means a group; a mode that doesn't match it is treated as one to one.
  const isGroup = sameId(tutorialMode2, 1);
  // The exam type decides first, before level and subjects are looked at. IGCSE at F1 gives '國際試'
  // even with the subject 'other', and IB at I5 in a group gets a label although I5 is in no
  // category.
  if (isInternationalExam(examType)) return isGroup ? ADULT_GROUP_LABEL : '國際試';
  const category = (isGroup ? groupCategories : oneToOneCategories).find(({ levels }) =>
    levels.some((id) => sameId(id, level)),
  );
  // Falls through in steps. P6 in a group with 'other' gets the special label; F6 in a group has
  // none, so it keeps '小組補習[中學]'; without a category the result is undefined.
  return (subjects?.includes('other') && category?.otherLabel) || category?.label;
};

/** By how many days a confirmation date can be put off. */
const extendConfirmDate = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(
  (days): ReferenceItem<number> => ({
    id: days,
    // A getter, so the text is looked up at each read. A plain field would fix it when the module
    // loads.
    get name() {
      return `${days}${t('PreLoadDataManager.extendConfirmDate.day')}`;
    },
  }),
);

export const feeData = {
  extendConfirmDate,
  getFlexibleSalary,
  getLevelDefaultPrice,
  getLevelMinPrice,
  getPlatformCharge,
  getPriceGroupString,
  // Hands out the shared array itself, not a copy, so a change made by a caller would show
  // everywhere.
  getExtendConfirmDateArray: () => extendConfirmDate,
};
