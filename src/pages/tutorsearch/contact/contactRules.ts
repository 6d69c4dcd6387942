import { getTutorPriceFromPriceSetting, pricesIn } from '@/data/fees';
import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import type { TutorRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { kindOfLevel, readLevel } from '../subjectKinds';

/** The lessons that a student wants from a tutor. */
export interface ContactChoice {
  /** 0 for one-to-one lessons, 1 for a group. */
  tutorialMode2: number;
  /** The size of the group. */
  tutorialMode3: number;
  studentLevel: string;
  /** What the tutor takes for these lessons; undefined if the tutor has no price at all. */
  defaultPrice?: number;
}

/**
 * The level that the profile was opened for, or else the student's own, which says nothing about instruments and
 * languages. Worked out at each render: a profile opened by a link may show before the student's own level is known.
 */
export const proposedLevel = ({ level, musicMode, languageMode }: TutorInfoParams): string | undefined =>
  readLevel(level) ?? (musicMode || languageMode ? undefined : readLevel(AppStatusManager.getStudentLevel()));

/** What a tutor without a rate of their own takes for an hour of music or of a language. */
const SKILL_PRICE = 90;

/** The hourly price of lessons that `PriceSetting` doesn't name. */
const basePrice = (tutor: TutorRecord, { musicMode, languageMode }: TutorInfoParams): number | undefined => {
  if (musicMode) return SKILL_PRICE;
  return languageMode ? (tutor.Language_Tutor_Info?.salary ?? SKILL_PRICE) : tutor.expected_salary;
};

/** The price that the sheet shows: one-to-one, and never below the level's minimum. -1 if the price is negotiable. */
export const shownPrice = (tutor: TutorRecord, params: TutorInfoParams, level?: string): number =>
  (tutor.expected_salary ?? 0) > 0
    ? getTutorPriceFromPriceSetting(tutor.PriceSetting, level, basePrice(tutor, params))
    : -1;

/** The price with which the new case starts: the level's own, for a group that of a group, or else the lowest. */
export const offeredPrice = (
  tutor: TutorRecord,
  params: TutorInfoParams,
  level: string,
  isGroup: boolean,
): number | undefined => {
  const base = basePrice(tutor, params) || undefined;
  if (params.musicMode || params.languageMode) return base;
  const own = tutor.PriceSetting?.[level];
  if (own) return (isGroup ? own.group : own.individual) || base;
  const prices = [...(base ? [base] : []), ...pricesIn(tutor.PriceSetting)];
  return prices.length > 0 ? Math.min(...prices) : undefined;
};

/** The exam system of the new case: for an international level that of the profile's search, if there was one. */
export const carriedExam = ({ examType }: TutorInfoParams, level: string): string | undefined =>
  kindOfLevel(level) === 'international' ? (examType ?? undefined) : '';

/** The subject of the search, or "" when the level belongs to another exam system. */
export const carriedSubject = ({ subject = null, examType }: TutorInfoParams, level: string) =>
  Boolean(examType) === (kindOfLevel(level) === 'international') ? subject : '';
