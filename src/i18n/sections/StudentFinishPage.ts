/** The pictures at the end of a sign-up. */
export const StudentFinishPage = {
  secremain: ' 秒後可略過',
  clickSkip: '略過',
} as const;
