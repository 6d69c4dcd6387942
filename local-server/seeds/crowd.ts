/*
 * Fills a world with made-up students, tutors, comments and open cases. Each record is derived
 * from a running number, `turn`, by picking from lists that start again at their end, so the same
 * number gives the same picks, while times count back from now. `addTutor` also writes the
 * comments on the tutor, signed with the names and ids of the crowd's students. `addCase` looks
 * its student up in the world, so `addStudents` has to come first, as it does in `seedWorld`.
 */
import { CaseType, LessonMode, LessonPlace } from '@/data/caseKinds';
import type { CaseDraft } from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';
import { postCase } from '../model/cases';
import { addComment } from '../model/comments';
import { userOf, type World } from '../world';
import { type Account, account, CAST_FLAGS } from './accounts';
import { inTurn, NEIGHBOURHOODS, tutorProfile, WEEKS } from './tutorProfiles';

const STUDENT_NAMES = [
  '黃太',
  '張同學',
  'Chloe',
  '梁先生',
  '林太',
  'Jayden',
  '吳同學',
  '鄭太',
  '曾同學',
  'Hailey',
];
const FIRST_STUDENT = 1101;

/**
 * Id and name wrap together, so any turn gives an existing student: turn 12 is 1103, 'Chloe', just
 * like turn 2.
 */
const studentOf = (turn: number) => ({
  ID: FIRST_STUDENT + (turn % STUDENT_NAMES.length),
  Nickname: STUDENT_NAMES[turn % STUDENT_NAMES.length] ?? '',
});

/**
 * Both are derived from the id, so no two accounts share them: 1101 gets the phone number
 * 63001101.
 */
const contactOf = (ID: number) => ({ Email: `user${ID}@tevrin.example`, Phone: String(63_000_000 + ID) });

export const addStudents = (world: World): void => {
  for (const turn of STUDENT_NAMES.keys()) {
    const student = studentOf(turn);
    const profile = { Role: 'student', Year: 'F3', Sex: 'F', Location: [inTurn(NEIGHBOURHOODS, turn)[0]] };
    world.accounts.push(account({ ...student, ...contactOf(student.ID), Type: 'STUDENT', profile }));
  }
};

const PRAISE: [string, ...string[]] = [
  '講解清楚又有耐性，小朋友現在肯主動溫習。',
  '筆記很有條理，測驗進步了十多分。',
  '每堂都準時，課後也很快回覆問題。',
  '會按程度調整進度，終於弄懂以前不明白的課題。',
  '備課充足，練習貼近考試。',
  '課堂氣氛輕鬆，希望可以再多一點練習。',
  '很清楚我的弱項，考試前特別有幫助。',
];

const addComments = (world: World, tutor: Account, turn: number): void => {
  const [subject] = tutor.profile.Expected_Teach_Subject ?? [];
  // Gives a tutor zero to six comments: turn 4 gets 20 % 7 = 6, turn 7 gets none. As there are ten
  // students, no student comments twice on the same tutor.
  for (let place = 0; place < (turn * 5) % 7; place++) {
    const { ID, Nickname } = studentOf(turn + place);
    // Steps of three through eight ranks mix the marks: turn 4 gets 4, 4, 4, 3, 5, 5.
    const Rank = inTurn([5, 5, 4, 5, 4, 3, 5, 4], turn + place * 3);
    // The third comment has no nickname, to cover that case. Ages grow by 19 days with each place,
    // so the newest comes first: for turn 4 they are 7, 26, 45 days and so on.
    addComment(world, {
      CID: 1000 + place,
      TID: tutor.ID,
      SID: ID,
      Nickname: place === 2 ? null : Nickname,
      Level: Object.keys(tutor.profile.PriceSetting ?? {})[place % 3],
      Subject: typeof subject === 'object' ? subject.id : subject,
      Rank,
      Rating: { performance: Rank, responsible: 5, patient: Rank, punct: 4 + (place % 2) },
      Message: inTurn(PRAISE, turn + place),
      LastUpdate: Date.now() - (3 + place * 19 + (turn % 11)) * DAY,
    });
  }
};

const WOMEN: [string, ...string[]] = [
  'Miss Lee',
  'Katie',
  '陳老師',
  'Miss Yip',
  'Natalie',
  'Miss Tsang',
  '何老師',
  'Vivian',
  'Miss Kwok',
  'Charlotte',
  '蘇老師',
  'Miss Fung',
  'Tiffany',
  'Miss Yeung',
  'Joyce',
  '羅老師',
  'Miss Tam',
  'Hazel',
  'Miss Siu',
  'Winnie',
];
const MEN: [string, ...string[]] = [
  'Jason',
  '李老師',
  'Mr Ng',
  'Marcus',
  'Ken Sir',
  'Mr Leung',
  'Anson',
  '周老師',
  'Mr Tang',
  'Ivan',
  'Leo Sir',
  'Mr Ma',
  'Kelvin',
  '鄧老師',
  'Oscar',
  'Mr Poon',
  'Ryan',
  'Sam Sir',
  'Mr Yuen',
  'Felix',
];

