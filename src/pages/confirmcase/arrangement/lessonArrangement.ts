import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isGroupCase, type SomeCase } from '@/marketplace/case/caseRules';
import type { LessonDateTime } from '@/net/records';

/** The lessons that one side is about to propose. */
export interface LessonArrangement {
  price: number;
  /** Absent only from a course that is saved without a lesson. */
  firstLessonTime?: number;
  hourPerLesson: number;
  lessonGroup: LessonDateTime[];
  numOfClass?: number;
  /** It is stored, not proposed. */
  isSaveOnly?: boolean;
}

export const HOURS_RANGE = { minimumValue: 1, maximumValue: 7, step: 0.5 };

export const lessonAt = (Time: number): LessonDateTime => ({
  Time,
  isShowConfirmation: false,
  isTutorConfirm: false,
});

/** The lowest hourly fee that may be agreed for the case. */
export const minPriceOf = (record: SomeCase): number =>
  PreLoadDataManager.getLevelMinPrice(record.Level, !isGroupCase(record));
