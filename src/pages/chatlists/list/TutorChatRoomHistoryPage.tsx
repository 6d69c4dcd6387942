/*
 * Lays out the tutor's chat tab: the header with its help button, the phone warning for logged-in
 * tutors, the room list and a floating offers button. The list and the button are linked through a
 * ref, so that dragging the list moves the button aside and letting go brings it back. Each time
 * the tab gains focus it is saved as the last page seen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useRef } from 'react';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ButtonJetso } from '@/marketplace/notices/ButtonJetso';
import { TutorFirstInitView } from '@/marketplace/notices/TutorFirstInitView';
import type { FloatingButtonHandle } from '@/marketplace/notices/useSlideAside';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AsyncStorageManager } from '@/session/AsyncStorageManager';
import { StorageKeys } from '@/session/storageKeys';
import { MyClass } from './MyClass';
import { PhoneWarning } from './PhoneWarning';

/**
 * Kept outside the component because `useFocusEffect` runs again whenever its callback changes; an
 * inline function would save on every render. The braces keep the result of `save` from being
 * returned as a cleanup.
 */
const rememberTab = () => {
  AsyncStorageManager.save(StorageKeys.lastSeenPage, 'ChatHistory');
};

/** The tutor's chat tab. */
export const TutorChatRoomHistoryPage = () => {
  const page = usePage('S_Tutor_ChatRoom');
  const offers = useRef<FloatingButtonHandle>(null);
  const isLoggedIn = AppStatusManager.isUserLogin();
  useFocusEffect(rememberTab);
  return (
    <Page
      page={page}
      title={t('Tab3_Tutor.TutorChatRoomHistory.chat')}
      onBack={null}
      header={{
        isOnPicture: true,
        headerTextColor: Colors.PrimaryGreen,
        headerRight: (
          <ButtonCSSupport
            evenName={`T_${isLoggedIn ? 'after' : 'before'}_login_chatroom_history_findHelp`}
          />
        ),
      }}
    >
      <TutorFirstInitView />
      {isLoggedIn && <PhoneWarning />}
      <MyClass
        onScrollBeginDrag={() => offers.current?.moveRight()}
        onScrollEndDrag={() => offers.current?.moveLeft()}
      />
      <ButtonJetso ref={offers} />
    </Page>
  );
};
