/** The rules of the student's check-in. */
export const DailyCheckinRules = {
  title: '簽到規則',
  '1content': '登入後打開簽到頁即會自動簽到，每天一次，以香港時間計算。',
  '2content': '連續簽到第1至5天每天可獲1個金幣，第6及7天每天可獲5個金幣。',
  '3content': '完成7天或中斷簽到後，會由第1天重新計算；已獲得的金幣不受影響。',
  '4content': '金幣可用作兌換獎賞，不能兌換現金或轉讓。獎賞一經兌換，不能取消。',
} as const;
