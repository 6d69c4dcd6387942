export const Discountcode = { authority: '請在設定允許使用相機及相片', toSetting: '前往設定' } as const;
