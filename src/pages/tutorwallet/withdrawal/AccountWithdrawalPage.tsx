/*
 * Shows how much of a tutor's balance can be withdrawn, and the form to withdraw it. The wallet
 * and its cases on hold are loaded as one, then withdrawalLimits turns them into the deposit, the
 * failed fees and the maximum. The summary card and the form both use that calculation, so they
 * show and allow the same amount. Dialogs list the cases behind each kept amount, and a tap on a
 * case leads to its own page.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { LabelValueRow } from '@/components/lists/LabelValueRow';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { HeaderInfoButton } from '@/components/page/HeaderInfoButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { getTutorialPrice } from '@/data/fees';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { levelAndAreaText } from '@/marketplace/case/caseTexts';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { balanceText, type Wallet } from '@/marketplace/money/balance';
import { loadWallet } from '@/marketplace/money/loading';
import { WithdrawalForm } from '@/marketplace/money/withdrawal/WithdrawalForm';
import { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done, mapResult, type Result } from '@/net/results';
import { leaveWallet } from '../leaveWallet';
import { hasFailedFee, withdrawalLimits } from './limits';

const text = textsOf('Tab4_Tutor.AccountWithdrawalPage');

interface Holdings {
  wallet: Wallet;
  /**
   * The full records of the wallet's on-hold cases; the wallet itself only gives their CIDs and
   * amounts.
   */
  held: MatchCaseRecord[];
}

/** Loads the wallet together with the cases on hold, since these limit what can be withdrawn. */
const loadHoldings = async (): Promise<Result<Holdings>> => {
  // The requests run one after the other because the second needs the CIDs from the wallet.
  const loaded = await loadWallet();
  if (loaded.kind !== 'done') return loaded;
  const wallet = loaded.value;
  // Nothing on hold means no records to ask for.
  if (wallet.onHoldCases.length === 0) return done({ wallet, held: [] });
  // If the cases can't be loaded, the whole load fails. Going on without them would leave out
  // failed fees and show too high a maximum.
  const cases = await ask(requests.getMatchCaseID(wallet.onHoldCases.map(({ CID }) => CID)));
  return mapResult(cases, (held) => ({ wallet, held }));
};

export const AccountWithdrawalPage = () => {
  const page = usePage('S_Tutor_WD');
  const holdings = useLoad(loadHoldings);
  const middleWord = t('General.confirm');
  const remind = t('Tab4_Tutor.TutorDetailPage.remind');

  // The reminder's text key serves both as the button's label and as the dialog's title.
  const onClickHeaderRight = () => {
    AnalyticsManager.logEvent('C_Tutor_WD_Remind');
    page.openDialog({ title: remind, content: text('sevendaysreturn'), middleWord });
  };
  // The tapped row is inside the dialog, so the dialog is closed before the case's page opens.
  const switchToCaseInfo = (ID: number) => {
    page.dialog.current?.closeModal();
    AnalyticsManager.logEvent('C_Tutor_WD_CaseInfo');
    navigate('TutorApplicationDetailPage', { ID });
  };
  // Serves both detail buttons of the summary: the deposit passes all held cases, the failed fees
  // only those whose charge failed.
  const showCases = (cases: MatchCaseRecord[]) => {
    AnalyticsManager.logEvent('C_Tutor_WD_OnHoldBalance_Alert');
    const rows = cases.map((record) => (
      <CaseRow key={record.ID} record={record} onPress={() => switchToCaseInfo(record.ID)} />
    ));
    // The rows bring their own side padding, so the dialog adds none.
    page.openDialog({ title: text('details'), content: <View>{rows}</View>, padding: false, middleWord });
  };

  // The form gets the same reload as the page's load, so a reload renews the summary and the limit
  // together.
  return (
    <Page
      page={page}
      title={text('withdraw')}
      header={{ headerRight: <HeaderInfoButton label={remind} onPress={onClickHeaderRight} /> }}
      onBack={leaveWallet}
    >
      <PageScroll>
        <Loaded load={holdings}>
          {({ wallet, held }) => (
            <>
              <Summary wallet={wallet} held={held} showCases={showCases} />
              <WithdrawalForm
                page={page}
                of="tutor"
                available={withdrawalLimits(wallet, held).maxWithdrawal}
                reload={holdings.reload}
              />
            </>
          )}
        </Loaded>
      </PageScroll>
    </Page>
  );
};

