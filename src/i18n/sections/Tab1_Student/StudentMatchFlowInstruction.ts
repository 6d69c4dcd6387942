/** How a student finds a tutor. */
export const StudentMatchFlowInstruction = {
  matchFlow: '配對流程',
  1: '1',
  2: '2',
  3: '3',
  4: '4',
  5: '5',
  6: '6',
  step1: '發出補習請求，填寫科目、地區及學費',
  step2: '查看導師的申請，或邀請心儀的導師',
  step3: '在聊天室了解導師，商議上課時間',
  step4: '細閱確認信，與導師確認補習',
  step5: '經平台繳交學費，取得導師電話',
  step6: '開始上課，課後為導師評分',
} as const;
