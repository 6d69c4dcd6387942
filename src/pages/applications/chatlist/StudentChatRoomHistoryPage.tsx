/*
 * Puts the student's requests and chatrooms into the shared "my cases" page, with a warning above
 * them that can be closed. `MyCasesPage` supplies the scroll props, which go on to the list in
 * `StudentClassView`.
 */
import { StyleSheet, View } from 'react-native';
import { useUntilDismissed } from '@/components/dialogs/remembered';
import { usePage } from '@/components/page/usePage';
import { t } from '@/i18n/Translations';
import { AppStatusManager } from '@/session/AppStatusManager';
import { MyCasesPage } from '../MyCasesPage';
import { Banner } from '../pieces';
import { StudentClassView } from './StudentClassView';

const PhoneWarning = () => {
  // The key names this one warning; a changed key would count as a warning nobody has dismissed
  // yet.
  const { isShown, dismiss } = useUntilDismissed('STUDNET_PHONE_NO_EXCHANGE_WARNING');
  return (
    isShown && (
      <View style={styles.warning}>
        <Banner message={t('Tab3_Student.StudentChatRoomHistoryPage.warmtip')} onClose={dismiss} />
      </View>
    )
  );
};

/** The student's tab "my cases". */
export const StudentChatRoomHistoryPage = () => {
  // The page handle is shared with the list below, which opens dialogs on it and asks whether it
  // is in front.
  const page = usePage('S_Student_ChatRoom_Page');
  return (
    <MyCasesPage page={page} listName="S_Student_CaseMatched" hostName="ChatRoomHistory">
      {(scroll) => (
        <>
          {AppStatusManager.isUserLogin() && <PhoneWarning />}
          <StudentClassView page={page} scroll={scroll} />
        </>
      )}
    </MyCasesPage>
  );
};

const styles = StyleSheet.create({ warning: { marginTop: 10, marginHorizontal: 8 } });
