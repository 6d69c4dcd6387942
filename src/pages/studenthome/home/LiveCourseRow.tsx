/*
 * Loads the live courses each time the page gets the focus and shows those still open as a
 * sideways scrolling row of cards. The request differs for guests and logged-in users, while the
 * check of the deadline is made on the device against server time. With nothing to show, the whole
 * section is absent, title included. A card opens its course, and the section's "more" button
 * switches to the tab with the full list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLoad } from '@/components/loading/useLoad';
import { useAsk } from '@/components/page/useAsk';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigateToTab } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { openCourse } from '@/marketplace/course/openCourse';
import { StudentLiveCourseItemViewV2 } from '@/marketplace/course/StudentLiveCourseItemViewV2';
import { createUniqueID } from '@/net/ask';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { serverTime } from '@/platform/clock';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';
import { HomeSection } from './HomeSection';

/**
 * One flat list; the inner arrays only group it into lines. Both kinds of request share it, so it
 * is copied and not changed when a field is added.
 */
const FIELDS = [
  ...['CreateTime', 'Subject', 'ApplyNumber', 'PreviousPrice', 'Price', 'RegisterDeadline', 'RemainQuota'],
  ...['Lesson', 'TutorDetail.Sex', 'TutorDetail.Nickname', 'TutorDetail.Icon', 'CourseDetail'],
  ...['isPhysicalNotes', 'CourseLessonDate', 'CourseStartTime', 'CourseDuration', 'DiscountEarlyBird'],
  ...['EarlyBirdDeadline', 'TID'],
];

/**
 * For a logged-in user the spread comes last, so its longer dataField replaces the one above, and
 * isApplied: false is added. For a guest it spreads false, which adds nothing. The UniqueID is
 * made anew for every request.
 */
const coursesOnOffer = () =>
  requests.getTutorCourseDetail({
    UniqueID: `home-live-${createUniqueID()}`,
    isMasterCourse: true,
    dataField: FIELDS,
    ...(AppStatusManager.isUserLogin() && { dataField: [...FIELDS, 'isOldStudent'], isApplied: false }),
  });

const openList = () => {
  AnalyticsManager.logEvent('C_Student_Home_LiveCourse');
  navigateToTab('StudentLiveHome');
};

/** The live courses that are still open for registration. */
export const LiveCourseRow = () => {
  const ask = useAsk();
  const pageKey = usePageKey();
  // The default [] covers the time before the first answer, so the filter below has a list to work
  // on.
  const { value = [], failed } = useLoad(() => ask(coursesOnOffer()), { on: 'focus' });
  // A course without a deadline counts as 0 and is dropped, as is one whose deadline is exactly
  // now. The check runs at render, so a course that expires while on screen stays until the next
  // render.
  const liveCourseList = value.filter(({ RegisterDeadline = 0 }) => RegisterDeadline > serverTime());
  // Loading, failure and an empty list all look the same to the user: no section and no error
  // message.
  if (failed || liveCourseList.length === 0) return null;

  const open = (course: CourseRecord) => {
    AnalyticsManager.logEvent('C_Student_Home_LiveCourse_Item');
    openCourse(course, pageKey);
  };
  return (
    <HomeSection title={t('Tab1_Student.StudentSubjectHomePage.liveCourses')} onMore={openList}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {liveCourseList.map((course) => (
          <View key={course.Code} style={styles.card}>
            <StudentLiveCourseItemViewV2
              courseInfo={course}
              isNewCourse
              isHideTag
              onPress={() => open(course)}
            />
          </View>
        ))}
      </ScrollView>
    </HomeSection>
  );
};

/**
 * A card is narrower than the screen so that the next one peeks in. On a screen 400 wide, a card
 * has 360; with the padding and the gap of 10 each, 20 of the next card remain visible.
 */
const styles = StyleSheet.create({
  cards: { minHeight: 142, paddingHorizontal: 10, paddingBottom: 12, gap: 10 },
  card: { width: 0.9 * ScreenDimensions.width },
});
