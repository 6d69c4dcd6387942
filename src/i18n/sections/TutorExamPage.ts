/** Exam results, teaching areas and teaching subjects. */
export const TutorExamPage = {
  fill: '填寫成績及教學範圍',
  noresult: '請加入考試科目及成績，或選取「暫未有」',
  noGrade: '請選擇{{subjects}}的成績',
  area: '教學地區',
  pleaseselect: '請選擇',
  change: '更改',
  selectarea: '請選擇地區',
  atleastone: '請選擇最少一個地區',
  sub: '教學科目',
  selectSub: '請選擇科目',
  atleastonesub: '請選擇最少一個科目',
  nextstep: '下一步',
} as const;
