/**
 * The note before a refusal that counts towards the monthly limit. Each paragraph is put together from its `pre`, `hl`
 * and `suf`.
 */
export const TutorRejectCaseQuotaView = {
  limit_pre:
    '為確保平台用戶有良好的配對體驗，導師每月只有3次可拒絕請求的機會。 如達到3次，導師將不會收到學生主動邀請的補習請求達15天，',
  limit_hl: '但仍可自行申請補習。',
  exempt_pre: '如該補習請求是學生邀請，而時數/地點/ 要求時間與導師',
  exempt_hl: '當時',
  exempt_suf: '設定的不吻合，則不計算在內。',
  advice_pre: '請設置',
  advice_hl: '個人主頁內「補習」頁面、設定',
  advice_suf: '以提升合適的補習請求的準確度。',
  left: '可拒絕請求次數：{{value}}',
} as const;
