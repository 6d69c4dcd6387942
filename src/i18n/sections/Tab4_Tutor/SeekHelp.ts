/** The support bot. */
export const SeekHelp = {
  seekhelp: '聯絡客服',
} as const;
