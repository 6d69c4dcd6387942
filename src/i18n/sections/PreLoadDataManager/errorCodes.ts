/** For errors whose cause the app doesn't know. With the code, customer service can find it. */
const failed = (what: string, code: number) =>
  `${what}，請稍後再試。如問題持續，請向客服提供錯誤代碼 ${code}`;

/**
 * Puts the account wording before the shared advice: accountFailed(-1122) gives
 * 未能完成帳戶操作，請稍後再試。如問題持續，請向客服提供錯誤代碼 -1122. The minus sign is passed in and shown as it is, while the
 * keys below carry only the digits.
 */
const accountFailed = (code: number) => failed('未能完成帳戶操作', code);
/**
 * Wallet errors with a clearer cause, such as a low balance, have their own text below instead of
 * this one.
 */
const walletFailed = (code: number) => failed('未能完成錢包操作', code);
/**
 * Says only that the coupon code can't be used. -2104 doesn't use it, because its text asks the
 * user to check the code and enter it again.
 */
const couponFailed = (code: number) => failed('未能使用此優惠碼', code);
/**
 * Opens with the same words as `system` below, but returns a finished sentence, so nothing has to
 * be added after it.
 */
const systemFailed = (code: number) => failed('系統發生錯誤', code);
/**
 * The least specific wording, for codes where not even the area of the failure is named to the
 * user.
 */
const requestFailed = (code: number) => failed('未能完成操作', code);

/**
 * Error messages by key, built once when the module loads. Causes the user can act on have a text
 * of their own; the rest go through the helpers above, which add the code. A number in a key keeps
 * apart errors that share a name: usernotexists_1104 suggests signing up, while usernotexists_1702
 * asks for a new login before uploading. Where a helper is called, its argument must stay the
 * negative of the number in the key, or users would report the wrong code. index.ts spreads this
 * object, so `errorCodeMapping` must stay unique among the tables there.
 */
export const errorCodeTexts = {
  errorCodeMapping: {
    /** The error's code and "）" follow this text. */
    system: '系統發生錯誤，請稍後再試（錯誤代碼：',

    vcodefail: '驗證失敗，請重新發送認證碼',
    vcodeerror: '認證碼不正確，請檢查後重新輸入',
    vcodetimeout: '認證碼已過期，請重新發送認證碼',
    phoneRegistered: '此電話號碼已註冊，請直接登入或使用其他號碼',
    phoneBlocked: '此電話號碼已被封鎖，如有疑問請聯絡客服',

    emailRegistered: '此電郵地址已註冊，請直接登入或使用其他電郵地址',
    usernotexists_1104: '找不到此用戶，請檢查登入資料或先註冊帳戶',
    emailerror: '登入名稱或密碼不正確，請重新輸入',
    notlogin: '你尚未登入，請登入後再試',
    notconnectserver: '未能連接伺服器，請檢查網絡後再試',
    sysError_1118: '你的帳戶已在另一部裝置登入，請重新登入',
    sysError_1120: systemFailed(-1120),
    sysError_1121: systemFailed(-1121),
    error_1122: accountFailed(-1122),
    error_1123: accountFailed(-1123),
    error_1124: accountFailed(-1124),
    error_1126: accountFailed(-1126),
    error_1127: accountFailed(-1127),
    error_1128: accountFailed(-1128),
    error_1129: accountFailed(-1129),
    error_1130: accountFailed(-1130),
    anyOtherError: '暫時未能完成操作，請稍後再試',
    error_1133: '手機系統版本過舊，未能使用 Apple 登入，請更新系統或以其他方式登入',
    acUsed: '此帳戶已被使用，請改用其他帳戶',
    emailMisMatch: '電郵地址不相符，請檢查後重新輸入',
    error_1138: accountFailed(-1138),
    error_1139: accountFailed(-1139),
    error_1140: accountFailed(-1140),
    error_1141: accountFailed(-1141),
    error_1142: accountFailed(-1142),
    error_1143: accountFailed(-1143),
    error_1144: accountFailed(-1144),
    error_1145: accountFailed(-1145),
    error_1146: accountFailed(-1146),
    error_1147: accountFailed(-1147),
    error_1148: accountFailed(-1148),
    error_1149: accountFailed(-1149),
    error_1150: accountFailed(-1150),

    usernotexists_1202: '找不到此用戶，對方的帳戶可能已停用',
    usererror: '用戶資料有誤，請重新登入後再試',

    caseFail_1301: '未能處理此個案，請返回並重新開啟個案查看。',
    caseFail_1303: '未能完成操作，個案的情況可能已經改變。請返回並重新開啟個案查看。',
    casenotexists_1304: '找不到此個案，個案可能已完結或刪除',
    tutornotexists: '找不到此導師，請選擇其他導師',
    tutorapply: '未能處理此導師申請，請重新開啟個案後再試',
    repeat: '你已提交此請求，無須重複提交',
    chatlimit: '對話數目已達上限，請先完成現有對話',
    walletFrozen: '錢包已被凍結，請聯絡客服',
    classOverlap: '上課時間與其他課堂重疊，請選擇其他時間',
    applywithoutcard: '你尚未綁定信用卡或增值，請先綁定信用卡或增值後再試',
    overDailyCaseLimit: '已超過今日新個案限制，請明天再開新個案',
    overDailyChatroomLimit: '已超過今日聊天室限制，請明天再打開新對話',
    overDailyCaseChatroomLimit: '此個案已超過今日聊天室限制，請明天再打開新對話',
    sysError_1324: systemFailed(-1324),
    overSpeedDatingCaseLimit: '快速配對個案已達上限，請先完成現有個案',

    usernotexists_1702: '找不到此用戶，請重新登入後再上傳',
    fileTooLarge: '檔案過大，請選擇較小的檔案',
    unsupportFileType: '不支援此檔案格式，請選擇其他檔案',

    usernotexists_1801: '找不到此用戶的錢包，請重新登入後再試',
    balanceError_1804: '錢包餘額不足或有誤，請檢查餘額後再試',
    walletError: '交易未能完成，請檢查付款資料後再試。如發現已被扣款，請聯絡客服。',
    casenotexists_1809: '找不到此個案，個案可能已完結或刪除',
    balanceError_1811: '餘額不足或有誤，請檢查餘額後再試',
    reduceError: '扣款失敗，請檢查錢包餘額後再試',
    unbinderror: '未能解除綁定信用卡，請稍後再試',
    unbinderror2:
      '這張信用卡可能仍用作支付未結算的平台費用，暫時不能解除綁定。費用結算後請再試，或聯絡客服。',
    error_1824: walletFailed(-1824),
    error_1825: walletFailed(-1825),

    error_2101: couponFailed(-2101),
    error_2103: couponFailed(-2103),
    error_2104: '未能使用此優惠碼，請檢查後重新輸入',
    error_2106: couponFailed(-2106),
    error_2107: couponFailed(-2107),
    error_2108: couponFailed(-2108),
    error_2301: requestFailed(-2301),
    error_2302: requestFailed(-2302),
    error_2303: requestFailed(-2303),
    error_2304: requestFailed(-2304),
    error_2401: requestFailed(-2401),
    sysError_9992: systemFailed(-9992),
  },
} as const;
