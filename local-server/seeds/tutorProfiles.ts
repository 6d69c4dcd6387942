/*
 * Derives a complete tutor profile from a number. `tutorProfile` picks a speciality, which sets
 * the subjects, levels, base price and introduction, and works out the rest from remainders of the
 * number. `examResults` adds marks that fit the subjects, and `premiumTerms` adds a second offer
 * for every seventh tutor. The neighbourhoods, the weeks and `inTurn` also serve the cases of the
 * crowd. Shared lists are copied before they go into a profile, so that a change to one tutor
 * doesn't reach another.
 */
import { levelData } from '@/data/levels';
import type { SubjectGroup, TutorRecord, WeeklyTimeSlots } from '@/net/records';

/** Picks an element by turns. With lists of different lengths the same combination seldom comes twice. */
export const inTurn = <Element>(list: readonly [Element, ...Element[]], turn: number): Element =>
  list[turn % list.length] ?? list[0];

/**
 * A list with at least one element. `inTurn` needs this, as its fallback is the first element.
 */
type Some<Element> = [Element, ...Element[]];

/**
 * The first id of a list becomes a tutor's `area` or a student's `Location`. Tutors offer the
 * whole list, whereas a case takes a single id from it.
 */
export const NEIGHBOURHOODS: Some<Some<string>> = [
  ['mong_kok', 'yau_ma_tei', 'prince_edward', 'sha_tin', 'kowloon_tong'],
  ['sha_tin', 'ma_on_shan', 'fo_tan', 'tai_po', 'mong_kok'],
  ['causeway_bay', 'wan_chai', 'north_point', 'taikoo'],
  ['kwun_tong', 'lam_tin', 'tseung_kwan_o', 'hang_hau'],
  ['tsuen_wan', 'tsing_yi', 'kwai_fong', 'mei_foo'],
  ['ho_man_tin', 'hung_hom', 'tsim_sha_tsui', 'mong_kok'],
  ['yuen_long', 'tin_shui_wai', 'tuen_mun'],
  ['central', 'mid_levels', 'sai_ying_pun', 'kennedy_town'],
  ['wong_tai_sin', 'diamond_hill', 'lok_fu', 'sham_shui_po'],
];

/**
 * The lesson times that cases ask for, by number of the weekday. Times are written as hours and
 * minutes in one number, so 1830 is 18:30, and each pair is a start and an end.
 */
export const WEEKS: Some<WeeklyTimeSlots> = [
  { 2: [[1700, 2100]], 4: [[1700, 2100]], 6: [[1000, 1800]] },
  { 1: [[1600, 2000]], 3: [[1600, 2000]], 5: [[1800, 2130]] },
  {
    0: [[900, 1300]],
    6: [
      [900, 1200],
      [1400, 1800],
    ],
  },
  { 0: [[1400, 1900]], 3: [[1830, 2200]] },
];

/** Free times of tutors. They consist of whole or half periods, as in the app's table. */
const FREE_WEEKS: Some<WeeklyTimeSlots> = [
  {
    2: [
      [1600, 1900],
      [1900, 2030],
    ],
    4: [
      [1730, 1900],
      [1900, 2200],
    ],
    6: [
      [1000, 1300],
      [1300, 1600],
    ],
  },
  {
    1: [
      [1000, 1300],
      [1600, 1900],
    ],
    3: [[1600, 1900]],
    5: [[1900, 2200]],
  },
  {
    0: [[1000, 1300]],
    6: [
      [1000, 1130],
      [1430, 1600],
      [1600, 1900],
    ],
  },
  {
    0: [
      [1300, 1600],
      [1600, 1900],
    ],
    3: [[1900, 2200]],
  },
];

/**
 * What tutors of one field have in common. The optional fields are set just for specialities that
 * need them.
 */
interface Speciality {
  Major: string;
  subjects: Some<string>;
  levels: string[];
  /**
   * The base price, to which `tutorProfile` adds up to 50.
   */
  price: number;
  intro: string;
  /**
   * Counts as 'local' if absent.
   */
  examType?: string;
  /**
   * If set, the profile gets a `Music_Tutor_Info`.
   */
  instrument?: string;
  /**
   * If set, the profile gets a `Language_Tutor_Info`.
   */
  language?: string;
}

const SECONDARY = ['f1-f3', 'f4-f6'];
/**
 * Contains the secondary levels too, so a change to `SECONDARY` also reaches the specialities that
 * use this list.
 */
const ALL_SCHOOL = ['primary', ...SECONDARY];

/**
 * `more` is spread last, so it can add the optional fields and would also override the others.
 */
const speciality = (
  Major: string,
  subjects: Some<string>,
  levels: string[],
  price: number,
  intro: string,
  more: Partial<Speciality> = {},
): Speciality => ({ Major, subjects, levels, price, intro, ...more });

