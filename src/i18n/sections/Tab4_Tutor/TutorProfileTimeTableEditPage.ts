/**
 * The heading for setting the times at which a tutor can teach.
 */
export const TutorProfileTimeTableEditPage = {
  setClassTime: '設定可補習時間',
} as const;
