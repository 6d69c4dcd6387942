/*
 * Lists a student's transactions page by page. Each page takes two requests, one for the
 * transactions and one for the cases they name, and the two answers are joined by case ID. The
 * route's TID and CID narrow the query and also make up the list's key. When drawn, rows with the
 * action 'CM' get lesson details and deductions, and the others a plain row.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { loggedBack } from '@/managers/loggedBack';
import { useParams } from '@/managers/useParams';
import { isQuickMatch } from '@/marketplace/case/caseRules';
import { lengthText, priceOfAllText, subjectNames } from '@/marketplace/case/caseTexts';
import { lessonCount } from '@/marketplace/case/tuition';
import { TransactionRow } from '@/marketplace/money/history/TransactionRow';
import { studentLook } from '@/marketplace/money/history/transactionLooks';
import { ask } from '@/net/ask';
import type { CaseRecord, StudentTransaction } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { isPaymentOf } from './payment/amounts';

const PAGE_SIZE = 20;

const text = textsOf('Tab4_Student.AccountTransactionList');

interface HistoryRow extends StudentTransaction {
  /**
   * Undefined if the row has no CID, if the case request failed or if its answer lacks the case.
   */
  paidCase?: CaseRecord;
}

/** If a row's case can't be loaded, only the lines about its lessons are missing. */
const loadRows = async (
  query: Parameters<typeof requests.getStudentTransactionHistory>[0],
): Promise<Result<HistoryRow[]>> => {
  // Has to finish first, since the case request is built from the CIDs in its rows. If it fails,
  // the whole page of rows fails.
  const history = await ask(requests.getStudentTransactionHistory(query));
  if (history.kind !== 'done') return history;
  const rows = history.value.map((entry) => entry.TransactionStudent);
  // Rows without a CID add nothing to the query: 5, null, 8 becomes [5, 8]. Two payments for one
  // case send its ID twice, and both rows then find the same record.
  const cases = await ask(requests.getCase({ CID: rows.flatMap(({ CID }) => CID ?? []) }));
  const known = cases.kind === 'done' ? cases.value : [];
  return done(rows.map((row) => ({ ...row, paidCase: known.find(({ ID }) => ID === row.CID) })));
};

const back = loggedBack('C_Tutor_DP_Back');

/** All of a student's transactions. Opened from a chatroom, it shows only the tuition paid there. */
export const AccountTransactionListPageStudent = () => {
  const page = usePage();
  const { TID, CID } = useParams<'AccountTransactionList'>();
  // One of the two ids is enough to narrow the query. With neither, the empty object adds no
  // filter and the transaction type stays open.
  const ofRoom = TID || CID ? { TID, CID, TransactionType: 'CM' } : {};
  // The ApplyDate of the last row serves as the cursor for the next page; without a last row it is
  // undefined and the list starts from the beginning. A guest gets an empty list as a success,
  // without a request.
  const history = usePagedList<HistoryRow>({
    fetch: async ({ last, size }) =>
      AppStatusManager.isUserLogin()
        ? loadRows({ ...ofRoom, Size: size, ApplyDate: last?.ApplyDate })
        : done([]),
    pageSize: PAGE_SIZE,
    // Four fields together tell rows apart, since several transactions can share a date or a case.
    idOf: ({ ApplyDate, Action, Amount, CID }) => `${ApplyDate} ${Action} ${Amount} ${CID}`,
    key: `${TID} ${CID}`,
    on: 'focus',
  });
  return (
    <Page
      page={page}
      title={TID ? t('Tab3_Tutor.Chatroom.buyrecord') : text('transactiondetail2')}
      onBack={back}
    >
      <PagedList
        list={history}
        empty={<EmptyView text={text('norecord')} />}
        endText={text('end')}
        moreText={text('swipeup')}
      >
        {(row) => <Row row={row} />}
      </PagedList>
    </Page>
  );
};

const Row = ({ row }: { row: HistoryRow }) => {
  if (row.Action !== 'CM') return <TransactionRow look={studentLook(row)} />;
  // The deductions come from the row itself, so they are passed on even if its case is missing;
  // only the details depend on the case.
  return (
    <TransactionRow
      look={studentLook(row)}
      details={row.paidCase && <LessonDetail paidCase={row.paidCase} row={row} />}
      deductions={[
        { label: text('scholarship'), amount: row.ScholarshipApplied },
        { label: text('coupon'), amount: row.CouponPrice },
      ]}
    />
  );
};

const LessonDetail = ({ paidCase, row }: { paidCase: CaseRecord; row: HistoryRow }) => {
  // The parts of the tuition sum. For a quick match the second part is `false` and is filtered out
  // below, so the line reads 'price x lessons' instead of 'price x length x lessons'.
  const factors = [
    priceOfAllText(paidCase),
    !isQuickMatch(paidCase) && text('eachlesson') + lengthText(paidCase),
    lessonCount(paidCase) + text('class'),
  ];
  // The course name is shown for each known case, the sum only where isPaymentOf accepts the row
  // for it. A case without subjects shows just the word for course.
  return (
    <View style={styles.detail}>
      <ButtonsRow size={Sizes.T6} color={Colors.DarkGray}>
        {(subjectNames(paidCase)[0] ?? '') + text('course')}
      </ButtonsRow>
      {isPaymentOf(row, paidCase) && (
        <ButtonsRow size={Sizes.T9} color={Colors.RegularGray} textAlign="right" viewStyles={styles.fee}>
          {`${text('transactiondetail')}\n${factors.filter(Boolean).join(' x ')}`}
        </ButtonsRow>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fee: { flex: 1 },
});
