/*
 * Builds the sample courses, trial replays, tutor pages and add-ons, which `seedCourses` returns
 * together. `course` and `trial` fill in what a course doesn't state itself. Dates are counted
 * from the moment of the call, so new seeds again contain both open and closed registrations. The
 * records refer to one another by `Code` and `TID`, so renaming one means changing its references
 * too.
 */
import {
  type CourseAddOn,
  type CourseRecord,
  type CourseTutorProfile,
  CourseType,
  type LiveHomeConfig,
} from '@/net/records';
import { DAY, HOUR } from '@/tools/durations';

/** Addresses that begin like this are on this server. Its host is added when they are sent. */
export const COURSE_FILES = '/app/courses';

export const COURSE_QUESTION = {
  Key: 'course-source',
  Question: '你從哪裏得知這個課程？',
  Options: ['朋友介紹', '社交媒體', '導師推薦', '其他'],
};

const PRINTED_NOTES: CourseAddOn = { Code: 'NORMAL_NOTES001', Title: '順豐直送筆記', Price: 12 };
/**
 * The type of courses that don't state their own, such as MATH01 and ENG01.
 */
const LIVE = 2;
const VIDEO = `${COURSE_FILES}/lesson.mp4`;

const picture = (name: string, aspectRatio: number) => ({ url: `${COURSE_FILES}/${name}.svg`, aspectRatio });

/**
 * Returns the id with the profile, as the `Map` in `seedCourses` needs its entries. Only the name,
 * the sex and the two intro images differ between tutors.
 */
const tutor = (TID: number, Nickname: string, Sex: string): [number, CourseTutorProfile] => [
  TID,
  {
    Nickname,
    Sex,
    IntroPoint: ['八年文憑試教學經驗', '筆記親自編寫，逐題拆解'],
    IntroImage: { ...picture(`tutor-${TID}`, 3), url_arrow: `${COURSE_FILES}/tutor-${TID}-arrow.svg` },
    VideoDetail: { url: VIDEO, thumbnail: `${COURSE_FILES}/method.svg` },
    SOneImage: [picture('method', 1.8)],
    ImageList: ['notes', 'method', 'service'].map((name) => `${COURSE_FILES}/${name}.svg`),
    Comment: [
      { Nickname: '阿晴', Sex: 'F', Level: 'F6', Rank: 5, Message: '講解好清楚，上完堂終於識做長題目。' },
      { Nickname: 'Jason', Sex: 'M', Level: 'F5', Rank: 4.5, Message: '筆記好有條理，溫書快咗好多。' },
    ],
  },
];

/**
 * The path is the same for every course; the code behind the question mark merely gives each
 * course its own address.
 */
const notesFor = (Code: string) => [
  {
    Lesson: 1,
    Title: '第一課精讀筆記',
    ImageURL: `${COURSE_FILES}/cover.svg`,
    URL: `${COURSE_FILES}/booklet.pdf?${Code}`,
  },
  { Lesson: 1, Title: '第一課練習', URL: `${COURSE_FILES}/booklet.pdf?${Code}` },
];

const replay = (vid: string) => ({ type: 'vimeo', vid, hash: 'local' });

/** A course whose registration ends in `daysLeft` days. Its weekly lessons begin a day later. */
const course = (daysLeft: number, own: CourseRecord): CourseRecord => {
  // Rounds up to a full hour before adding the days: at 14:20, three days left means 15:00 in
  // three days. A negative number gives a registration that has already ended, as for CHEM01.
  const RegisterDeadline = Math.ceil(Date.now() / HOUR) * HOUR + daysLeft * DAY;
  // A start of the course's own replaces the one derived from the deadline. FREE01 uses this to
  // start at the last full hour while its registration stays open for another day.
  const { Lesson = 4, CourseStartTime = RegisterDeadline + DAY } = own;
  // Four lessons fall 0, 7, 14 and 21 days after the start. The last of these dates also becomes
  // `CourseEndTime`, which is 0 for a single lesson.
  const CourseLessonDate = Array.from({ length: Lesson }, (_, week) => CourseStartTime + 7 * DAY * week);
  // The order of the spreads matters: the course's own fields come after the defaults and win.
  // `CourseDetail` is merged separately after them, because `own` would otherwise replace it whole
  // and a course that gives just a title would lose the default content.
  return {
    ...{
      Type: LIVE,
      Lesson,
      RemainQuota: 80,
      ApplyNumber: 0,
      PreviousPrice: 0,
      CreateTime: Date.now() - DAY,
    },
    ...{ RegisterDeadline, PaymentDeadline: RegisterDeadline + DAY, CourseDuration: 1.5 * HOUR },
    ...{ CourseStartTime, CourseLessonDate, CourseEndTime: Lesson > 1 ? CourseLessonDate.at(-1) : 0 },
    Classroom: { Type: 'ZOOM' },
    Material: notesFor(own.Code),
    ...own,
    CourseDetail: {
      Content: '由基本概念講起，配合歷屆試題，逐步建立答題技巧。',
      ContentPoint: ['重點概念整理', '常見錯誤分析', '歷屆試題示範'],
      ClassFeaturesPoint: [
        { Title: '即場練習', Format: 'number', Desp: '每個課題講解後即做即改。' },
        { Title: '課後支援', Format: 'number', Point: ['功課批改', '問題解答'] },
      ],
      ...own.CourseDetail,
    },
  };
};

const pictures = { SOneImage: [picture('method', 1.8)], STwoImage: [picture('service', 1.8)] };

/**
 * MATH01, its two options and ENG01 share this one object, so changing it in place for one course
 * changes it for the others.
 */
