/*
 * Lists the tutor's applications that are over, page by page, and opens the details of one on a
 * tap. `loadTutorApplicationList` fetches a page by time, takes out the offered prices and turns
 * the records into rows. The component then filters the loaded rows, finds nicknames for those
 * left and draws them. Without a login nothing is loaded and the empty view is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack, navigate } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { levelAndAreaText } from '@/marketplace/case/caseTexts';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import { FeeWithUnit } from '@/marketplace/case/FeeWithUnit';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { ask } from '@/net/ask';
import { ApplicationType, type AppliedCase } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult } from '@/net/results';
import { now, serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type ApplicationRow, hasExpired, type PagedApplication, readPage } from '../list/applicationRows';

const text = textsOf('Tab2_Tutor.TutorApplicateHistoryRecordPage');

const DELETED_ABOVE = 200;

/**
 * One of three signs is enough: a type beyond `chatting`, an expiry, or a status above the limit,
 * where 201 counts and 200 doesn't. The first relies on the numeric order of `ApplicationType`, so
 * a new value there may change which rows appear. An undefined type becomes NaN, which is never
 * greater, and leaves the decision to the other two.
 */
const isFinished = (row: ApplicationRow): boolean =>
  Number(row.Type) > ApplicationType.chatting || hasExpired(row) || row.Status > DELETED_ABOVE;

/** The history shows the case's own fee, not the one that this tutor was offered. */
const withoutOffer = (record: AppliedCase): AppliedCase => ({
  ...record,
  TutorIDList: record.TutorIDList?.map((entry) => ({ ...entry, NewPrice: undefined })),
});

const loadTutorApplicationList = async ({ last }: { last?: PagedApplication }) => {
  // Pages run backwards in time: the first starts from `serverTime()`, and each later one from the
  // bound that the last row carries.
  const maxTime = last ? last.nextMaxTime : serverTime();
  // No bound means that there is nothing older, so an empty page is returned without asking the
  // server.
  if (!maxTime) return done([]);
  // The offered price is removed before `readPage`, so the rows are built without it.
  const page = await ask(requests.getTutorApplicationList({ isFullList: true, maxTime }));
  return mapResult(page, (records) => readPage(records.map(withoutOffer)));
};

const gotoApplicationDetailPage = (Detail: ApplicationRow) => {
  const { ID, Type, isLocked } = Detail;
  AnalyticsManager.logEvent('C_Tutor_MyApplication_History_Record_Item');
  navigate('TutorApplicationDetailPage', { ID, Type, isLocked, Detail, time: now() });
};

/**
 * The tag has the same word on each row because the page passes in finished applications only. The
 * nickname may be undefined, and its place then stays empty while the fee is already shown.
 */
const RecordRow = ({ row, nickname }: { row: ApplicationRow; nickname?: string }) => (
  <Buttons style={styles.row} onPress={() => gotoApplicationDetailPage(row)}>
    <SubjectCircles data={row} />
    <View style={styles.lines}>
      <ButtonsRow size={Sizes.T5} color={Colors.DarkGray} numberLines={1}>
        {levelAndAreaText(row)}
      </ButtonsRow>
      <View style={styles.line}>
        <FeeWithUnit data={row} />
        <ButtonsRow size={Sizes.T8} color={Colors.RegularGray} numberLines={1} viewStyles={styles.name}>
          {nickname && `·${nickname}`}
        </ButtonsRow>
      </View>
    </View>
    <ChatTag isFilled word={text('finish')} color={Colors.LightGray} />
  </Buttons>
);

/** The tutor's finished applications, newest first. */
export const TutorApplicateHistoryRecordPage = () => {
  const page = usePage('S_Tutor_MyApplication_History_Record');
  // The component can also appear under another route name. Back then leads to `AppHistory`
  // instead of one step back.
  const { name } = useParams<'TutorApplicateHistoryRecordPage'>();
  const enabled = AppStatusManager.isUserLogin();
  const list = usePagedList<PagedApplication>({
    fetch: loadTutorApplicationList,
    pageSize: 20,
    idOf: ({ row }) => row.ID,
    on: 'focus',
    enabled,
  });
  // Filtered here and not in the fetch, because the last loaded row carries the bound for the next
  // page, even if it is a running application that isn't shown.
  const finished = list.rows.filter(({ row }) => isFinished(row));
  const nicknameOf = useNicknames(
    finished.map(({ row }) => row.SID),
    list.rows[0],
  );
  // Serves both a tutor with no finished applications and a user who isn't logged in.
  const empty = <EmptyView icon="icon_lesson_empty" text={text('norecord')} />;
  return (
    <Page
      page={page}
      title={text('applyrecord')}
      onBack={name === 'TutorApplicateHistoryRecordPage' ? goBack : () => navigate('AppHistory')}
    >
      {enabled ? (
        <PagedList
          list={list}
          rows={finished}
          empty={empty}
          endText={t('Tab2_Tutor.TutorApplicationHistoryPage.noMoreRecourd')}
        >
          {({ row }) => <RecordRow row={row} nickname={nicknameOf(row.SID)?.Nickname} />}
        </PagedList>
      ) : (
        empty
      )}
    </Page>
  );
};

const styles = StyleSheet.create({
  row: {
    height: 80,
    marginHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  lines: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  name: { flex: 1 },
});
