import type { TutorInfoParams } from '@/managers/routeParams/tutorsearch';
import { getTutorPrice } from '@/marketplace/tutor/tutorFacts';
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
}

/**
 * The level that the profile was opened for, or else the student's own, which says nothing about instruments and
 * languages. Worked out at each render: a profile opened by a link may show before the student's own level is known.
 */
export const proposedLevel = ({ level, musicMode, languageMode }: TutorInfoParams): string | undefined =>
  readLevel(level) ?? (musicMode || languageMode ? undefined : readLevel(AppStatusManager.getStudentLevel()));

/** The price for each student, as the bar and the sheet show it; -1 until the tutor has loaded. */
export const shownPrice = (
  tutor: TutorRecord,
  { subject }: Pick<TutorInfoParams, 'subject'>,
  level = '',
  groupSize?: number,
): number =>
  tutor.PriceSetting ? getTutorPrice(tutor, { level, subject: subject ?? undefined, groupSize }) : -1;

/** The exam system of the new case: for an international level that of the profile's search, if there was one. */
export const carriedExam = ({ examType }: TutorInfoParams, level: string): string | undefined =>
  kindOfLevel(level) === 'international' ? (examType ?? undefined) : '';

/** The subject of the search, or "" when the level belongs to another exam system. */
export const carriedSubject = ({ subject = null, examType }: TutorInfoParams, level: string) =>
  Boolean(examType) === (kindOfLevel(level) === 'international') ? subject : '';
