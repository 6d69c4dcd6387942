/*
 * Holds sample cases that differ in charge, place and way of giving times, typed by what
 * CaseDetail accepts. Times come as weekly ranges in one case and as lists of timestamps in
 * another, while the third has none.
 */
import { CaseType, LessonMode, LessonPlace, TimeMode } from '@/data/caseKinds';
import type { CaseDetailProps } from '@/marketplace/case/detail/CaseDetail';
import { DAY } from '@/tools/durations';

type Sample = CaseDetailProps['data'];

/**
 * Date.UTC counts months from 0, so 2 is March. Midnight UTC is 08:00 in Hong Kong, which is still
 * the same date there.
 */
const MARCH_FIFTH = Date.UTC(2027, 2, 5);

/**
 * The ranges in Time need not match the lesson length: 1900 to 2100 is two hours, while
 * HourPerLesson is 1.5.
 */
export const homeCase: Sample = {
  CaseType: CaseType.fixedCharge,
  CreateTime: MARCH_FIFTH,
  Subject: ['math', 'english_overall'],
  Lang: { math: 'en' },
  Level: 'F3',
  Price: 180,
  StudentSex: 'F',
  TutorialMode1: LessonPlace.studentHome,
  TutorialMode2: LessonMode.oneToOne,
  Address: ['mong_kok'],
  DetailAddress: '亞皆老街8號朗豪花園第二期',
  AddressCoordinate: { latitude: 22.318, longitude: 114.169, latitudeDelta: 0.003, longitudeDelta: 0.003 },
  NumberLeson: 2,
  HourPerLesson: 1.5,
  TimeMode: TimeMode.weekly,
  Time: {
    1: [[1900, 2100]],
    3: [
      [930, 1100],
      [1400, 1530],
    ],
  },
  Requirement: '有耐性, 有筆記, 請致電 91234567',
};

/**
 * The first schedule list crosses a month end: offsets 0, 1, 2 and 7 fall on 5, 6, 7 and 12 March,
 * and 28 to 30 on 2 to 4 April. The second list is empty.
 */
export const onlineCourse: Sample = {
  CaseType: CaseType.shortTermCourse,
  CreateTime: MARCH_FIFTH,
  isFixedPrice: false,
  ExamType: 'GCEAL',
  Subject: ['other'],
  Subject_Other: 'Further Pure Mathematics with Mechanics',
  TextSubjectDetail: '矩陣、複數及微分方程，希望操練歷屆試題',
  Level: 'I12',
  ChargeMode: 'flexible',
  PriceRange: [350, 1000],
  StudentSex: 'M',
  TutorialMode1: LessonPlace.online,
  TutorialMode2: LessonMode.group,
  TutorialMode3: 3,
  Address: '',
  HourPerLesson: 2,
  NumOfClass: 4,
  FirstLessonTime: MARCH_FIFTH,
  TimeMode: TimeMode.dates,
  LessonSchedule: [
    [0, 1, 2, 7, 28, 29, 30].map((days) => MARCH_FIFTH + days * DAY),
    [],
    [MARCH_FIFTH + 40 * DAY],
  ],
};

/**
 * SalaryBase is a string here, while Price is a number.
 */
export const pianoCase: Sample = {
  CaseType: CaseType.manual,
  Subject: ['instrument'],
  Subject_Other: 'piano',
  Level: 'L5',
  Price: 260,
  SalaryBase: '0.75',
  HourPerLesson: 2,
  TutorialMode1: LessonPlace.either,
  Address: ['central'],
};
