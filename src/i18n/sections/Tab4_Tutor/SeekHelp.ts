/** The support bot. */
export const SeekHelp = {
  seekhelp: '尋找協助',
} as const;
