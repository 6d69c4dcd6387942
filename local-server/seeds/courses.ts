import { type CourseRecord, CourseType } from '@/net/records';
import { DAY, HOUR } from '../model/records';

/** A course whose registration ends in so many days, and which starts a day later. */
const course = (daysLeft: number, own: CourseRecord): CourseRecord => ({
  Type: CourseType.onDemand,
  isMasterCourse: true,
  Lesson: 4,
  CreateTime: Date.now() - DAY,
  RegisterDeadline: Date.now() + daysLeft * DAY,
  CourseStartTime: Date.now() + (daysLeft + 1) * DAY,
  CourseDuration: 1.5 * HOUR,
  ...own,
});

export const seedCourses = (): CourseRecord[] => [
  course(3, {
    Code: 'MATH01',
    TID: 2001,
    Subject: ['math'],
    Level: 'F6',
    Price: 480,
    PreviousPrice: 680,
    ApplyNumber: 26,
    CourseDetail: { Title: 'DSE 數學：二次方程與函數精讀班' },
    TutorDetail: { Nickname: 'Miss Wong', Sex: 'F' },
  }),
  course(10, {
    Code: 'ENG01',
    TID: 2111,
    Subject: ['english_overall'],
    Level: 'F5',
    Price: 520,
    PreviousPrice: 720,
    ApplyNumber: 14,
    CourseDetail: { Title: '英文寫作：四堂掌握議論文' },
    TutorDetail: { Nickname: 'Mr Tang', Sex: 'M' },
  }),
  course(-2, {
    Code: 'CHEM01',
    TID: 2108,
    Subject: ['chemistry'],
    Level: 'F4',
    Price: 0,
    PreviousPrice: 200,
    ApplyNumber: 40,
    CourseDetail: { Title: '化學入門：摩爾概念體驗課' },
    TutorDetail: { Nickname: 'Miss Tsang', Sex: 'F' },
  }),
];
