/** How a short-term course is matched. */
export const CourseListPage = {
  findstep: '私補課程配對流程',
  step1: '導師申請個案或接受邀請',
  step2: '雙方在聊天室商議細節',
  step3: '確認學費及每堂的上課時間',
  step4_pre: '學生',
  step4_hl: '預繳整期學費',
  step4_suf: '予平台',
  step4_remark: '首堂前24小時起可看到對方的電話號碼',
  step5: '導師按時上課並簽到',
  step5_remark: '每堂完成後在聊天室簽到',
  step6: '平台扣除平台費後發放學費',
} as const;
