/*
 * Lists the student's applied courses that can still be paid for, each with a tap to pay and a
 * cross to cancel. A single loaded list drives the screen. Paying and cancelling both patch that
 * list at once through load.update and then reload it, so the screen reacts immediately and the
 * server's answer has the last word.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { hasSomethingUnpaid } from '@/marketplace/course/registration';
import { StudentLiveCourseItemViewV2 } from '@/marketplace/course/StudentLiveCourseItemViewV2';
import { askChecked } from '@/net/askChecked';
import type { CourseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { FIELDS } from '../common/fields';
import { HeaderButtons } from '../common/HeaderButtons';
import { layout } from '../common/layout';
import { loadCourses } from '../common/loading';
import { words } from '../common/words';
import { usePayLater } from '../order/paying';

/**
 * A course without a PaymentDeadline counts as deadline 0 and is dropped, as is one whose deadline
 * equals the current server time.
 */
const loadAppliedLiveCourseList = async () =>
  mapResult(
    await loadCourses({ dataField: FIELDS.cart(), isApplied: true, isMasterCourse: false }),
    (courses) =>
      courses.filter((course) => (course.PaymentDeadline ?? 0) > serverTime() && hasSomethingUnpaid(course)),
  );

/**
 * Pairs the cancel request with a query that reads isRegistered back. The test passes only if the
 * course comes back and is no longer registered, so an empty answer doesn't count as cancelled.
 */
const cancelRegistration = (Code: string) =>
  askChecked(
    requests.cancelTutorCourse({ Code }),
    requests.getTutorCourseDetail({ Code, dataField: ['isRegistered'] }),
    ([course]) => course !== undefined && !course.isRegistered,
  );

/** The registrations that aren't paid for yet. */
export const StudentLiveTutorialCartPage = () => {
  const page = usePage();
  const load = useLoad(loadAppliedLiveCourseList);
  // The callback gets the course record as it stands after the payment.
  const onClickPayment = usePayLater(page, (paid) => {
    // Swapping the record in before filtering matters: a course that still has something unpaid
    // after this payment stays, and any other leaves the list.
    load.update((courses) =>
      courses.map((course) => (course.Code === paid.Code ? paid : course)).filter(hasSomethingUnpaid),
    );
    load.reload();
  });

  const cancel = async (Code: string) => {
    // The row disappears only after a successful cancellation.
    if (await page.submit(() => cancelRegistration(Code)))
      load.update((courses) => courses.filter((course) => course.Code !== Code));
    // This also runs after a failure, so the list shows what the server holds whichever way the
    // request ended.
    load.reload();
  };
  const onClickCancelCourse = (course: CourseRecord) =>
    page.openDialog({
      title: t('General.reminder'),
      content: words('cart.sure'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      // The request is sent from here only, so dismissing the dialog leaves the registration
      // untouched.
      rightOnPress: () => cancel(course.Code),
    });

  return (
    <Page
      page={page}
      title={words('cart.title')}
      header={{ headerRight: <HeaderButtons pageName="LivePaymentList" /> }}
    >
      <Loaded load={load} empty={<EmptyView icon="icon_lesson_empty" text={words('cart.none')} />}>
        {(courses) => (
          <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
            {courses.map((course) => (
              <View key={course.Code}>
                <StudentLiveCourseItemViewV2
                  courseInfo={course}
                  isNewCourse
                  isHideRedDot
                  onPress={() => onClickPayment(course)}
                />
                <Buttons
                  aria-label={words('cart.cancel', { title: course.CourseDetail?.Title ?? '' })}
                  viewStyles={styles.cross}
                  hitSlop={9}
                  onPress={() => onClickCancelCourse(course)}
                >
                  <Icon name="icon_circle_cross_orange" size={26} />
                </Buttons>
              </View>
            ))}
          </PageScroll>
        )}
      </Loaded>
    </Page>
  );
};

const styles = StyleSheet.create({
  cross: { position: 'absolute', top: -9, right: -9, borderRadius: 13, backgroundColor: Colors.white },
});