const meeting = {
  Type: 'ZOOM',
  ZOOM_ROOM_ID: '880 1234 5678',
  ZOOM_ROOM_PWD: '246810',
  ZOOM_ROOM_URL: 'https://meeting.example/j/88012345678',
  Replay: [replay('101'), replay('102')],
};

/**
 * The common part of MATH01, MATH01A and MATH01B. Fields written after the spread of `maths`
 * override it.
 */
const maths = {
  ...{ TID: 2001, Subject: ['math'], Level: 'F6', Lesson: 2, Price: 480, PreviousPrice: 680 },
  ...{
    AdditionItem: [PRINTED_NOTES.Code],
    isEnableReferral: true,
    DiscountOldStudent: 80,
    Classroom: meeting,
  },
  CourseDetail: {
    ...pictures,
    Title: 'DSE 數學：二次方程與函數精讀班',
    SubTitle: '兩堂掌握必考題型',
    Highlight: '報讀即送歷屆試題分類練習',
    ClassBooklet: `${COURSE_FILES}/booklet.pdf`,
  },
};

/**
 * A function, so that the dates are worked out at each call. MATH01 is the master course of
 * MATH01A and MATH01B, and its 26 applications are the sum of their 18 and 8; keep these in step.
 */
const courses = () => [
  course(3, {
    ...maths,
    Code: 'MATH01',
    ApplyNumber: 26,
    isMasterCourse: true,
    CourseOption: ['MATH01A', 'MATH01B'],
  }),
  course(3, { ...maths, Code: 'MATH01A', ApplyNumber: 18, RemainQuota: 30 }),
  course(4, { ...maths, Code: 'MATH01B', ApplyNumber: 8, RemainQuota: 60, Type: CourseType.recorded }),
  course(10, {
    ...{ Code: 'ENG01', TID: 2111, Subject: ['english_overall'], Level: 'F5', ApplyNumber: 14 },
    ...{ Price: 520, PreviousPrice: 720, DiscountEarlyBird: 40, EarlyBirdDeadline: Date.now() + 2 * DAY },
    ...{ isRequiredField: true, RequiredFieldDesp: '最想改善的地方', Classroom: meeting },
    CourseDetail: { Title: '英文寫作：四堂掌握議論文' },
  }),
  course(-2, {
    ...{
      Code: 'CHEM01',
      TID: 2108,
      Subject: ['chemistry'],
      Level: 'F4',
      Price: 0,
      PreviousPrice: 200,
      ApplyNumber: 40,
    },
    CourseDetail: { Title: '化學入門：摩爾概念體驗課' },
  }),
  course(1, {
    ...{
      Code: 'FREE01',
      TID: 2001,
      Subject: ['math'],
      Level: 'F5',
      Price: 0,
      PreviousPrice: 80,
      ApplyNumber: 52,
    },
    ...{ Lesson: 1, CourseStartTime: Math.floor(Date.now() / HOUR) * HOUR, NextCourse: 'MATH01' },
    CourseDetail: { ...pictures, Title: '免費試堂：三角比速成' },
  }),
  course(20, {
    ...{ Code: 'PHY01', TID: 2108, Subject: ['physics'], Level: 'F5', Price: 360, Type: CourseType.onDemand },
    Classroom: { Type: 'REPLAY', Replay: [{ type: 'normal', url: VIDEO }, replay('202')] },
    CourseDetail: { ...pictures, Title: '力學精讀：隨時睇、隨時溫' },
  }),
  course(6, {
    ...{ Code: 'TALK01', TID: 2111, Subject: ['other'], Price: 20, Lesson: 1, Type: CourseType.inPerson },
    Classroom: { Type: 'PHYSICAL' },
    CourseDetail: { ...pictures, Title: '大學面試準備講座', ClassLocation: '旺角示例中心 8 樓' },
  }),
];

/**
 * Unlike `course`, this adds no dates, price or quota. `CourseDetail` comes after `own`, so one
 * passed in there would be overwritten.
 */
const trial = (Code: string, Title: string, own: Partial<CourseRecord>): CourseRecord => ({
  ...{ Code, TID: 2001, Subject: ['math'], Material: notesFor(Code), ...own },
  CourseDetail: { ...pictures, Title, ClassBooklet: `${COURSE_FILES}/booklet.pdf` },
});

export const seedCourses = () => {
  // `New` and `Hot` hold codes from `courses`, `Free` holds codes from `trialCourses`.
  const courseHome: LiveHomeConfig = {
    New: ['MATH01'],
    Hot: ['ENG01', 'PHY01', 'FREE01'],
    Free: ['TRIAL01', 'TRIAL02'],
  };
  // `courseTutors` has an entry for each `TID` used by the courses above, and `courseAddOns`
  // contains the add-on that `maths` names by its code. A course with another tutor needs a
  // further entry here.
  return {
    courses: courses(),
    trialCourses: [
      trial('TRIAL01', '試堂重播：圓的性質', {
        ViewCount: 328,
        VideoType: 'VIMEO',
        VideoID: '301',
        VideoHash: 'local',
      }),
      trial('TRIAL02', '十分鐘聽懂概率', { ViewCount: 0, AudioURL: `${COURSE_FILES}/lesson.wav` }),
    ],
    courseTutors: new Map([
      tutor(2001, 'Miss Wong', 'F'),
      tutor(2111, 'Mr Tang', 'M'),
      tutor(2108, 'Miss Tsang', 'F'),
    ]),
    courseAddOns: [PRINTED_NOTES],
    courseHome,
  };
};