/**
 * There are 11 entries, so turns 0 and 11 share a speciality. Adding or removing one changes the
 * field and the price of most tutors.
 */
const SPECIALITIES: Some<Speciality> = [
  speciality(
    '數學教育',
    ['math', 'english_overall'],
    ALL_SCHOOL,
    250,
    '先找出學生卡住的地方，再由淺入深逐步講解。每堂附自編練習，課後可隨時發問。',
  ),
  speciality(
    '物理',
    ['physics', 'math', 'm2'],
    SECONDARY,
    240,
    '喜歡用生活例子解釋概念，不靠死背公式，並按課題整理了歷屆試題。',
  ),
  speciality(
    '英國語文',
    ['english_overall', 'math'],
    ALL_SCHOOL,
    220,
    '重視文法根基和開口練習，每星期批改一篇作文，讓學生看見自己的進步。',
  ),
  speciality(
    '中國語言及文學',
    ['chinese_overall', 'chinese_history'],
    ALL_SCHOOL,
    230,
    '專攻文言文和寫作，教學生審題、立意和鋪排，閱讀理解不再靠估。',
  ),
  speciality(
    '內外全科醫學',
    ['biology', 'chemistry'],
    SECONDARY,
    350,
    '熟悉評卷準則，會用圖表串連課題，訓練學生準確寫出得分字眼。',
  ),
  speciality(
    '小學教育',
    ['homework', 'chinese_overall', 'english_overall', 'math'],
    ['k', 'primary'],
    160,
    '有耐性，喜歡小朋友。跟進功課和默書之餘，也會培養自己溫習的習慣。',
  ),
  speciality(
    '經濟及金融',
    ['economics', 'bafs', 'math'],
    SECONDARY,
    260,
    '由新聞時事入手講解理論，配合圖表題操練，短時間內掌握答題框架。',
  ),
  speciality(
    '音樂',
    ['music'],
    ['music_instrument', 'primary'],
    300,
    '五歲開始習琴，持有演奏文憑。可教授考級曲目和樂理，亦歡迎成人初學。',
    { instrument: 'piano' },
  ),
  speciality(
    '精算',
    ['math', 'm1'],
    ['f4-f6', 'international_jhs', 'international_hs'],
    420,
    '國際學校畢業，可全英語授課，熟悉 IB 課程及內部評核的要求。',
    { examType: 'IB' },
  ),
  speciality(
    '日本研究',
    ['english_overall'],
    ['langauge', 'f1-f3'],
    280,
    '曾在大阪留學一年，由五十音到能力試都可以教，課堂著重會話。',
    { language: 'japanese' },
  ),
  speciality(
    '化學',
    ['chemistry', 'math'],
    SECONDARY,
    200,
    '每個課題都有一頁重點筆記，先弄懂原理再做題，適合想追回進度的同學。',
  ),
];

/**
 * Makes the exam results for the tutor's own subjects and the three core ones. For turn 1, a
 * physics tutor, the subjects are physics, math, m2, chinese_overall and english_overall, with the
 * marks 5*, 5, 5*, 4 and 5**.
 */
const examResults = ({ subjects }: Speciality, turn: number): SubjectGroup => {
  // Help with homework is a service and not an exam subject, so it gets no mark.
  const taken = subjects.filter((id) => id !== 'homework');
  // The set drops core subjects that the tutor already teaches, and keeps the tutor's own subjects
  // in front.
  const key = [...new Set([...taken, 'chinese_overall', 'english_overall', 'math'])];
  const resultOf = (place: number) =>
    ({
      HKDSE: {
        Score: inTurn(['5**', '5*', '5', '5*', '4'], (turn % 3) + place),
        Language: 'English',
        Show: true,
      },
      Provide_note: turn % 3 !== 2,
      Provide_exes: true,
      Provide_pp: turn % 2 === 0,
    }) as const;
  // The results lie beside `key` as properties named by subject, so `key` tells which properties
  // are results.
  return { key, isNoExamResult: false, ...Object.fromEntries(key.map((id, place) => [id, resultOf(place)])) };
};

/**
 * Spread into a new object at each use, so that profiles don't share it.
 */
const VERIFIED = { status: 1 };

const TAGS = [
  { id: 'popular', string: '人氣導師', color: '#FF8956' },
  { id: 'quick', string: '回覆迅速', color: '#36AF9F' },
];

/** The offer of a tutor in the premium programme. */
const premiumTerms = ({ subjects, levels, intro }: Speciality, price: number): TutorRecord => ({
  isPremiumTutor: true,
  PremiumTutor: {
    customedTutorTitle: '資深導師',
    selfIntros: intro,
    Teach_student_level: [...levels],
    Expected_Teach_Subject: [...subjects],
    PriceSetting: Object.fromEntries(
      levelData.getTeachStudentLevel(levels).map((id) => [id, { individual: price }]),
    ),
    AvailableTimeSlot: { 0: [[1000, 1700]], 3: [[1700, 2100]], 6: [[900, 1800]] },
  },
});

