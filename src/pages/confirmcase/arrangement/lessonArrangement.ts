import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { isGroupCase, isHourly, lessonHours, type SomeCase } from '@/marketplace/case/caseRules';
import type { LessonDateTime } from '@/net/records';

/** The lessons that one side is about to propose. */
export interface LessonArrangement {
  price: number;
  /** Undefined only for a course that is saved without a lesson. */
  firstLessonTime?: number;
  hourPerLesson: number;
  lessonGroup: LessonDateTime[];
  numOfClass?: number;
  /** True when the terms are only saved, not proposed. */
  isSaveOnly?: boolean;
}

/** How long a lesson may be, in the unit of the case's `HourPerLesson`. */
export const lengthRange = (record: SomeCase, mostHours = 7) =>
  isHourly(record)
    ? { minimumValue: 1, maximumValue: mostHours, step: 0.5 }
    : {
        minimumValue: 1,
        maximumValue: Math.floor(mostHours / lessonHours({ ...record, HourPerLesson: 1 })),
        step: 1,
      };

export const lessonAt = (Time: number): LessonDateTime => ({
  Time,
  isShowConfirmation: false,
  isTutorConfirm: false,
});

/** The lowest fee that may be agreed for the case. */
export const minPriceOf = (record: SomeCase): number =>
  PreLoadDataManager.getLevelMinPrice(record.Level, !isGroupCase(record));