export const addTutor = (world: World, ID: number, turn: number): void => {
  const profile = tutorProfile(turn);
  // Even turns take a woman's name, which must agree with the `Sex` that `tutorProfile` gives
  // them. Halving the turn moves each list on by one per pair, so the turns 3 to 42 of `seedWorld`
  // get 40 different names. `tutorOpenApply` repeats the profile's `isOpenApply`, so that the two
  // agree.
  const tutor = account({
    ID,
    Type: 'TUTOR',
    Nickname: inTurn(turn % 2 === 0 ? WOMEN : MEN, Math.floor(turn / 2)),
    ...contactOf(ID),
    LastLogin: Date.now() - inTurn([0, 2, 5, 30, 1, 80, 9, 300], turn) * HOUR,
    card: { brand: 'MasterCard', cardNumLastFour: '4444', exp_month: 6, exp_year: 2031 },
    flag: { ...CAST_FLAGS, tutorOpenApply: Boolean(profile.isOpenApply) },
    profile,
  });
  world.accounts.push(tutor);
  addComments(world, tutor, turn);
};

/**
 * Spread into a wish, this replaces both the lesson place and the neighbourhood that `addCase`
 * would fill in.
 */
const ONLINE: Partial<CaseDraft> = { TutorialMode1: LessonPlace.online, Address: '' };

const WISHES: [Partial<CaseDraft>, ...Partial<CaseDraft>[]] = [
  { Subject: ['math'], Level: 'F5', Price: 260, Requirement: '有耐性, 提供練習' },
  { Subject: ['english_overall'], Level: 'P4', Price: 180, Lang: 'en', TutorSex: 'F' },
  { Subject: ['physics', 'm2'], Level: 'F6', Price: 320, HourPerLesson: 2, Requirement: '操練歷屆試題' },
  { Subject: ['homework'], Level: 'P2', Price: 150, NumberLeson: 3 },
  { Subject: ['chinese_overall'], Level: 'F3', Price: 200, ...ONLINE },
  { Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3', Price: 300, HourPerLesson: 1 },
  {
    Subject: ['chemistry', 'biology'],
    Level: 'F4',
    Price: 240,
    ChargeMode: 'flexible',
    PriceRange: [240, 300],
  },
  { Subject: ['math'], Level: 'I11', ExamType: 'IB', Price: 450, Lang: 'en' },
  {
    Subject: ['english_overall'],
    Level: 'F2',
    Price: 160,
    TutorialMode2: LessonMode.group,
    TutorialMode3: 3,
  },
  { Subject: ['economics'], Level: 'F5', Price: 250, Requirement: '嚴格' },
  { Subject: ['language'], Subject_Other: 'japanese', Level: 'primary', Price: 260, ...ONLINE },
  {
    Subject: ['chinese_overall', 'math'],
    Level: 'P6',
    Price: 190,
    NumberLeson: 2,
    Requirement: '準備呈分試',
  },
  { Subject: ['english_overall'], Level: 'F6', Price: 300, Lang: 'en', Requirement: '加強寫作和說話' },
];

/** Adds an open case. The higher its number, the older it is, but all are less than a week old. */
export const addCase = (world: World, turn: number): void => {
  // A copy, because the list comes round again after 13 cases and they would otherwise share
  // arrays such as `Subject`.
  const wish = structuredClone(inTurn(WISHES, turn));
  // The order matters: the wish overrides the defaults above it, and the price overrides the wish.
  // Each round of the list adds 10 to the price, so the wish at 260 costs 270 on turn 13. A wish
  // with a `PriceRange` keeps its price, which is the lower end of that range.
  const record = postCase(world, userOf(world, studentOf(turn).ID), {
    CaseType: CaseType.fixedCharge,
    NumOfClass: 2,
    PriceRange: [],
    Requirement: '',
    Address: [inTurn(inTurn(NEIGHBOURHOODS, turn), Math.floor(turn / NEIGHBOURHOODS.length))],
    TutorialMode1: inTurn([LessonPlace.either, LessonPlace.studentHome, LessonPlace.elsewhere], turn),
    StudentSex: inTurn(['F', 'M'], turn),
    Time: structuredClone(inTurn(WEEKS, turn)),
    ...wish,
    Price: (wish.Price ?? 0) + (wish.PriceRange ? 0 : 10 * (Math.floor(turn / WISHES.length) % 5)),
  });
  // The fraction grows with the turn but stays below 1, so the age never reaches six days. Turn 0
  // is about 22 minutes old, turn 29 about two and a half days.
  record.CreateTime = Date.now() - Math.round((6 * DAY * (turn + 0.1)) / (turn + 40));
  record.LastUpdate = record.CreateTime;
};
