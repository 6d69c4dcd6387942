/** How the platform charges a tutor for courses. */
export const ModalLessonFeeDetail = {
  title: '課程收費',
  content:
    '課程收費以每堂學費的百分比計算，讓上課時間及導師收入更穩定。\n\n課程分為4堂、10堂及16堂，學生會預先向平台繳交全期學費，再由平台支付予導師。\n\n學生每次續課可獲回贈，平台收取的百分比亦會隨之下調。',
  feeformula: '平台費 ＝ 每堂學費 x 百分比 (下表)',
  agree: '我同意以上平台收費模式',
  alert: '確認前請先同意課程收費',
} as const;
