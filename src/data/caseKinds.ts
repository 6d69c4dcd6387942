export const CaseType = {
  ordinary: 0,
  shortTermCourse: 1,
  olderFixedCharge: 2,
  premiumTutor: 3,
  quickMatch: 4,
  /** What students post with the app today. */
  fixedCharge: 5,
  coursePayment: 6,
  /** Only used by coupons, for any kind of case. */
  any: 7,
  /** Matched by customer service. */
  manual: 8,
} as const;
export type CaseType = (typeof CaseType)[keyof typeof CaseType];

/** `TutorialMode1` of a case. */
export const LessonPlace = { studentHome: 0, elsewhere: 1, either: 2, online: 3 } as const;

/** `TutorialMode2` of a case. */
export const LessonMode = { oneToOne: 0, group: 1 } as const;

/** `TimeMode`: with "weekly" the lesson times are in `Time`, with "dates" in `LessonSchedule`. */
export const TimeMode = { notChosen: -1, weekly: 0, dates: 1 } as const;
