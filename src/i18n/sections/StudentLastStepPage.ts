/**
 * Invites the student to post a case; \n splits the invitation into two lines.
 */
export const StudentLastStepPage = {
  findTutor: '刊登補習個案，\n合適的導師會主動聯絡你。',
  findNow: '立即尋找導師',
} as const;
