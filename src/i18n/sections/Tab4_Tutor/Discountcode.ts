/**
 * Texts for redeeming a discount code and for allowing camera and photos.
 */
export const Discountcode = {
  redeem: '兌換優惠碼',
  toCheck: '前往查看',
  authority: '請在設定允許使用相機及相片',
  toSetting: '前往設定',
} as const;
