/*
 * Answers small questions about a case's subjects by handing them to the shared subject tools.
 */
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isSkill } from '@/data/subjects';
import { getNumLangNeeded } from '@/tools/subjects';

export const MOST_SUBJECTS = 2;

/**
 * Asks about one subject at a time; the exam type counts too.
 */
export const needsLanguage = (subject: string, examType: string): boolean =>
  getNumLangNeeded(examType, [subject]) > 0;

/** True for instruments and languages, which have grades instead of school years. */
export const hasSkill = (subjects: readonly string[]): boolean => subjects.some(isSkill);

/**
 * Wraps the subject in a minimal record for the shared getter. A missing name becomes an empty
 * string.
 */
export const longSubjectName = (subject: string, Subject_Other: string | null, ExamType: string): string =>
  PreLoadDataManager.getSubjectNameInternational(
    { Subject: [subject], Subject_Other, ExamType },
    0,
    false,
    true,
  ) ?? '';
