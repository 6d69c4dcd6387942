/*
 * Shows the tutor's applications as a paged list, or an empty view with a way to find cases when
 * there are none or nobody is logged in. Pages are fetched by time: each one tells where the next
 * begins. The list keeps every fetched row, but a filter picks those to display, and nicknames are
 * looked up for these alone. Pushes, a reconnection and a finished withdrawal all lead to the same
 * reload. Pressing a row opens its details, and its remove button starts the withdrawal dialogs.
 */
import { useEffect } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { PagedList } from '@/components/loading/PagedList';
import type { PageRequest } from '@/components/loading/paging';
import { usePagedList } from '@/components/loading/usePagedList';
import { useOnReconnect } from '@/components/page/useOnReconnect';
import type { PageHandle } from '@/components/page/usePage';
import { usePush } from '@/components/page/usePush';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, navigateToTab } from '@/managers/navigation';
import { usePageKey } from '@/managers/useParams';
import { requireLogin } from '@/marketplace/account/guestGate';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ask } from '@/net/ask';
import { requests } from '@/net/requests';
import { done, mapResult } from '@/net/results';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyHeight, getRelativelyWidth } from '@/tools/layout';
import { ApplicationRowView } from './ApplicationRowView';
import { type ApplicationRow, isListed, type PagedApplication, readPage } from './applicationRows';
import { useWithdrawal } from './useWithdrawal';

/**
 * Fetches the records up to a point in time. The first page starts at the server's time, and later
 * ones at the `nextMaxTime` of the last row so far. `readPage` puts the same value on all rows of
 * a page, so sorting them doesn't matter here. After a page with the dates 9 and 5, the next
 * request has a `maxTime` of 5.
 */
const loadTutorApplicationList = async ({ last }: PageRequest<PagedApplication>) => {
  const maxTime = last ? last.nextMaxTime : serverTime();
  // A page without any dated record gives no time to go on from. An empty page is returned then,
  // without a request.
  if (!maxTime) return done([]);
  return mapResult(await ask(requests.getTutorApplicationList({ isFullList: false, maxTime })), readPage);
};

/**
 * A guest gets the login prompt with these texts and stays here. The event and the change of tab
 * follow for logged-in users alone.
 */
const switchtoCase = () => {
  const isUser = requireLogin({
    title: 'Tab2_Tutor.MyApplication.notlogin',
    content: 'Tab2_Tutor.MyApplication.pleaselogin',
    registerWord: 'Tab2_Tutor.MyApplication.register',
    loginWord: 'Tab2_Tutor.MyApplication.login',
  });
  if (!isUser) return;
  AnalyticsManager.logEvent('C_Tutor_MyApplication_FindCase');
  navigateToTab('CaseList');
};

/**
 * Shared by the empty view and the end of the list, so the history can be reached from both.
 */
const RecordLink = () => (
  <Buttons
    role="link"
    style={styles.link}
    onPress={() => {
      AnalyticsManager.logEvent('C_Tutor_Application_History_Record');
      navigate('TutorApplicateHistoryRecordPage');
    }}
  >
    <ButtonsRow size={Sizes.T6} color={Colors.Trousers} tx="Tab2_Tutor.MyApplication.record" />
  </Buttons>
);

/**
 * Serves guests as well as tutors whose list is empty; the search button sorts out which of the
 * two it is.
 */
const NoApplications = () => (
  <View style={styles.empty}>
    <Icon name="icon_lesson_empty" size={getRelativelyHeight(165)} />
    <ButtonsRow color={Colors.ContentGray} textAlign="center" tx="Tab2_Tutor.MyApplication.notut" />
    <PillButton text={t('Tab2_Tutor.MyApplication.search')} style={styles.search} onPress={switchtoCase} />
    <RecordLink />
  </View>
);

const End = () => (
  <View style={styles.end}>
    <ButtonsRow
      size={Sizes.T7}
      color={Colors.RegularGray}
    >{`${t('Tab2_Tutor.MyApplication.end')} !`}</ButtonsRow>
    <RecordLink />
  </View>
);

/**
 * The drag handlers are handed on to the list untouched, so the parent can react to scrolling.
 */
interface MyApplicationProps extends Pick<ScrollViewProps, 'onScrollBeginDrag' | 'onScrollEndDrag'> {
  page: PageHandle;
}

/** The tutor's running applications, and the invitations to answer. */
export const MyApplication = ({ page, ...drag }: MyApplicationProps) => {
  // Decides whether the list loads, which screen name is logged and what is drawn.
  const isUser = AppStatusManager.isUserLogin();
  const go_back_key = usePageKey();
  const list = usePagedList<PagedApplication>({
    fetch: loadTutorApplicationList,
    pageSize: 20,
    // Rows are told apart by the case's ID, the same ID by which a withdrawn row is taken out
    // below.
    idOf: ({ row }) => row.ID,
    on: 'focus',
    enabled: isUser,
  });
  // Filtered after loading, so a page of 20 records may add fewer than 20 visible rows. Paging
  // still works with the unfiltered rows.
  const listed = list.rows.filter(({ row }) => isListed(row));
  const nicknameOf = useNicknames(listed.map(({ row }) => row.SID));
  // On success the row disappears at once, without waiting for the reload. After a failure there
  // is no ID to match, so every row stays and the reload alone brings the list up to date.
  const beginWithdrawal = useWithdrawal(page, (withdrawnId) => {
    list.update((rows) => rows.filter(({ row }) => row.ID !== withdrawnId));
    list.reload();
  });
  usePush('studentAppyCase', list.reload);
  usePush('systemMessage', list.reload);
  useOnReconnect(list.reload);
  // Logs a different screen name for guests, and logs again if the login state has changed by a
  // later render.
  useEffect(() => {
    AnalyticsManager.setCurrentScreen(isUser ? 'S_Tutor_MyApplication' : 'S_Tutor_MyApplication_Before');
  }, [isUser]);

  // Hands over the whole row as `Detail`, along with the fields the page takes separately. The key
  // lets later pages find their way back to this one.
  const openDetail = (row: ApplicationRow) => {
    AnalyticsManager.logEvent('C_Tutor_MyApplication_Item');
    navigate('TutorApplicationDetailPage', {
      ID: row.ID,
      Type: row.Type,
      isLocked: row.isLocked,
      Detail: row,
      go_back_key,
    });
  };

  // Must stay below the hooks: they have to run in the same order on every render, for guests too.
  if (!isUser) return <NoApplications />;
  // The list's own rows stay in `list` for paging, while `rows` holds the filtered ones to draw.
  return (
    <PagedList
      {...drag}
      list={{ ...list, refresh: list.reload }}
      rows={listed}
      empty={<NoApplications />}
      end={<End />}
    >
      {({ row }) => (
        <ApplicationRowView
          row={row}
          nickname={nicknameOf(row.SID)?.Nickname}
          onPress={() => openDetail(row)}
          onRemove={() => beginWithdrawal(row)}
        />
      )}
    </PagedList>
  );
};

const styles = StyleSheet.create({
  empty: { height: getRelativelyHeight(565), alignItems: 'center', justifyContent: 'center', gap: 14 },
  search: { width: getRelativelyWidth(255), marginTop: 14 },
  end: { paddingTop: 20, paddingBottom: 28, alignItems: 'center' },
  link: { height: 44, paddingHorizontal: 16, justifyContent: 'center' },
});
