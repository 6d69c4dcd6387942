/** Explains the scholarship. A number of lessons stands before `course`, a rate after `totalper`. */
export const ScholarshipInfo = {
  title: 'Tevrin獎學金',
  reduce: '抵銷學費',
  more: '越學越多',
  continue: '續課適用',
  content: '每次經平台繳交學費都可獲得獎學金，下次報讀或續課時可用來抵銷學費。',
  percent: '獎學金比率',
  course: '堂課程',
  totalper: '學費 × ',
  scholarshipRemain: '你的獎學金結餘：{{value}}元',
  scholarshipValueEqual: '1元獎學金可抵銷1港元學費',
  applyreissuance: '申請續課',
  close: '關閉',
} as const;
