/*
 * Loads the course a student has registered for and lays out its times, payment and classroom.
 * Loading runs in steps: the course by the route's code, then the student's own option if there
 * are options, then the classroom of whichever was found. A refused classroom does not fail the
 * load but becomes a flag on the course. The blocks of the page all draw on that one record, and a
 * payment, a rating or a retry loads it again. A missing or unregistered course leads to the dead
 * end with a message instead.
 */
import { View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Loaded } from '@/components/loading/Loaded';
import { FailedStrip } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { useDeadEnd } from '@/components/page/useDeadEnd';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { getCourseDateTime, getCourseDurtion } from '@/marketplace/course/courseTimes';
import { isPaidFor, registrationOf } from '@/marketplace/course/registration';
import { type CourseRecord, CourseRegistrationStatus, CourseType } from '@/net/records';
import { done, mapResult, type Result } from '@/net/results';
import { NextCourseCard } from '../common/CourseCards';
import { FIELDS } from '../common/fields';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { loadAppliedCourse, loadCourse, loadCourses } from '../common/loading';
import { useMeetingService } from '../common/meeting';
import { Pill } from '../common/Pill';
import { showCourseTab } from '../common/ways';
import { words } from '../common/words';
import { usePayLater } from '../order/paying';
import { ClassroomBlock } from './ClassroomBlock';
import { CourseButtons } from './CourseButtons';
import { RatingReward } from './RatingReward';

interface RegisteredCourse extends CourseRecord {
  /** The server refused the classroom of a paid course. The page must not take that for a course without replays. */
  isClassroomMissing?: boolean;
}

/** The course. Of a master course, it is the option for which the student has registered: it has times of its own. */
const loadOwnOption = async (Code?: string): Promise<Result<CourseRecord | null>> => {
  const loaded = await loadCourse(Code, FIELDS.applied());
  // Failures, a null course, an unregistered course and a course without options all go back as
  // they came. Only a registered course with options needs the second request.
  if (loaded.kind !== 'done' || !loaded.value?.isRegistered || !loaded.value.CourseOption?.length)
    return loaded;
  const course = loaded.value;
  const options = await loadCourses({ Code: course.CourseOption, dataField: FIELDS.applied() });
  // If no option is marked as registered, the master course itself is used. With options A and B
  // of which only B is registered, the result is B, and the later steps work with B's Code.
  return mapResult(options, (rows) => rows.find(({ isRegistered }) => isRegistered) ?? course);
};

const loadRegistered = async (Code?: string): Promise<Result<RegisteredCourse | null>> => {
  const loaded = await loadOwnOption(Code);
  if (loaded.kind !== 'done' || !loaded.value?.isRegistered) return loaded;
  const course = loaded.value;
  // Asks with the Code of the course that was found, which may be an option's, and not with the
  // code from the route.
  const applied = await loadAppliedCourse(course.Code, ['Classroom']);
  // Still a successful load, so that times and payment can be shown. For an unpaid course the flag
  // is false, and the refusal then shows no failure strip.
  if (applied.kind === 'refused') return done({ ...course, isClassroomMissing: isPaidFor(course) });
  // Only Classroom is taken over, as the second answer was asked for that field alone. The other
  // fields stay as the first load brought them.
  return mapResult(applied, (record) => ({ ...course, Classroom: record?.Classroom }));
};

/**
 * Null and undefined mean different things here. Undefined is a course that has not been loaded
 * yet and gives no message, while null is an answer without a course. A registered course gives
 * false, so no dead end.
 */
const problemWith = (course?: CourseRecord | null) =>
  course === null ? words('applied.none') : course && !course.isRegistered && words('applied.notRegistered');

/** A course for which the student has registered: lessons, payment and how to attend. */
export const StudentLiveAppliedDetailPage = () => {
  const page = usePage('S_Student_AppliedLiveCourse');
  const { CourseCode, isEnterZoom } = useParams<'StudentLiveAppliedDetailPage'>();
  const load = useLoad(() => loadRegistered(CourseCode), { key: CourseCode, on: 'focus' });
  const pay = usePayLater(page, (paid) => {
    // Puts the new StudentInfo into the loaded course without waiting for the server, so the
    // status chip and the buttons can follow the payment. The reload after it is still needed,
    // because the classroom of a course that was unpaid until now does not come with this update.
    load.update((course) => course && { ...course, StudentInfo: paid.StudentInfo });
    load.reload();
  });
  useMeetingService();
  useDeadEnd(page, problemWith(load.value), showCourseTab);

  // The failure strip and the classroom block exclude each other through isClassroomMissing, and
  // an unpaid course shows neither. The back button leads to the course tab, whereas the back key
  // takes the ordinary step back.
  return (
    <Page page={page} header={{ headerRight: <ButtonCSSupport /> }} onBack={showCourseTab} onBackKey={goBack}>
      <Loaded load={load}>
        {(course) =>
          course?.isRegistered && (
            <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
              <Lessons course={course} onPay={() => pay(course)} />
              {course.isClassroomMissing && (
                <FailedStrip text={words('classroom.failed')} onRetry={load.reload} />
              )}
              {isPaidFor(course) && !course.isClassroomMissing && (
                <ClassroomBlock page={page} course={course} isEnterZoom={isEnterZoom} />
              )}
              <RatingReward page={page} course={course} onRated={load.reload} />
              <CourseButtons
                page={page}
                course={course}
                isClassroomMissing={course.isClassroomMissing}
                onPay={() => pay(course)}
              />
              <NextCourseCard Code={course.NextCourse} event="CSA_AppliedLiveCourse_NextCourse" />
            </PageScroll>
          )
        }
      </Loaded>
    </Page>
  );
};

interface LessonsProps {
  course: CourseRecord;
  onPay: () => void;
}

/**
 * An on-demand course gets no dates. For other types the date strings are put on lines of their
 * own. A missing lesson count leaves its place in the term text empty.
 */
const Lessons = ({ course, onPay }: LessonsProps) => (
  <View style={layout.stack}>
    <Line look="title">{course.CourseDetail?.Title}</Line>
    <Line>
      {course.Type !== CourseType.onDemand && getCourseDateTime(course, { withEnd: true }).join('\n')}
    </Line>
    <View style={layout.row}>
      <Line style={layout.fill}>
        {words('term', {
          duration: getCourseDurtion(course, { alwaysHours: true }),
          count: course.Lesson ?? '',
        })}
      </Line>
      <StatusChip course={course} onPay={onPay} />
    </View>
  </View>
);

/**
 * At most one chip appears, and only the one for an unpaid registration can be pressed; it starts
 * the same payment as the buttons further down.
 */
const StatusChip = ({ course, onPay }: LessonsProps) => {
  const status = registrationOf(course)?.Status;
  if (status === CourseRegistrationStatus.unpaid) return <Pill text={words('applied.pay')} onPress={onPay} />;
  if (status === CourseRegistrationStatus.underReview)
    return <Pill color={Colors.Logo} text={words('applied.waiting')} />;
  // Needs a price as well as a payment. A free course, with a Price of 0 or none, therefore shows
  // no chip even when isPaidFor holds.
  return isPaidFor(course) && course.Price ? (
    <Pill isOutlined color={Colors.Logo} text={words('applied.paid')} />
  ) : null;
};
