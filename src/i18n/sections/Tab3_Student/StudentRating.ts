/**
 * The key has a capital S, and lookups are case-sensitive.
 */
export const StudentRating = {
  Skip: '略過',
} as const;
