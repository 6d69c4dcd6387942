/*
 * Lists the student's requests with the days left and the photos of up to two applicants; a guest
 * sees the empty view instead. The loaded value feeds the rows and also serves as the edition for
 * useTutors and useNicknames, so that a reload of the list renews the profiles too. Pushes and
 * reconnects reload it only while the screen has focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { FlatList, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Loaded } from '@/components/loading/Loaded';
import { EmptyView } from '@/components/loading/LoadViews';
import { PullToRefresh } from '@/components/loading/PullToRefresh';
import { useLoad } from '@/components/loading/useLoad';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import { usePush } from '@/components/page/usePush';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ask } from '@/net/ask';
import { ApplicationType, type CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { deviceOS } from '@/platform/device';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { ListScroll } from '../MyCasesPage';
import { askOwnRequests, logRequestOpened, startRequest } from '../ownRequests';
import { DaysLeft, MatchingTag, RedDot } from '../pieces';
import { RequestSummary } from '../RequestSummary';
import { isVisibleApplicant, newestApplicants, orderRequests } from '../requestRules';
import { useTutors } from '../useTutors';

const text = textsOf('Tab2_Student.StudentLessonHistoryPage');

const SEX = ['Sex'] as const;

/**
 * Both requests run at the same time, but only the case list decides whether the load succeeds. If
 * the unseen list fails, the rows still appear, without red dots.
 */
const loadWaiting = async () => {
  const [unseen, cases] = await Promise.all([
    ask(requests.getApplyList()),
    askOwnRequests({ isFullList: false }),
  ]);
  // The time is stored with the list, so the photos get the same one until the next load. Sorting
  // and filtering here let the rows take the first entries as the newest visible applicants.
  return mapResult(cases, (list) => ({
    time: serverTime(),
    list: orderRequests(list, isVisibleApplicant),
    unseen: unseen.kind === 'done' ? unseen.value.map(({ ID }) => ID) : [],
  }));
};

/** Opens the chat list first, so that the request's back button leads there. */
const switchToCaseApplicationListPage = (caseId: number) => {
  logRequestOpened();
  navigate('ChatRoomHistory');
  navigate('StudentCaseApplicationsV2', { caseId });
};

const NoRequests = () => (
  <EmptyView icon="icon_lesson_empty" text={text('noapply')}>
    <ButtonText
      text={text('applynow')}
      style={styles.start}
      onPress={() => startRequest('C_Student_CaseMatching_Create')}
    />
  </EmptyView>
);

const Divider = () => <View style={styles.divider} />;

export const StudentClassWaiting = ({ scroll }: { scroll: ListScroll }) => {
  const enabled = AppStatusManager.isUserLogin();
  const isFocused = useIsFocused();
  const isIOS = deviceOS() === 'ios';
  const waiting = useLoad(loadWaiting, { on: 'focus', enabled });
  // Without focus a push or a reconnect is ignored, since the list is loaded on focus anyway.
  const update = () => void (isFocused && waiting.reload());
  usePush('tutorApplyCase', update);
  usePush('systemMessage', update);
  useOnReconnect(update);
  // Empty until the first load is done. A tutor who applied to several requests appears more than
  // once, and useTutors removes such repeats.
  const ids = waiting.value?.list.flatMap(newestApplicants) ?? [];
  const tutorOf = useTutors(ids, SEX, waiting.value);
  const nicknameOf = useNicknames(ids, waiting.value);

  // The profiles arrive after the list, so a photo may first be drawn without its sex or last
  // login. The list gets a new renderItem function at each render, which makes it draw the rows
  // again once they are there. A tutor who was only invited is shown faded.
  const row = (request: CaseRecord) => (
    <Buttons style={styles.row} onPress={() => switchToCaseApplicationListPage(request.ID)}>
      <View style={styles.mark}>
        {isIOS && waiting.value?.unseen.includes(request.ID) && <RedDot label={text('unseen')} />}
      </View>
      <RequestSummary data={request} size={42} tags={['intl', 'course']}>
        <DaysLeft request={request} />
      </RequestSummary>
      {request.TutorIDList.length === 0 && <MatchingTag />}
      {request.TutorIDList.slice(0, 2).map(({ TID, Type }) => (
        <Avatar
          key={TID}
          id={TID}
          sex={tutorOf(TID)?.Sex}
          size={42}
          time={waiting.value?.time}
          lastLogin={nicknameOf(TID)?.LastLogin}
          dotSize={15}
          style={Type === ApplicationType.invited && styles.veiled}
        />
      ))}
    </Buttons>
  );

  // This return has to stay below the hooks, because React needs them called in the same order at
  // each render, also when a guest logs in.
  if (!enabled) return <NoRequests />;
  return (
    <Loaded load={waiting}>
      {({ list }) => (
        <FlatList
          {...scroll}
          data={list}
          keyExtractor={({ ID }) => String(ID)}
          renderItem={({ item }) => row(item)}
          ItemSeparatorComponent={isIOS ? Divider : undefined}
          ListEmptyComponent={NoRequests}
          refreshControl={
            <PullToRefresh refreshing={waiting.pending === 'pull'} onRefresh={waiting.refresh} />
          }
        />
      )}
    </Loaded>
  );
};

/**
 * The dot is placed outside the row's flow, so it moves nothing when it appears. At 12 from the
 * left and 8 wide it ends at 20, inside the padding of 24.
 */
const styles = StyleSheet.create({
  row: { minHeight: 75, paddingHorizontal: 24, flexDirection: 'row', alignItems: 'center', gap: 5 },
  mark: { position: 'absolute', left: 12 },
  veiled: { opacity: 0.5 },
  divider: { height: 1, marginHorizontal: 30, backgroundColor: Colors.horizontalDivider },
  start: { width: 255, marginTop: 12 },
});
