/** How students and tutors delete their accounts. */
export const DeleteAccount = {
  delete: '刪除我的帳戶',
  whyLeave: '可以和我們說說離開的原因嗎？',
  reasons: {
    noNeed: '我不再需要使用Tevrin',
    otherApp: '我已有其他同類型的App',
    noCase: '我在Tevrin找不到個案',
    noDeposit: '我不想綁卡或存入按金',
    tooDear: 'Tevrin 收費過貴',
    tutorialSchool: '我比較喜歡去補習社',
    noTutor: '我在Tevrin找不到導師',
    noPrepayment: '我不想預繳學費',
    other: '其他',
  },
  confirmDeletion: '真的確認要刪除帳號嗎？',
  settleFirst: '刪除後便不能登入。請先完成已確認的課堂、結清應付款項，並提取錢包餘額。',
  typePhone: '請輸入註冊電話號碼以供確認',
  deleted: '刪除申請成功，帳戶資料會在30天後完全刪除。在此之前，用戶仍可聯絡平台客服取消刪除。',
  deletionUnknown: '連線中斷，未能確定刪除申請是否已提交。如帳戶仍可登入，請再提交一次。',
  deletionFailed: '刪除申請失敗({{reason}})',
} as const;
