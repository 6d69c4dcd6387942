type Tab = 'available' | 'applied';

const registeredAt = (course: CourseRecord) => registrationOf(course)?.CreateTime ?? 0;

const loadApplied = async () =>
  AppStatusManager.isUserLogin()
    ? mapResult(await loadCourses({ dataField: FIELDS.list(), isApplied: true, isMasterCourse: false }), (courses) =>
        [...courses].sort((one, other) => registeredAt(other) - registeredAt(one)),
      )
    : done([]);

/** The tab of the live courses: those on offer, and the student's own. */
export const StudentLiveTutorialListPage = () => {
  const page = usePage('S_Student_LiveCourseList');
  const go_back_key = usePageKey();
  const [tab, setTab] = useState<Tab>('available');
  const [awaitsComment, setAwaitsComment] = useState(false);
  const available = useLoad(() => loadCourses({ dataField: FIELDS.list(), isApplied: false, isMasterCourse: true }), { on: 'focus' });
  const applied = useLoad<CourseRecord[]>(loadApplied, { on: 'focus' });
  useFocusEffect(
    useCallback(() => {
      AsyncStorageManager.save(StorageKeys.lastSeenPage, 'StudentLiveHome');
      WebSocketManager.getReduxStore().dispatch(StoreActions.setNewCourseNum(0));
      AsyncStorageManager.get(LIVE_COURSE_COMMENTED).then((hasCommented) => setAwaitsComment(!hasCommented));
    }, []),
  );

  const openOffered = (course: CourseRecord) => {
    logFirstStep(course);
    AnalyticsManager.logEvent('C_Student_LiveCourseList_Item');
    openDetailPage(course, { go_back_key });
  };
  const openApplied = ({ Code }: CourseRecord) => {
    AnalyticsManager.logEvent('C_Student_LiveCourseList_Applied_Item');
    navigate('StudentLiveAppliedDetailPage', { CourseCode: Code });
  };

  const tabs = (['available', 'applied'] as const).map((id) => ({ id, name: words(`list.${id}`) }));
  const hasUnpaid = applied.value?.some((course) => (course.RegisterDeadline ?? 0) > now() && hasSomethingUnpaid(course));
  const headerRight = (
    <HeaderButtons pageName="LiveCourse">{AppStatusManager.isUserLogin() && <CartButton hasDot={hasUnpaid} />}</HeaderButtons>
  );
  const noneApplied = (
    <EmptyView icon="icon_lesson_empty" text={words('list.none')}>
      <ButtonText text={words('list.browse')} onPress={() => requireLogin() && setTab('available')} />
    </EmptyView>
  );
  return (
    <Page page={page} title={words('list.title')} header={{ headerRight, border: false }} onBack={null}>
      <TopTabs tabs={tabs} shown={tab} onPress={setTab} color={Colors.PrimaryGreen} />
      <TabPages fills tabs={tabs} shown={tab} onSwipe={setTab}>
        {(id) =>
          id === 'available' ? (
            <LiveCourseListView load={available} storefront={<StudentLiveCourseHomeView page={page} />} onClickItem={openOffered} />
          ) : (
            <LiveCourseListView load={applied} empty={noneApplied} isCommented={awaitsComment} onClickItem={openApplied} />
          )
        }
      </TabPages>
      <StudentFirstInitView showLoginRegisterDialog={() => requireLogin()} />
    </Page>
  );
};

const openCart = () => {
  AnalyticsManager.logEvent('C_Student_LiveCourseList_Cart');
  navigate('StudentLiveTutorialCartPage');
};

const CartButton = ({ hasDot }: { hasDot?: boolean }) => (
  <Buttons aria-label={words('cart.title')} hitSlop={9} onPress={openCart}>
    <Icon name="icon_cart" size={26} />
    {hasDot && <ShakingMark label={words('list.unpaid')} />}
  </Buttons>
);
