import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { Badge } from '@/components/text/Badge';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { ask } from '@/net/ask';
import { createLoader } from '@/net/loader';
import { requests } from '@/net/requests';
import type { StoreState } from '@/net/store';
import { WebSocketManager } from '@/net/WebSocketManager';
import { onForeground } from '@/platform/appState';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isStudent } from '@/session/role';
import type { TabIconProps } from './description';
import { mayChangeApplications, newApplicationsIn } from './newApplications';
import { studentTabIcon, tabIcon } from './tabIcon';

const TutorChats = tabIcon('btn_tab_chat', 'btn_tab_chat_selected');
const TutorLessons = tabIcon('btn_tab_lesson', 'btn_tab_lesson_selected');
const StudentChats = studentTabIcon('tab_chat');
const StudentCases = studentTabIcon('tab_cases');
const LiveCourses = studentTabIcon('tab_live_course');

const applications = createLoader();

const askServer = (): void => {
  if (AppStatusManager.isUserLogin()) applications.run('load', () => ask(requests.getApplyList()));
};

/**
 * True while there are new applications, or for a tutor invitations to answer. Only the server knows. It is asked when
 * the tabs open, when the app comes back, on each new line, and when applications or chatrooms change.
 */
const useNewApplications = (): boolean => {
  const [hasNew, setHasNew] = useState(false);
  useEffect(() => {
    const store = WebSocketManager.getReduxStore();
    askServer();
    let lastFrame = store.getState().message.message;
    return store.subscribe(() => {
      const frame = store.getState().message.message;
      if (!frame || frame === lastFrame) return;
      lastFrame = frame;
      const isNew = newApplicationsIn(frame, AppStatusManager.getUserType());
      if (isNew !== undefined) setHasNew(isNew);
      if (mayChangeApplications(frame)) askServer();
    });
  }, []);
  useEffect(() => onForeground(askServer), []);
  useOnReconnect(askServer);
  return hasNew;
};

/**
 * The icon of the tab with cases and lessons. For new applications it shows the word "new" to students, and a dot to
 * tutors.
 */
export const NavigationTabIconBadgeLearning = (props: TabIconProps) => {
  const hasNew = useNewApplications();
  const Picture = isStudent() ? StudentCases : TutorLessons;
  return (
    <View>
      <Picture {...props} />
      {hasNew && isStudent() && <Badge text={t('General.new')} style={styles.word} />}
      {hasNew && !isStudent() && <View style={styles.dot} />}
    </View>
  );
};

/**
 * The chat tab's icon with the number of unread messages. Students without unread messages see the badge for new
 * applications instead.
 */
export const NavigationTabIconBadgeChatRoom = (props: TabIconProps) => {
  const unread = useSelector((state: StoreState) => state.message.unreadList?.[0]?.totalUnreadMsg ?? 0);
  if (isStudent() && unread === 0) return <NavigationTabIconBadgeLearning {...props} />;
  const Picture = isStudent() ? StudentChats : TutorChats;
  return (
    <View>
      <Picture {...props} />
      {unread > 0 && <Badge text={unread} style={styles.count} />}
    </View>
  );
};

/** The course tab's icon, with "NEW" while there are new courses. */
export const NavigationTabIconBadgeLiveCourse = (props: TabIconProps) => {
  const hasNew = useSelector((state: StoreState) => (state.message.newCourseNum ?? 0) > 0);
  return (
    <View>
      <LiveCourses {...props} />
      {hasNew && <Badge text="NEW" style={styles.newCourses} />}
    </View>
  );
};

const styles = StyleSheet.create({
  count: { position: 'absolute', top: -6, left: 15 },
  word: { position: 'absolute', top: -5, left: 18 },
  newCourses: { position: 'absolute', top: -5, left: 11, width: 32 },
  dot: {
    position: 'absolute',
    top: 0,
    right: -5,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
});
