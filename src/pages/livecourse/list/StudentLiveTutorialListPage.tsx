/*
 * Shows two swipeable tabs of live courses, those on offer and those the student applied for, with
 * a cart button in the header for logged-in students. Each tab has its own loader tied to the
 * page's focus, while one tab state keeps the tab bar and the swiped pages in step. The applied
 * list also feeds the header, as its unpaid courses put the mark on the cart. Tapping a course
 * opens a different detail page depending on the tab it came from.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { EmptyView } from '@/components/loading/LoadViews';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { TabPages } from '@/components/tabs/TabPages';
import { TopTabs } from '@/components/tabs/TopTabs';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { LIVE_COURSE_COMMENTED } from '@/marketplace/course/courseFeedback';
import { hasSomethingUnpaid, registrationOf } from '@/marketplace/course/registration';
import { StudentFirstInitView } from '@/marketplace/notices/StudentFirstInitView';
import type { CourseRecord } from '@/net/records';
import { done, mapResult } from '@/net/results';
import { StoreActions } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { ownValues } from '@/session/ownValues';
import { StorageKeys } from '@/session/storageKeys';
import { FIELDS } from '../common/fields';
import { HeaderButtons } from '../common/HeaderButtons';
import { loadCourses } from '../common/loading';
import { ShakingMark } from '../common/ShakingMark';
import { logFirstStep, openDetailPage } from '../common/ways';
import { words } from '../common/words';
import { LiveCourseListView } from './LiveCourseListView';
import { StudentLiveCourseHomeView } from './StudentLiveCourseHomeView';

type Tab = 'available' | 'applied';

/**
 * A course without a registration time yields 0 and so sorts to the end of the applied list.
 */
const registeredAt = (course: CourseRecord) => registrationOf(course)?.CreateTime ?? 0;

/**
 * Guests get an empty list without a request. For students the newest registration comes first:
 * times 300 and 100 compare as 100 - 300 = -200, which puts 300 ahead. The spread copies the array
 * because sort reorders in place and would change the loaded one.
 */
const loadApplied = async () =>
  AppStatusManager.isUserLogin()
    ? mapResult(
        await loadCourses({ dataField: FIELDS.list(), isApplied: true, isMasterCourse: false }),
        (courses) => [...courses].sort((one, other) => registeredAt(other) - registeredAt(one)),
      )
    : done([]);

/** The tab of the live courses: the courses on offer, and those of the student. */
export const StudentLiveTutorialListPage = () => {
  const page = usePage('S_Student_LiveCourseList');
  const go_back_key = usePageKey();
  const [tab, setTab] = useState<Tab>('available');
  // Stays false until the stored value has been read, so the applied list isn't flagged before the
  // answer is known.
  const [awaitsComment, setAwaitsComment] = useState(false);
  // The offer consists of master courses not applied for, whereas the applied tab asks for the
  // opposite on both flags.
  const available = useLoad(
    () => loadCourses({ dataField: FIELDS.list(), isApplied: false, isMasterCourse: true }),
    { on: 'focus' },
  );
  const applied = useLoad<CourseRecord[]>(loadApplied, { on: 'focus' });
  // The empty dependency list keeps the callback's identity stable. With a new function on each
  // render, the effect would run again after every render while the page is focused.
  useFocusEffect(
    useCallback(() => {
      AsyncStorageManager.save(StorageKeys.lastSeenPage, 'StudentLiveHome');
      // Visiting the page resets the count of new courses in the store.
      WebSocketManager.getReduxStore().dispatch(StoreActions.setNewCourseNum(0));
      ownValues.get(LIVE_COURSE_COMMENTED).then((hasCommented) => setAwaitsComment(!hasCommented));
    }, []),
  );

  // The page key travels along as go_back_key, which the applied courses' page isn't given.
  const openOffered = (course: CourseRecord) => {
    logFirstStep(course);
    AnalyticsManager.logEvent('C_Student_LiveCourseList_Item');
    openDetailPage(course, { go_back_key });
  };
  const openApplied = ({ Code }: CourseRecord) => {
    AnalyticsManager.logEvent('C_Student_LiveCourseList_Applied_Item');
    navigate('StudentLiveAppliedDetailPage', { CourseCode: Code });
  };

  // The ids serve both as tab values and as the last part of the translation keys, so a renamed id
  // needs a matching word.
  const tabs = (['available', 'applied'] as const).map((id) => ({ id, name: words(`list.${id}`) }));
  // Undefined until the applied courses have loaded, which leaves the cart without a mark, just
  // like false.
  const hasUnpaid = applied.value?.some(
    (course) => (course.RegisterDeadline ?? 0) > serverTime() && hasSomethingUnpaid(course),
  );
  const headerRight = (
    <HeaderButtons pageName="LiveCourse">
      {AppStatusManager.isUserLogin() && <CartButton hasDot={hasUnpaid} />}
    </HeaderButtons>
  );
  // The button leads to the other tab only if requireLogin lets the student through.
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
            <LiveCourseListView
              load={available}
              storefront={<StudentLiveCourseHomeView page={page} />}
              onClickItem={openOffered}
            />
          ) : (
            <LiveCourseListView
              load={applied}
              empty={noneApplied}
              isCommented={awaitsComment}
              onClickItem={openApplied}
            />
          )
        }
      </TabPages>
      <StudentFirstInitView showLoginRegisterDialog={() => requireLogin()} />
    </Page>
  );
};

/**
 * Needs nothing from the page's state, so it lives outside the component and keeps one identity
 * across renders.
 */
const openCart = () => {
  AnalyticsManager.logEvent('C_Student_LiveCourseList_Cart');
  navigate('StudentLiveTutorialCartPage');
};

/**
 * The mark carries its own label, so the unpaid state isn't conveyed by the drawing alone.
 */
const CartButton = ({ hasDot }: { hasDot?: boolean }) => (
  <Buttons aria-label={words('cart.title')} hitSlop={9} onPress={openCart}>
    <Icon name="icon_cart" size={26} />
    {hasDot && <ShakingMark label={words('list.unpaid')} />}
  </Buttons>
);