/** Makes a complete profile, another one for each number. Even numbers are women. */
export const tutorProfile = (turn: number): TutorRecord & Record<string, unknown> => {
  const field = inTurn(SPECIALITIES, turn);
  const { Major, levels, intro, instrument, language, examType = 'local' } = field;
  // Each round of the specialities adds 10, and after six rounds the price starts again at its
  // base. Turn 14 has the fourth speciality in the second round: 230 + 10 = 240.
  const price = field.price + 10 * (Math.floor(turn / SPECIALITIES.length) % 6);
  const areas = inTurn(NEIGHBOURHOODS, turn);
  // Between one and five years. Turn 12 gives 1 + 14 % 5 = 5 years, and so 5 * 4 + 0 = 20 students
  // in the text below.
  const years = 1 + ((turn + 2) % 5);
  const experience = `${years} 年補習經驗，教過 ${years * 4 + (turn % 3)} 位學生，大部分在一個學期內有明顯進步。`;
  const isGraduate = turn % 3 === 0;
  // The lowest base price is 160, so a group price is at least 100.
  const prices = { individual: price, group: price - 60 };
  // The different divisors spread the special cases over the tutors. Every third one is a
  // graduate, and turns such as 2 and 6 have no certificates. Turn 20 has both tags, as 4 and 5
  // divide it. A tutor is open to applications only with a vacancy, so turn 5, with (5 + 3) % 8 =
  // 0, is closed. Turns 6, 13 and so on are premium, at 40 above the normal price. Where a
  // condition is false, its spread adds no fields. `ResponseTime` is in milliseconds: turn 4
  // answers after 73 minutes.
  return {
    Sex: turn % 2 === 0 ? 'F' : 'M',
    area: areas[0],
    Career: isGraduate ? inTurn(['全職導師', '在職人士'], turn) : '學生',
    Education_level: isGraduate ? 'B' : 'UG',
    UniversityLevel: isGraduate ? 'Grad' : `Y${1 + (turn % 4)}`,
    University: inTurn(['HKU', 'HKUST', 'ZOVO', 'HKBU', 'PolyU', 'EdUHK', 'CityU'], turn),
    Major,
    Secondary_school: inTurn(
      ['迦密中學', '何明華會督銀禧中學', '佛教善德英文中學', '迦密柏雨中學', '迦密主恩中學'],
      turn,
    ),
    IELTS: turn % 4 === 0 ? inTurn(['7.5', '8', '7'], turn) : undefined,
    subject_group: examResults(field, turn),
    Expected_Teach_Subject: field.subjects.map((id) => ({ id, examType })),
    Expected_teach_area: [...areas],
    Teach_student_level: [...levels],
    Teach_exp: `${years}yr`,
    selfIntros: [{ introId: 0, intro, experience, request: '', isDefault: true }],
    Music_Tutor_Info: instrument
      ? { instrument: [instrument], level: ['DipABRSM'], yot: years, intro, experience }
      : undefined,
    Language_Tutor_Info: language
      ? { language: [language], level: 'advanced', yot: years, salary: price, intro, experience }
      : undefined,
    AvailableTimeSlot: structuredClone(inTurn(FREE_WEEKS, turn)),
    PriceSetting: Object.fromEntries(levelData.getTeachStudentLevel(levels).map((id) => [id, { ...prices }])),
    expected_salary: price,
    CertDetail:
      turn % 4 === 2
        ? {}
        : {
            University: { ...VERIFIED },
            HKDSE: { ...VERIFIED, photo: 'results.jpg' },
            NameStatus: { englishName: 1 },
          },
    Tag: TAGS.filter((_tag, place) => turn % (4 + place) === 0),
    TeachingVacancy: (turn + 3) % 8,
    isOpenApply: (turn + 3) % 8 > 0,
    HourPerLessonPrefer: 1,
    CompletedProfile: true,
    ResponseTime: (5 + ((turn * 17) % 170)) * 60_000,
    TotalFavourite: (turn * 7 + 9) % 31,
    TotalSelected: (turn * 5 + 6) % 23,
    TotalMatched: (turn * 3 + 4) % 19,
    interestedValue: 1 + ((turn * 11 + 20) % 47),
    TotalLessonNum: 0,
    RenewalRate: 60 + ((turn * 13) % 40),
    ...(turn % 3 === 1 && { isCourseTutor: true, isReadCourseFeeDetail: true }),
    Priority: (turn * 37) % 100,
    openApplyDate: Date.now(),
    TimetableUpdateDate: Date.now(),
    LastUpdate: Date.now() - turn * 60_000,
    ...(turn % 7 === 6 && premiumTerms(field, price + 40)),
  };
};
