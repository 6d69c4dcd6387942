/**
 * Texts for searching tutors, and for posting a request when none suits.
 */
export const SearchCase = {
  tutorsearch: '搜尋導師',
  writerequest: '未找到合心意的導師？',
  phrase0: '填寫補習請求，讓導師主動找你',
  write: '立即填寫',
  selectarea: '請選擇地區',
  cantfindtutor: '找不到合適的導師，試試放寬篩選條件',
  nomoretutor: '沒有更多導師了',
  inputTutor: '導師名稱、主修等',
} as const;
