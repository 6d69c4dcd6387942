/**
 * Texts for editing a tutor's profile in parts; `notSaved` needs a `reason`, and `unsaveLeave`
 * asks before unsaved changes are left.
 */
export const TutorProfileHistoryEditPage = {
  editprofile: '編輯檔案',
  personal: '個人',
  education: '學歷',
  tuition: '補習',
  salary: '學費',
  nextStep: '下一步',
  selectPreview: '請選擇要預覽的檔案',
  editIntro: '編輯簡介',
  missingInput: '請輸入以下資料：',
  missingReading: '請閱讀以下資訊：',
  notSaved: '導師資料未能儲存：{{reason}}',
  unsaveLeave: '內容尚未儲存，確定要離開嗎？',
} as const;
