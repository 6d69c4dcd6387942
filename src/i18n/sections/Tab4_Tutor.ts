/** The tutor's account tab. */
export const Tab4_Tutor = {
  AccountSettingPage: {
    setting: '設定',
    syncAc: '帳戶連結',
    linked: '已連結',
    notLinked: '未連結',
    linkSuccess: '已成功連結 ',
    receiveTutorialMsg: '接收補習個案訊息',
    '14daysTutorial': '近14日是否接補習',
    Deadline: '限期至',
    year: '年',
    month: '月',
    day: '日',
    update: '更新',
    availableQua: '可補數目',
    numOfStd: '可接學生數目',
    leastHourSetting: '每堂最少時數',
    modify: '修改',
    languageSetting: '語言設定',
    language_chinese: '繁體中文',
    language_english: 'English',
  },
} as const;
