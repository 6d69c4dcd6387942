/** The three advantages of adding a card. `phrase3` and `phrase6` are highlighted. */
export const BindCardAdvantage = {
  phrase0: '綁定信用卡的三大好處',
  phrase1: '申請會優先向學生展示，配對成功率提升',
  phrase2: '申請個案',
  phrase3: '毋須存入按金',
  phrase4: '，資金更靈活。',
  phrase5: '只在',
  phrase6: '成功配對後',
  phrase7: '才收取平台費，綁卡本身不收費，但之前欠繳的平台費會即時扣除。',
} as const;
