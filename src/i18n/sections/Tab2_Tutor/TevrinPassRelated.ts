/** Using a pass to open a chat at once. */
export const TevrinPassRelated = {
  chatNow: '立即對話',
  aware: '請注意',
  comfirmUseTevrinPass: '確定使用一張Tevrin Pass 與學生立即對話？現有數量：',
  goUsePriorityPass: '確定使用優先通行證與學生立即對話？',
  goUsePriorityPass2: '通行證使用後不會退回',
  cannotopenchatrom: '未能開啟聊天室',
  bindCard: '綁定信用卡',
  sorryTooSlow: '很抱歉，另一位導師已搶先與學生對話。你仍可發送申請。',
  completeProfile: '使用Tevrin Pass 前請先完整個人主頁！以下未填寫：',
  gaps: {
    institution: '院校',
    education: '教育程度',
    school: '就讀中學',
    major: '主修科目',
    years: '教學年資',
    subjects: '專補科目',
    levels: '專補年級',
    areas: '任教地區',
    results: '學歷成績',
  },
} as const;
