/** The tutor's finished applications. */
export const TutorApplicateHistoryRecordPage = {
  applyrecord: '申請記錄',
  norecord: '暫時未有已完結的申請',
  finish: '已完結',
} as const;
