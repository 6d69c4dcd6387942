/** Buttons of the platform's messages in a chatroom. */
export const ChatSystemMessage = {
  ScholarshipDistribute: { getScholarship: '領取獎學金', gotScholarship: '已領取' },
} as const;
