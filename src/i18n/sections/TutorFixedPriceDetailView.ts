/**
 * The table of fixed platform fees. The answer to `feeWhen` is put together from the texts with `pre`, `pre_hl`, `suf`
 * and `hl`.
 */
export const TutorFixedPriceDetailView = {
  desp: '平台費為固定收費，按學生級別及補習類別計算：',
  title_individual: '一對一',
  title_group: '小組',
  header_level: '級別',
  header_price_individual: '平台費',
  header_price_group: '平台費(每人)',
  header_local: '本地試',
  header_international: '國際試',
  header_music: '樂器類',
  header_language: '語言類',
  level_U: '大專以上/ 成人',
  level_PG_individual: 'Playgroup 至 Year 6',
  level_PG_group: 'Playgroup 至 Year 13',
  level_I7: 'Year 7 至 Year 13',
  level_instrument: '樂器',
  level_none: '無經驗-1級',
  level_language: '語言',
  level_other: '其他項目',
  remark1: '*如個案涉及多個類別，將以收費較高的類別計算',
  remark2: '*暑假期間以升班後的年級計算',
  feeWhen: '平台費何時扣除？',
  feeWhenAns_pre: '學生會先向平台預付2堂學費。如學費少於平台費，差額將於',
  feeWhenAns_pre_hl: '第1堂7日後',
  feeWhenAns_suf: '從導師錢包餘額或已綁定的信用卡扣除。平台費扣除後恕不退還，',
  feeWhenAns_hl: '如有任何問題，請於扣款前聯絡平台客服。',
} as const;
