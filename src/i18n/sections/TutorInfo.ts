/**
 * Stands in where a person's name isn't shown.
 */
export const TutorInfo = {
  anonymous: '匿名',
} as const;
