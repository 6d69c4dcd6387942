/**
 * Reply times with placeholders to fill: with min 5, `minwithin` reads 5分鐘內.
 */
export const ResponseTime = {
  noData: '暫無數據',
  minwithin: '{{min}}分鐘內',
  hourwithin: '{{hour}}小時內',
  daywithin: '{{day}}日內',
  overtwodays: '超過兩日',
  line: '{{speed}}: {{time}}回覆',
} as const;
