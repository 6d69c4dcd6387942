const loadAppliedLiveCourseList = async () =>
  mapResult(await loadCourses({ dataField: FIELDS.cart(), isApplied: true, isMasterCourse: false }), (courses) =>
    courses.filter((course) => (course.PaymentDeadline ?? 0) > now() && hasSomethingUnpaid(course)),
  );

/** The registrations that wait for their payment. */
export const StudentLiveTutorialCartPage = () => {
  const page = usePage();
  const load = useLoad(loadAppliedLiveCourseList);
  const onClickPayment = usePayLater(page, load.reload);

  const cancel = async (Code: string) => {
    if (!(await page.submit(requests.cancelTutorCourse({ Code })))) return;
    load.update((courses) => courses.filter((course) => course.Code !== Code));
    load.reload();
  };
  const onClickCancelCourse = (Code: string) =>
    page.openDialog({
      title: t('General.reminder'),
      content: words('cart.sure'),
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      rightOnPress: () => cancel(Code),
    });

  return (
    <Page page={page} title={words('cart.title')} header={{ headerRight: <HeaderButtons pageName="LivePaymentList" /> }}>
      <Loaded load={load} empty={<EmptyView icon="icon_lesson_empty" text={words('cart.none')} />}>
        {(courses) => (
          <PageScroll hasMargins={false} contentContainerStyle={layout.page}>
            {courses.map((course) => (
              <View key={course.Code}>
                <StudentLiveCourseItemViewV2 courseInfo={course} isNewCourse isHideRedDot onPress={() => onClickPayment(course)} />
                <Buttons
                  aria-label={words('cart.cancel', { title: course.CourseDetail?.Title ?? '' })}
                  viewStyles={styles.cross}
                  hitSlop={9}
                  onPress={() => onClickCancelCourse(course.Code)}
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
