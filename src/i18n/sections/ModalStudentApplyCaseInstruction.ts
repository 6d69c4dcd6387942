/** The pictures that explain a student's request. */
export const ModalStudentApplyCaseInstruction = {
  title: '配對流程',
  page: '配對流程，第{{value}}步',
  skip: '略過',
  next: '下一頁',
  failed: '未能載入說明圖片，請檢查網絡連線',
} as const;
