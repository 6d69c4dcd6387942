import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';
import { StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Page } from '@/components/page/Page';
import type { PageHandle } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { useRouteName } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { ButtonReferralScholarship } from '@/marketplace/notices/ButtonReferralScholarship';
import { CLEAR_OF_GIFT } from '@/marketplace/notices/clearOfGift';
import { StudentFirstInitView } from '@/marketplace/notices/StudentFirstInitView';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';

/** Props for the list inside. The floating button moves aside while the list is dragged, and never covers its end. */
export type ListScroll = Pick<
  ScrollViewProps,
  'onScrollBeginDrag' | 'onScrollEndDrag' | 'contentContainerStyle'
>;

interface MyCasesPageProps {
  page: PageHandle;
  /** The screen's name in the analytics; for a guest, "_Before" is added. */
  listName: string;
  /** The page's name in the events of the floating button. */
  hostName: string;
  /** Draws the header on the picture that the tabs' headers share. */
  isOnPicture?: boolean;
  children: (scroll: ListScroll) => ReactNode;
}

const switchToMyFavouriteTutorPage = () => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent('C_Student_Lesson_FavouriteTutor');
  navigate('StudentFavouriteTutor');
};

const FavouritesButton = () => (
  <Buttons
    aria-label={t('Tab2_Student.StudentFavouriteTutor.favourite')}
    style={styles.heart}
    hitSlop={6}
    onPress={switchToMyFavouriteTutorPage}
  >
    <Icon name="icon_heart_blue_green" />
  </Buttons>
);

/** The frame of the student's two lists: the requests that look for tutors, and the chatrooms. */
export const MyCasesPage = ({ page, listName, hostName, isOnPicture, children }: MyCasesPageProps) => {
  const floating = useRef<FloatingButtonHandle>(null);
  const route = useRouteName();
  useFocusEffect(useCallback(() => void AsyncStorageManager.save(StorageKeys.lastSeenPage, route), [route]));
  useEffect(() => {
    AnalyticsManager.setCurrentScreen(AppStatusManager.isUserLogin() ? listName : `${listName}_Before`);
  }, [listName]);
  return (
    <Page
      page={page}
      title={t('Tab2_Student.StudentLessonHistoryPage.myTuition')}
      header={{ isOnPicture, headerTextColor: Colors.PrimaryGreen, headerRight: <FavouritesButton /> }}
      onBack={null}
    >
      {children({
        onScrollBeginDrag: () => floating.current?.moveRight(),
        onScrollEndDrag: () => floating.current?.moveLeft(),
        contentContainerStyle: styles.list,
      })}
      <ButtonReferralScholarship ref={floating} page={hostName} />
      <StudentFirstInitView />
    </Page>
  );
};

const styles = StyleSheet.create({
  heart: { width: 35, height: 35, alignItems: 'flex-end', justifyContent: 'center' },
  list: { flexGrow: 1, ...CLEAR_OF_GIFT.floating },
});
