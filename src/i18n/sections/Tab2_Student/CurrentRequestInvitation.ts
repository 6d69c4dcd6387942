/** Choosing the request into which a tutor is invited. */
export const CurrentRequestInvitation = {
  phrase0: '請選擇補習請求以邀請',
  tutor: '導師',
  opennew: '建立新請求',
} as const;