/**
 * For a balance of 1000, one individual case on hold and no card bound, the card shows a deposit
 * of 300 and a maximum of 700.
 */
const Summary = ({
  wallet,
  held,
  showCases,
}: Holdings & { showCases: (cases: MatchCaseRecord[]) => void }) => {
  const { kind, minDeposit, chargedFailAmount, maxWithdrawal } = withdrawalLimits(wallet, held);
  // The kind of deposit is named only when one is due. Its cases can be opened even when a bound
  // card makes the deposit 0, since they are still on hold.
  return (
    <View style={styles.card}>
      <LabelValueRow label={`${text('balance')}${text('HKD')}:`} value={balanceText(wallet.balance)} />
      <KeptRow
        label={`${text('deposit')}${minDeposit > 0 ? text(kind) : ''} :`}
        amount={minDeposit}
        onDetails={wallet.onHoldCases.length > 0 ? () => showCases(held) : undefined}
      />
      <KeptRow
        label={text('failedFees')}
        amount={chargedFailAmount}
        onDetails={chargedFailAmount > 0 ? () => showCases(held.filter(hasFailedFee)) : undefined}
      />
      <LabelValueRow
        bold
        label={text('most')}
        value={balanceText(maxWithdrawal)}
        valueColor={Colors.TitleGreen}
        style={styles.total}
      />
    </View>
  );
};

/**
 * Takes the amount as a positive number and shows it negated, as something taken off the balance.
 * It is highlighted only above 0, and the button appears only when there is something to open.
 */
const KeptRow = ({ label, amount, onDetails }: { label: string; amount: number; onDetails?: () => void }) => (
  <LabelValueRow
    label={label}
    value={balanceText(-amount)}
    valueColor={amount > 0 ? Colors.SecondaryOrange : undefined}
    hint={
      onDetails && (
        <Buttons style={styles.badge} hitSlop={8} onPress={onDetails}>
          <ButtonsRow size={Sizes.T9} color={Colors.white}>
            {text('more')}
          </ButtonsRow>
        </Buttons>
      )
    }
  />
);

interface CaseRowProps {
  record: MatchCaseRecord;
  onPress: () => void;
}

const CaseRow = ({ record, onPress }: CaseRowProps) => {
  // The fee is NaN when it can't be worked out. The row then shows no price, and withdrawalLimits
  // counts the same case as 0.
  const fee = getTutorialPrice(record);
  return (
    <Buttons style={styles.caseRow} onPress={onPress}>
      <SubjectCircles data={record} size={46} />
      <View style={styles.wide}>
        <ButtonsRow size={Sizes.T6} color={Colors.DarkGray}>
          {levelAndAreaText(record)}
        </ButtonsRow>
        {!Number.isNaN(fee) && <ButtonsRow bold color={Colors.TitleGreen}>{`$${fee}`}</ButtonsRow>}
      </View>
    </Buttons>
  );
};

const styles = StyleSheet.create({
  card: {
    marginBottom: 10,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: Colors.Background1,
  },
  total: { marginTop: 6, paddingTop: 12, borderTopWidth: 1, borderTopColor: Colors.TagBorderGrey },
  badge: {
    paddingHorizontal: 7,
    paddingVertical: 1,
    borderRadius: 9,
    backgroundColor: Colors.SecondaryOrange,
  },
  caseRow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
  wide: { flex: 1 },
});
