/*
 * Lists a tutor's salaries page by page, each as a row that unfolds into details. For each page,
 * loadSalaries first fetches the salaries, then the cases they belong to, and joins the two by
 * case ID. Every salary carries the cursor of its page, which the list hands back to load the next
 * one. Filtering by kind of case happens only when a row is drawn, so paging still counts all
 * salaries.
 */
import { StyleSheet, View } from 'react-native';
import { FoldingPanel } from '@/components/lists/FoldingPanel';
import { EmptyView } from '@/components/loading/LoadViews';
import { PagedList } from '@/components/loading/PagedList';
import { usePagedList } from '@/components/loading/usePagedList';
import { Page } from '@/components/page/Page';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { textsOf } from '@/i18n/Translations';
import { subjectNames } from '@/marketplace/case/caseTexts';
import { StatusTag } from '@/marketplace/money/history/TransactionRow';
import { ask } from '@/net/ask';
import type { MatchCaseRecord, SalaryDetail } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyWidth } from '@/tools/layout';
import { leaveWallet } from '../leaveWallet';
import { cursorAfter, loadPastOneDate, SALARIES_A_PAGE } from './salaryCursor';
import { salaryLines, salaryLook } from './salaryLook';

const text = textsOf('Tab4_Tutor.TutorBankAccountSalaryRecordPage');

interface Salary {
  detail: SalaryDetail;
  /**
   * Undefined when the answer holds no case with the salary's CID. Such a salary stays in the list
   * but draws nothing.
   */
  record?: MatchCaseRecord;
  /** Loads the page after the one that holds this salary. */
  cursor?: number;
}

/**
 * Without a CreateDate this loads the newest page. A failure of either request fails the whole
 * page.
 */
const loadSalaries = async (CreateDate?: number): Promise<Result<Salary[]>> => {
  const salaries = await loadPastOneDate(async (Size) =>
    mapResult(await ask(requests.getBankAccountSalaryRecord({ CreateDate, Size })), (rows) =>
      rows.map((row) => row.SalaryDetail),
    ),
  );
  if (salaries.kind !== 'done') return salaries;
  const details = salaries.value;
  // With no salaries there are no cases to ask for, and no cursor.
  if (details.length === 0) return done([]);
  // Worked out once and put on every salary, so the last item of the list always has it. For the
  // dates 100, 99, 98, 98 it is 99: the next page starts again with both salaries of 98.
  const cursor = cursorAfter(details);
  const CID = details.map((detail) => detail.CID);
  const cases = await ask(requests.getMatchCase({ CID, TID: Number(AppStatusManager.getId()) }));
  return mapResult(cases, (records) =>
    details.map((detail) => ({ detail, cursor, record: records.find(({ ID }) => ID === detail.CID) })),
  );
};

const isListed = ({ CaseType: type }: MatchCaseRecord) =>
  type === CaseType.shortTermCourse || type === CaseType.premiumTutor;

/** Salaries for courses and premium lessons that were paid into the tutor's bank account. */
export const TutorBankAccountSalaryRecordPage = () => {
  const page = usePage();
  const isLoggedIn = AppStatusManager.isUserLogin();
  const salaries = usePagedList<Salary>({
    fetch: ({ last }) => loadSalaries(last?.cursor),
    pageSize: SALARIES_A_PAGE,
    // Pages overlap, because the cursor repeats the salaries of the last date. Both copies must
    // get the same id, and CreateDate alone would mix up different salaries of one date.
    idOf: ({ detail }) => [detail.CreateDate, detail.CID, detail.LessonStartTime].join(),
    enabled: isLoggedIn,
  });
  const empty = <EmptyView text={text('noRecord')} />;
  // Unlisted salaries become null here instead of being dropped in loadSalaries. Otherwise a page
  // could come back short or even empty while older salaries remain.
  return (
    <Page page={page} title={text('salaryRecord')} onBack={leaveWallet}>
      {isLoggedIn ? (
        <PagedList list={salaries} empty={empty} endText={text('nomorerecord')} moreText={text('moreRecord')}>
          {({ detail, record }) =>
            record && isListed(record) ? <SalaryRow detail={detail} record={record} /> : null
          }
        </PagedList>
      ) : (
        empty
      )}
    </Page>
  );
};

/**
 * Needs a record, so the caller checks for one first. The cursor is of no use to a row.
 */
const SalaryRow = ({ detail, record }: Required<Omit<Salary, 'cursor'>>) => {
  const { status, amount, amountColor } = salaryLook(detail);
  // Only the first subject is named; a case without subjects shows just the word for a class.
  const title = (
    <View style={styles.title}>
      <ButtonsRow size={Sizes.T5} color={Colors.DarkGray}>
        {(subjectNames(record)[0] ?? '') + text('class')}
      </ButtonsRow>
      <StatusTag {...status} />
      <ButtonsRow size={Sizes.T2} color={amountColor} textAlign="right" viewStyles={styles.wide}>
        {amount}
      </ButtonsRow>
    </View>
  );
  // The label is the key of its line, so no two lines of a salary may have the same one.
  return (
    <View style={styles.row}>
      <FoldingPanel title={title} headStyle={styles.head}>
        {salaryLines(detail, record).map(({ label, value, remark }) => (
          <Text key={label} style={styles.line}>
            {`${label}: ${value}`}
            <Text style={styles.remark}>{remark}</Text>
          </Text>
        ))}
      </FoldingPanel>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    marginHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  head: { minHeight: 60 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  wide: { flex: 1 },
  line: { paddingBottom: 8, fontSize: Sizes.T6, color: Colors.ContentGray },
  remark: { fontWeight: 'bold', color: Colors.SecondaryOrange },
});
