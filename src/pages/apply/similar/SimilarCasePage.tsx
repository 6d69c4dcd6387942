/*
 * Lists recently updated cases near the place of an earlier application, newest first, and opens
 * them ready for another one. `usePagedList` loads the rows through `fetch`, and `useNicknames`
 * looks up the students' names from those rows. A tap hands the case, its place in the list and
 * the earlier reply to the `CaseInfo` page.
 */
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { t } from '@/i18n/Translations';
import { navigate, push } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { useNicknames } from '@/marketplace/account/useNicknames';
import { ask } from '@/net/ask';
import type { CaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { now, serverTime } from '@/platform/clock';
import { DAY } from '@/tools/durations';
import { SimilarCaseRow } from './SimilarCaseRow';

const WEEK = 7 * DAY;

/** This week's cases in the same district as the last application. One tap applies to each with the same texts. */
export const SimilarCasePage = () => {
  const page = usePage();
  const { location, reply } = useParams<'SimilarCasePage'>();
  const cases = usePagedList<CaseRecord>({
    fetch: async ({ last, size }) => {
      // Time runs backwards here: `startTime` is the newer bound and `endTime` the older one. The
      // first page has no `last` row and starts at the server's present time; a later page starts
      // at the `LastUpdate` of the last row before it. The server's clock is used so that a wrong
      // clock on the device can't shift the week.
      const latest = serverTime();
      return ask(
        requests.getCaseListTutor({
          address: [...PreLoadDataManager.getNearByLocationOfSameDistrict(location?.[0]), ''],
          caseType: [CaseType.ordinary, CaseType.shortTermCourse, CaseType.olderFixedCharge],
          recordSize: size,
          startTime: last?.LastUpdate ?? latest,
          endTime: latest - WEEK,
        }),
      );
    },
    firstPageSize: 20,
    pageSize: 10,
    idOf: ({ ID }) => ID,
    on: 'focus',
    key: location,
  });
  const nicknameOf = useNicknames(
    cases.rows.map(({ SID }) => SID),
    cases.rows[0],
  );

  // `allCaseId` holds just the rows loaded so far, and `currentIdx` is a place among them, so both
  // must come from the same list. `Subject_chosen` stands after the spread to replace the earlier
  // choice, which belonged to another case; the rest of the reply is kept.
  const open = (ID: number, currentIdx: number) =>
    push('CaseInfo', {
      ID,
      time: now(),
      easyApplyMode: true,
      currentIdx,
      allCaseId: cases.rows.map((row) => row.ID),
      reply: { ...reply, Subject_chosen: [] },
    });

  return (
    <Page
      page={page}
      title={t('Tab1_Tutor.SimilarCasePage.title')}
      header={{ isOnPicture: true, headerTextColor: Colors.PrimaryGreen }}
      onBack={() => navigate('CaseList')}
    >
      <PagedList
        list={cases}
        empty={<EmptyView text={t('Tab1_Tutor.CaseListPage.cannotfind')} />}
        moreText={t('Tab1_Tutor.CaseListPage.scrollup')}
        endText={t('Tab1_Tutor.CaseListPage.norecord')}
      >
        {(record, place) => (
          <SimilarCaseRow
            record={record}
            nickname={nicknameOf(record.SID)?.Nickname}
            onPress={() => open(record.ID, place)}
          />
        )}
      </PagedList>
    </Page>
  );
};
