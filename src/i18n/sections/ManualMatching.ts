/** Cases that customer service matches. The sentence about the fee is `fee_pre`, `fee_hl` and `fee_suf` in a row. */
export const ManualMatching = {
  tag: '客服配對',
  what: '「客服配對」是指由Tevrin 客服專員協助配對促進個案，為導師更快更易配對學生。導師不需要使用舊有聊天室功能，只需要與Tevrin 客服專員溝通加快個案配對。',
  reminder1: '此乃「客服配對」個案，會由Tevrin 客服專員協助配對，為導師更快更易配對學生。',
  reminder2: '導師不需要使用舊有聊天室對話功能，只需要與Tevrin 客服專員溝通加快個案配對。',
  fee_pre: '「客服配對」個案收費為',
  fee_hl: '兩堂學費',
  fee_suf: '。',
} as const;
