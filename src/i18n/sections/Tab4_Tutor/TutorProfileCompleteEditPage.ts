/**
 * Shown when a profile is complete, with a button towards finding cases.
 */
export const TutorProfileCompleteEditPage = {
  completed: '檔案已完成！',
  findCaseImmediately: '現在就去看看適合你的補習個案吧',
  findCaseImmediatelyButton: '立即尋找個案',
} as const;
