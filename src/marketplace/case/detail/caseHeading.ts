/*
 * Turns a case record into the strings of its heading, plus a flag for the tag about old prices.
 * Names of subjects, levels and places come from `PreLoadDataManager`; the flag depends on the
 * user's role and on `AppStatusManager`. Nothing is kept here, so each call works from the record
 * it is given.
 */
import { isInternationalExam } from '@/data/feeTables';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isTutor } from '@/session/role';
import { isLanguageNeutral } from '@/tools/subjects';
import { firstArea, type SomeCase } from '../caseRules';

/** The language of a subject's exam paper, if the student can choose one. */
export const paperLanguage = ({ Lang, ExamType }: SomeCase, subject: string): string | undefined => {
  if (isInternationalExam(ExamType) || isLanguageNeutral(subject)) return undefined;
  // One string applies to all subjects; otherwise it is a map by subject, and a subject missing
  // from it gets no language.
  const language = typeof Lang === 'string' ? Lang : Lang?.[subject];
  return language ? PreLoadDataManager.getLangData(language) : undefined;
};

/** Each subject's long name, broken into lines, with the language of its exam paper. */
export const subjectLabels = ({ Subject = [], ...record }: SomeCase): string[] =>
  Subject.map((subject, index) => {
    const name = PreLoadDataManager.getSubjectNameInternational(
      { ...record, Subject },
      index,
      false,
      true,
      true,
    );
    const language = paperLanguage(record, subject);
    return language ? `${name}\n(${language})` : (name ?? '');
  });

export const examText = ({ ExamType }: SomeCase): string =>
  ExamType === 'GCEAL' ? 'GCE(AL)' : (ExamType ?? '');

export const levelAndDistrictText = (record: SomeCase): string => {
  const { Level, Address } = record;
  const level = PreLoadDataManager.getLevelOfCase(Level);
  const area = firstArea(record);
  if (!area) return level;
  // An `Address` that is a list has its first area named by district; a single one has its own
  // name.
  const place = Array.isArray(Address)
    ? PreLoadDataManager.getDistrictFromLocation(area)
    : PreLoadDataManager.getAddressName(area);
  return [level, place].filter(Boolean).join(' | ');
};

/**
 * A flexible range of 200 and 300 gives "$200-$300". An empty or missing range falls back to
 * `Price`.
 */
export const priceText = ({ ChargeMode, PriceRange, Price }: SomeCase): string =>
  ChargeMode === 'flexible' && PriceRange?.length ? `$${PriceRange[0]}-$${PriceRange[1]}` : `$${Price ?? ''}`;

/** True if a tutor should see that a case is from before the fixed charges. */
export const isShowOldPriceModeTag = ({ isFixedPrice, CreateTime }: SomeCase): boolean => {
  if (!isTutor() || !AppStatusManager.isNewPriceMode()) return false;
  // The record's own flag wins; the creation time decides only when it is undefined.
  if (isFixedPrice !== undefined) return !isFixedPrice;
  return CreateTime !== undefined && CreateTime < AppStatusManager.getFixedPriceStartTime();
};
