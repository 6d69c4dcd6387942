/** Choosing one of the own cases, into which a tutor is invited. */
export const CurrentRequestInvitation = {
  opennew: '建立新個案',
  phrase0: '請選擇補習請求以邀請',
  tutor: '導師',
} as const;
