import type { CourseRecord } from '@/net/records';
import { membersOf, textsOf } from '../fields';
import { done, type Handler } from '../handlers';

/** A course with its `Code` and the members that `dataField` names; a dotted name brings its whole member. */
const asAskedCourse = (course: CourseRecord, dataField: unknown) => {
  const names = textsOf(dataField).map((name) => name.replace(/\..*/, ''));
  return names.length > 0 ? membersOf(course, ['Code', ...names]) : course;
};

const getTutorCourseDetail: Handler = ({ Code, isMasterCourse, dataField }, { world }) => {
  const codes = textsOf(Code);
  return done(
    world.courses
      .filter((course) => codes.length === 0 || codes.includes(course.Code))
      .filter((course) => !isMasterCourse || course.isMasterCourse)
      .map((course) => asAskedCourse(course, dataField)),
  );
};

/** Live courses. */
export const courseHandlers: Record<string, Handler> = {
  'case/getTutorCourseDetail': getTutorCourseDetail,
};
