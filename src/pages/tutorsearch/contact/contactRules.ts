import { getTutorPriceFromPriceSetting } from '@/data/fees';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { TutorRecord } from '@/net/records';
import { kindOfLevel } from '../subjectKinds';

const SKILL_PRICE = 90;

/** The lessons that a student wants from a tutor. */
export interface ContactChoice {
  /** 0 for one-to-one lessons, 1 for a group. */
  tutorialMode2: number;
  /** The size of the group. */
  tutorialMode3: number;
  studentLevel: string;
  defaultPrice?: number;
}

/** The hourly price when the tutor's `PriceSetting` has none. */
export const basePrice = (
  tutor: TutorRecord,
  { musicMode, music_expected_salary, languageMode }: TutorInfoParams,
) => {
  if (musicMode) return music_expected_salary ?? SKILL_PRICE;
  return languageMode ? (tutor.Language_Tutor_Info?.salary ?? SKILL_PRICE) : tutor.expected_salary;
};

/** The price that the sheet shows: for one student, and never below the level's minimum; -1 if there is none. */
export const shownPrice = (tutor: TutorRecord, params: TutorInfoParams, level?: string): number =>
  (tutor.expected_salary ?? 0) > 0
    ? getTutorPriceFromPriceSetting(tutor.PriceSetting, level, basePrice(tutor, params))
    : -1;

/** The price with which the new case starts; undefined when the tutor has no price at all. */
export const offeredPrice = (
  tutor: TutorRecord,
  params: TutorInfoParams,
  level: string,
  isGroup: boolean,
): number | undefined => {
  const base = basePrice(tutor, params) || undefined;
  if (params.musicMode || params.languageMode) return base;
  const table = tutor.PriceSetting ?? {};
  const own = table[level];
  if (own) return (isGroup ? own.group : own.individual) || base;
  const prices = [base, ...Object.values(table).flatMap((pair) => [pair.individual, pair.group])].flatMap(
    (price) => price || [],
  );
  return prices.length > 0 ? Math.min(...prices) : undefined;
};

/** The subject of the search, or "" when the level belongs to another exam system. */
export const carriedSubject = ({ subject = null, examType }: TutorInfoParams, level: string) =>
  Boolean(examType) === (kindOfLevel(level) === 'international') ? subject : '';
