/**
 * Confirms that an application was submitted and awaits approval, with an edit label.
 */
export const TutorPremiumSuccess = {
  title: '已提交申請',
  success_desp: '我們會盡快審核你的資料',
  edit_info: '修改資料',
} as const;
