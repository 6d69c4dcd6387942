/** The fee scheme in the tutor's account: each heading is followed by its explanation. */
export const NewPriceModal = {
  detail: '收費詳情',
  r1: '第2課48小時後收費',
  r2: '確認補習後，學生會先向平台預付首2堂學費。第2堂完成48小時後，如已付學費少於平台費，導師須補回差額；如多於平台費，餘款會存入導師帳戶。',
  r3: '平台使用費',
  r4: '平台費用於維持平台運作，並為用戶提供全天候支援。',
  r5: '提升曝光率',
  r6: '已綁定信用卡的導師可即時聯絡任何學生，在學生的搜尋結果中排名亦會較前。',
  fix: '固定收費',
  r7: '金額數目視乎導師申請的補習類別而定。',
  '7day': '7天入帳',
  acc: '「帳戶」>「提取餘額」',
  r8: '選擇提款金額並提交，7個工作天內入帳。',
} as const;
