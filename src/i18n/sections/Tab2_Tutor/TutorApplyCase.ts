/** Applying to a case. */
export const TutorApplyCase = {
  '45mins': '45分鐘',
} as const;
