/** The case as its chatroom shows it to the tutor. */
export const TutorCaseInfo = {
  final: '配對成功後的平台費用：',
} as const;
