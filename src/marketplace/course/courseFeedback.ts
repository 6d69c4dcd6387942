/** The storage key for the feedback on an ended course: a `CourseFeedback`, or nothing while none is due. */
export const LIVE_COURSE_COMMENT = 'LIVE_COURSE_COMMENT';

export const CourseFeedback = { due: 1, opened: 2 } as const;

/** The storage key that is set once the student has opened the feedback form from a course's page. */
export const LIVE_COURSE_COMMENTED = 'LIVE_COURSE_COMMENTED';
