/**
 * Rating labels and a made-up review, which `sample` announces as an example.
 */
export const StudentCommentPage = {
  overall: '教學表現',
  responsiblity: '責任感',
  patient: '耐性',
  punt: '準時',
  studentComment: '學生評價',
  sample: '暫未有學生評價，以下是示例',
  sampleName: 'Karen',
  intro: '導師很有耐性，講解清楚，每堂都準備充足。小朋友的成績進步了，也比以前更喜歡數學。',
} as const;
