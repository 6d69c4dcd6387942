/** How a tutor finds a student. */
export const TutorMatchFlowInstruction = {
  matchFlow: '配對流程',
  1: '1',
  2: '2',
  3: '3',
  4: '4',
  5: '5',
  6: '6',
  step1: '完成導師檔案，上傳成績證明',
  step2: '瀏覽個案，申請合適的補習',
  step3: '獲學生選中後，在聊天室商議課堂',
  step4: '細閱確認信，與學生確認補習',
  step5: '配對成功後取得學生電話，準時上課',
  step6: '學生預繳的學費扣除平台費用後，轉入你的錢包',
  otherContent: '其他內容',
} as const;
