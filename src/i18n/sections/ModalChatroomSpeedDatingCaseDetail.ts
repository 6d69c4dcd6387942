/** How a quick match is paid. */
export const ModalChatroomSpeedDatingCaseDetail = {
  phrase1:
    '快速配對會較原定收費低，讓導師能與學生即時對話，Tevrin會按照建議固定收費收取首兩堂學費，請導師在第三堂開始向學生直接收取學費',
  phrase2:
    '注意: 在配對成功前私自聯絡學生，如遭到舉報或系統檢測，導師將會立即被扣除相關平台費並封鎖導師帳戶，以公平保障其他遵守平台守則之導師。',
  phrase3: '為何需要收平台費用?',
  phrase4:
    '導師所支付的平台費用主要用作Tevrin之營運成本，包括技術研發費用、相關第三方技術公司之服務費、學費付款渠道所產生第三方之服務費及 招募新生之市場推廣費等。如導師有任何問題或提議，歡迎聯絡Tevrin客服。',
} as const;
