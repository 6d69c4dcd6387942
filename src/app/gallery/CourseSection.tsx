/*
 * Shows one sample course as a marketplace row and as a student's item, the latter without a
 * registration and with two different registration statuses. The records are built on the spot
 * from one base course, so nothing is loaded from a server.
 */
import { showToast } from '@/components/dialogs/showToast';
import { RowItemNewLiveCourse } from '@/marketplace/course/RowItemNewLiveCourse';
import { StudentLiveCourseItemViewV2 } from '@/marketplace/course/StudentLiveCourseItemViewV2';
import type { CourseRecord } from '@/net/records';
import { now } from '@/platform/clock';
import { HOUR } from '@/tools/durations';
import { Section } from './Section';

/**
 * The clock is read once, when the module loads, so the 26 hours to the deadline run from then and
 * not from each render.
 */
const course: CourseRecord = {
  Code: 'ENG01',
  Subject: ['english_overall'],
  Price: 480,
  PreviousPrice: 680,
  Type: 5,
  ApplyNumber: 32,
  CreateTime: now() - HOUR,
  RegisterDeadline: now() + 26 * HOUR,
  CourseDetail: { Title: '文憑試英文寫作精讀班：議論文結構、高分句式與歷屆試題逐題講解' },
  TutorDetail: { Nickname: 'Miss Charlotte Cheung', Sex: 'F' },
};

/**
 * Copies the base course and adds one registration, leaving the shared record unchanged.
 */
const registered = (Status: number): CourseRecord => ({
  ...course,
  StudentInfo: [{ Status, CreateTime: now() }],
});

const onPress = () => showToast(course.Code);

export const CourseSection = () => (
  <Section title="課程">
    <RowItemNewLiveCourse courseInfo={course} titleType={1} />
    <StudentLiveCourseItemViewV2 courseInfo={course} isNewCourse isHideTag onPress={onPress} />
    <StudentLiveCourseItemViewV2 courseInfo={registered(0)} onPress={onPress} />
    <StudentLiveCourseItemViewV2 courseInfo={registered(99)} onPress={onPress} />
  </Section>
);
