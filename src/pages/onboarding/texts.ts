/** The greeting of a new tutor. */
export const TutorWelcomePage = {
  welcome: '歡迎加入 Tevrin！',
  content: '你的帳戶已建立。\n填寫基本資料，便可開始尋找學生。',
  write: '填寫資料',
} as const;

/**
 * Labels are paired with the prompt for a missing answer, such as `level` with `selectlevel` and
 * `skl` with `selectskl`, so reword both together.
 */
export const TutorEducationPage = {
  fill: '填寫學歷',
  level: '最高學歷',
  select: '請選擇',
  selectlevel: '請選擇最高學歷',
  skl: '就讀或畢業院校',
  selectskl: '請選擇院校',
  grade: '年級',
  selectGrade: '請選擇年級',
  mainSub: '主修科目',
  inputinchin: '請以中文輸入',
  input: '請輸入',
  inputmainsub: '請輸入主修科目',
  nextstep: '下一步',
} as const;

/** Exam results, teaching areas and teaching subjects. */
export const TutorExamPage = {
  fill: '填寫成績及教學範圍',
  noresult: '請加入考試科目及成績，或選取「暫未有」',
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

/** The profile of a new student. */
export const StudentSexPage = {
  fillPersonal: '填寫個人資料',
  studentsex: '學生性別',
  selectsex: '請選擇性別',
  nickname: '暱稱',
  placeholder: '*導師會看到暱稱，請勿包含聯絡方法、科目或分數',
  inputnick: '請輸入暱稱',
  yourid: '你的身份',
  selectID: '請選擇身份',
  examType: '課程類別',
  examTypeNormal: '本地課程',
  examTypeInternational: '國際課程',
  selectyear: '請選擇學生級別',
  location: '補習地區',
  selectLocation: '請選擇補習地區',
  selectMode1: '請選擇補習方式',
  nextstep: '下一步',
} as const;

/** The pictures that end a sign-up. */
export const StudentFinishPage = {
  secremain: ' 秒後可略過',
  clickSkip: '略過',
} as const;

/**
 * The line break in `findTutor` is part of the text and splits the sentence after its comma.
 */
export const StudentLastStepPage = {
  findTutor: '刊登補習個案，\n合適的導師會主動聯絡你。',
  findNow: '立即尋找導師',
} as const;

/** The greeting of a new student on the older road. */
export const StudentWelcomePage = {
  welcome: '歡迎加入 Tevrin！',
  content: '你的帳戶已建立。\n填寫個人資料，便可開始尋找導師。',
  write: '填寫資料',
} as const;

/**
 * The prompt for a missing district is `selectArea` here but `selectLocation` in StudentSexPage.
 * The two hold the same words separately, so a new wording has to be made in both.
 */
export const StudentLocationPage = {
  welcome: '歡迎',
  becomeTevrinStudent: '成為Tevrin學生',
  area: '補習地區',
  selectArea: '請選擇補習地區',
  nextstep: '下一步',
} as const;

/**
 * This name has no "s" after "Subject", unlike the route StudentPreferedSubjectsPage, so text keys
 * can't be built from the route name. Several subjects may be chosen, and `atleastone` asks for
 * the minimum of one.
 */
export const StudentPreferedSubjectPage = {
  fill: '填寫補習科目',
  multi: '你有興趣補習的科目(可多選)',
  atleastone: '請選擇最少一個科目',
  nextstep: '下一步',
} as const;
