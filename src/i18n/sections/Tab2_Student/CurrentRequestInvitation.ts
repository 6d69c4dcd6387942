/** Choosing among the student's own cases. */
export const CurrentRequestInvitation = {
  opennew: '建立新個案',
} as const;
