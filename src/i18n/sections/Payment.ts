/** Paying. Further texts are in `Tab3_Student.AccountDepositRemain`. */
export const Payment = {
  lessons: '{{count}}堂',
  firstLesson: '首堂',
  share: '{{percent}}折',
  aboutAmount: '應付金額說明',
  addOns: '雜項',
  referral: '舊生帶新生優惠',
  referralTitle: '舊生帶新生優惠(須同課程)',
  referralPlaceholder: '如有，請輸入舊生電話',
  referralConfirmed: '已確認舊生',
  referralRefused: '未能確認舊生',
  couponsFailed: '未能載入優惠券',
  couponGone: '所選優惠券已不能使用，應付金額已更新',
  beingChecked: '我們正在核對你較早前提交的付款（{{sum}}），你毋須再次付款。如上傳的收據有誤，才需重新付款。',
  maybePaid:
    '你較早前有一筆付款（{{sum}}）仍待核對。如收據已成功上傳，請先等候核對結果；如未能上傳，請選擇當時的優惠及付款方式重新上傳收據，毋須再次付款。',
  bookingChecked:
    '我們正在核對你較早前預約這位導師的付款（{{sum}}），核實後便會開設課堂。如屬同一次預約，毋須再次付款。',
  receiptDue: '你已登記這筆付款，只欠收據。如已付款，請直接上傳收據，毋須再次付款。',
  receiptStillDue:
    '你較早前登記了一筆付款（{{sum}}），尚欠收據。如已付款，請選擇當時的優惠及付款方式上傳收據，或在交易記錄上傳，毋須再次付款。',
  bookingReceiptDue:
    '你較早前登記了一筆付款（{{sum}}），尚欠收據。如已付款，請在此選擇當時的優惠及付款方式上傳收據，毋須再次付款，課堂會按本頁的時間開設。',
  topUpWaits:
    '你較早前有一筆相同金額的增值仍待核對。如屬同一筆款項，而收據當時已成功上傳，毋須再次上傳；如未能上傳，請在此重新上傳。',
  topUpUnderWay:
    '你較早前有一筆增值（{{sum}}）仍待核對。如收據已成功上傳，核對後便可使用，毋須再次付款；如未能上傳，請以相同金額及方式重新上傳收據。',
  topUpReceiptDue:
    '你較早前登記了一筆增值（{{sum}}），尚欠收據。如已付款，請在交易記錄上傳收據，毋須再次付款。',
  notDue: '此補習現時毋須付款，付款限期或已過。請返回查看最新情況。',
  needsNewTime: '首堂時間已過，未能付款。請返回對話，與導師約定新的上課時間。',
  tutorBanned: '此導師因違反平台守則已被封鎖，請勿付款。你可以返回對話取消補習，再選擇其他導師。',
  bookedTutorBanned: '此導師因違反平台守則已被封鎖，請勿付款。請返回選擇其他導師。',
  timeTaken: '導師在所選時間已有其他課堂，請返回重新選擇時間。',
  intoWallet:
    '已收到你的付款{{sum}}，但已不能用作原定的付款（例如限期已過或優惠已失效），款項已存入你的錢包。',
  elseIntoWallet: '。如學費剛已由另一筆付款繳交，這筆款項會存入你的錢包。',
  webPaymentFailed: '你較早前的支付寶付款（{{sum}}）未能完成。如發現已被扣款，請勿再次付款，並聯絡客服。',
  receiptIntoWallet:
    '收據已上傳。這筆款項已不能用作原定的付款（例如限期已過或優惠已失效），核對後會存入你的錢包。',
  fromWallet: '錢包餘額{{sum}}',
  fromScholarship: '獎學金{{sum}}',
  fromCoupon: '優惠券{{sum}}',
  besides: '，另以{{means}}支付',
  receiptIsSafe: '你已提交的付款，核實後會存入你的錢包。',
  noPrice: '未能計算學費，暫時不能付款。請聯絡客服。',
  checkedByHand: '銀行過數、微信支付、轉數快 及 八達通 需人手核對，',
  payAtOnce: '如24小時內上課建議以 信用卡 或 支付寶 即時付款',
  toBeSafe: '，以確保課堂正常進行！',
  cardMinimum: '受國際付款平台Stripe所限，$4或下金額未能使用信用卡',
  leaveWindow: '是否確認離開？',
  seeHistory: '查看交易記錄',
  receiptUnknown:
    '連線中斷，收據尚未上傳，亦未能確認申請是否已經登記。請勿再次付款：可先查看交易記錄，再重新上傳收據。',
  receiptInterrupted: 'Tevrin 關閉前，收據尚未上傳完成。如已付款，請在此上傳收據，毋須再次付款。',
  qrCode: '付款二維碼',
  payMe: 'PayMe',
  fpsPayee: 'Tevrin Limited',
  premium: {
    times: '補習時間',
    tuition: '學費金額',
    renewalOffer: '限時續課優惠',
    trialOffer: '試堂優惠',
    firstPeriodOffer: '首期優惠',
  },
  octopus: {
    warning: '注意：該付款方式需預先在App Store / Google Play 下載八達通 App',
    step1: '1. 請點擊下方付款連結 或 以八達通App掃描下方QR Code ',
    step2: '2. 輸入相應金額 ',
    step3: '3. 選擇支付方式 八達通銀包 或 八達通 ',
    voucher: '(如使用消費券請㨂選「八達通」)',
    thenPay: ', 並進行付款 ',
    step4: '4. 成功後，截圖付款記錄並在此上傳收據 ',
    step5: '5. 等待我們處理您的請求',
    link: '八達通付款連結',
  },
} as const;
