/*
 * Shows courses as cards that lead to further courses: a tutor's other courses, and the course
 * that follows the present one. The first list gets its records from the caller, while the next
 * course is loaded here by its code. Both log or report the tap first and then open the page
 * through openRelatedCourse with the present page's key. Prices come from coursePrice, so
 * discounts follow the same rules in both.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useLoad } from '@/components/loading/useLoad';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { usePageKey } from '@/managers/useParams';
import { monthAndDay } from '@/marketplace/course/courseTimes';
import { type CourseRecord, CourseType } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { getRealCoursePreviousPrice, getRealCoursePrice } from './coursePrice';
import { FIELDS } from './fields';
import { Line } from './Line';
import { layout } from './layout';
import { loadCourse } from './loading';
import { Pill } from './Pill';
import { openRelatedCourse } from './ways';
import { words } from './words';

/** The price, and the earlier price struck through. */
export const Prices = ({
  course,
  withLessons,
  color,
}: {
  course: CourseRecord;
  /**
   * Left undefined, it falls back to the default in coursePrice, which includes the lessons: 300
   * for four lessons shows as $300/4堂. Pass false to show $300 alone.
   */
  withLessons?: boolean;
  /**
   * Changes the current price only; the struck price keeps its own grey.
   */
  color?: string;
}) => (
  <>
    <Line look="price" color={color}>
      {getRealCoursePrice(course, { withLessons })}
    </Line>
    <Line look="struck">{getRealCoursePreviousPrice(course, { withLessons })}</Line>
  </>
);

interface RelatedCoursesProps {
  courses: CourseRecord[];
  /**
   * The same text appears on the pill of all the cards.
   */
  buttonText: string;
  /** Called just before the course's page opens. */
  onOpen: (course: CourseRecord) => void;
}

/** Other courses of the same tutor. */
export const RelatedCourses = ({ courses, buttonText, onOpen }: RelatedCoursesProps) => {
  const pageKey = usePageKey();
  const open = (course: CourseRecord) => {
    // The caller hears of the choice while this page is still in front, so its event comes before
    // the navigation.
    onOpen(course);
    openRelatedCourse(course.Code, pageKey);
  };
  // Without courses the heading is left out too. This return must stay below the hook, which has
  // to run on each render.
  if (courses.length === 0) return null;
  return (
    <>
      <Line look="heading">{words('related')}</Line>
      {courses
        .filter(({ CourseDetail }) => CourseDetail)
        .map((course) => (
          <View key={course.Code} style={layout.card}>
            <View style={layout.topRow}>
              <KindBadge isOnDemand={course.Type === CourseType.onDemand} />
              <Line look="strong" style={layout.fill}>
                {course.CourseDetail?.Title}
              </Line>
            </View>
            <Line>{course.CourseDetail?.Content}</Line>
            <Line look="note">
              {course.CourseDetail?.ContentPoint?.flatMap((point) =>
                typeof point === 'string' ? `- ${point}` : [],
              ).join('\n')}
            </Line>
            <View style={layout.row}>
              <Prices course={course} />
              <View style={layout.fill} />
              <Pill text={buttonText} onPress={() => open(course)} />
            </View>
          </View>
        ))}
    </>
  );
};

/**
 * Tells an on-demand course from a live one by colour and text. Any type other than onDemand
 * counts as live.
 */
const KindBadge = ({ isOnDemand }: { isOnDemand: boolean }) => (
  <Line
    look="note"
    color={Colors.white}
    style={[styles.badge, { backgroundColor: isOnDemand ? BRAND : '#FBB13C' }]}
  >
    {isOnDemand ? t('Course.badge.online') : words('liveBadge')}
  </Line>
);

/** The next course after this one, unless the student has registered for it or its registration has closed. */
export const NextCourseCard = ({ Code, event }: { Code?: string; event: string }) => {
  const pageKey = usePageKey();
  // Loads again when the page regains focus, so a registration made on another page can hide the
  // card on return. Without a code, loadCourse answers null and sends no request.
  const { value: course } = useLoad(() => loadCourse(Code, FIELDS.next()), { key: Code, on: 'focus' });
  // A missing deadline counts as 0, which is in the past, so the card stays hidden. The deadline
  // is compared with the server's time, and a course whose deadline is exactly now is already
  // closed.
  if (!course || course.isRegistered || (course.RegisterDeadline ?? 0) <= serverTime()) return null;
  const { Lesson = 0, CourseLessonDate = [] } = course;
  // The last date is taken by the number of lessons, not by the length of the list: with 4 lessons
  // it is at index 3. With 0 lessons the index is -1, which gives undefined, and the line with the
  // dates is then left out.
  const [first, last] = [CourseLessonDate[0], CourseLessonDate[Lesson - 1]];
  const open = () => {
    AnalyticsManager.logEvent(event);
    openRelatedCourse(course.Code, pageKey);
  };
  return (
    <Buttons style={layout.card} onPress={open}>
      <View style={layout.row}>
        <Icon name="icon_course_hot" size={18} />
        <Line look="strong" color={Colors.SecondaryOrange} style={layout.fill}>
          {words('bestSeller')}
        </Line>
        <Line look="price">{getRealCoursePrice(course)}</Line>
      </View>
      <Line look="strong">{course.CourseDetail?.Title}</Line>
      <View style={layout.row}>
        <View style={layout.fill}>
          <Line look="note">
            {first &&
              last &&
              `${monthAndDay(first)} - ${monthAndDay(last)}, ${words('lessonsInAll', { count: Lesson })}`}
          </Line>
        </View>
        <Line aria-hidden look="heading" color={Colors.Logo}>
          ›››
        </Line>
      </View>
    </Buttons>
  );
};

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4, overflow: 'hidden' },
});
