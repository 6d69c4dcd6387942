/*
 * Shows a student's balance, the amount on hold and a withdrawal form, all fed by one loaded
 * wallet. The form also receives the wallet's reload function, so it can have the figures fetched
 * again. A tap on the amount on hold opens a dialog whose content loads the matching cases by
 * itself. A tap on one of those cases closes the dialog and leads to the page of that case.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { HeaderInfoButton } from '@/components/page/HeaderInfoButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { loggedBack } from '@/managers/loggedBack';
import { navigate, navigateToTab } from '@/managers/navigation';
import { levelAndAreaText } from '@/marketplace/case/caseTexts';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { balanceText, type Wallet } from '@/marketplace/money/balance';
import { loadWallet } from '@/marketplace/money/loading';
import { WithdrawalForm } from '@/marketplace/money/withdrawal/WithdrawalForm';
import { ask } from '@/net/ask';
import type { MatchCaseRecord } from '@/net/records';
import { requests } from '@/net/requests';
import { done } from '@/net/results';

const back = loggedBack('C_Student_DP_Back');

/** Pays the student's balance into a bank account, except for the amount on hold. */
export const StudentWithdrawPage = () => {
  const page = usePage('S_Student_WD');
  const wallet = useLoad(loadWallet);
  const middleWord = t('General.confirm2');

  const onClickHeaderRight = () => {
    AnalyticsManager.logEvent('C_Student_WD_Remind');
    const title = t('Tab4_Student.StudentWithdrawPage.warmreminder');
    page.openDialog({ title, content: t('Tab4_Student.StudentWithdrawPage.confirm'), middleWord });
  };
  // The dialog belongs to this page, so it is closed before leaving. The tab is switched before
  // the case page is opened, so that the case page is the last move and the one the student ends
  // on.
  const switchToCaseInfo = (caseId: number) => {
    page.dialog.current?.closeModal();
    AnalyticsManager.logEvent('C_Student_WD_CaseInfo');
    navigateToTab('ChatRoomHistory');
    navigate('StudentCaseApplicationsV2', { caseId });
  };
  // HeldCases is mounted only if something is on hold, so at 0 the dialog shows a plain text and
  // sends no request for cases.
  const getOnHoldBalanceAlert = (held: Wallet) => {
    AnalyticsManager.logEvent('C_Student_WD_OnHoldBalance_Alert');
    const content =
      held.onHold > 0 ? (
        <HeldCases wallet={held} onPress={switchToCaseInfo} />
      ) : (
        `${t('Tab4_Student.StudentWithdrawPage.platformfee')}0`
      );
    page.openDialog({ title: t('Tab4_Student.StudentWithdrawPage.detailInfo'), content, middleWord });
  };
  const headerRight = (
    <HeaderInfoButton
      label={t('Tab4_Student.StudentWithdrawPage.warmreminder')}
      onPress={onClickHeaderRight}
    />
  );

  // The wallet arrives as the argument of the inner function, so the rows below need no check for
  // a missing one. The form is limited by `net`, while the card above shows `balance`; the two
  // figures can differ.
  return (
    <Page
      page={page}
      title={t('Tab4_Student.StudentWithdrawPage.withdraw')}
      header={{ headerRight }}
      onBack={back}
    >
      <PageScroll>
        <Loaded load={wallet}>
          {(held) => (
            <>
              <BalanceCard balance={held.balance} />
              <OnHoldRow onHold={held.onHold} onPress={() => getOnHoldBalanceAlert(held)} />
              <WithdrawalForm page={page} of="student" available={held.net} reload={wallet.reload} />
            </>
          )}
        </Loaded>
      </PageScroll>
    </Page>
  );
};

const BalanceCard = ({ balance }: { balance: number }) => (
  <View style={[styles.row, styles.card]}>
    <ButtonsRow size={Sizes.T5} color={Colors.white}>
      {`${t('Tab4_Student.StudentWithdrawPage.balance')}(${t('Tab4_Student.StudentWithdrawPage.hkd')})`}
    </ButtonsRow>
    <ButtonsRow bold size={Sizes.textExtraLarge} color={Colors.white}>
      {balanceText(balance)}
    </ButtonsRow>
  </View>
);

/**
 * Drawn and open to taps even at 0, a case that getOnHoldBalanceAlert answers with its plain text.
 */
const OnHoldRow = ({ onHold, onPress }: { onHold: number; onPress: () => void }) => (
  <Buttons style={[styles.row, styles.onHold]} onPress={onPress}>
    <View style={styles.wide}>
      <ButtonsRow
        size={Sizes.T5}
        color={Colors.ContentGray}
        tx="Tab4_Student.StudentWithdrawPage.platformfee2"
      />
      <ButtonsRow
        size={Sizes.T8}
        color={Colors.RegularGray}
        tx="Tab4_Student.StudentWithdrawPage.tempfreeze"
      />
    </View>
    <ButtonsRow size={Sizes.T5} color={Colors.SecondaryOrange}>{`（${balanceText(onHold)}）`}</ButtonsRow>
    <Icon name="icon_arrow_go_gray" size={16} />
  </Buttons>
);

/**
 * Prints the number as it comes, so 120.5 reads '$120.5'. It does not go through balanceText as
 * the page's other amounts do.
 */
const HeldSum = ({ dollars }: { dollars: number }) => (
  <ButtonsRow bold color={Colors.SecondaryOrange}>{`$${dollars}`}</ButtonsRow>
);

/** The amounts on hold. Each case has one line, even with several chatrooms. Courses and bookings have no case. */
const HeldCases = ({ wallet, onPress }: { wallet: Wallet; onPress: (caseId: number) => void }) => {
  // `||` drops 0 as well as a missing CID: 12, 0, 15 gives [12, 15]. With `??` the 0 would be sent
  // as a case ID.
  const caseIds = wallet.onHoldCases.flatMap(({ CID }) => CID || []);
  // Without any case IDs, an empty success takes the place of the request, so the amounts are
  // still listed.
  const rooms = useLoad(async () =>
    caseIds.length > 0 ? ask(requests.getMatchCaseID(caseIds)) : done<MatchCaseRecord[]>([]),
  );
  return (
    <Loaded load={rooms}>
      {(records) =>
        wallet.onHoldCases.map(({ CID, Amount }) => {
          // The lines follow the order of the wallet, not of the answer. An entry without a record
          // still shows its amount, but with a general text and no tap, as there is no case to
          // open.
          const record = records.find(({ ID }) => ID === CID);
          return record ? (
            <Buttons key={CID} style={styles.row} onPress={() => onPress(CID)}>
              <SubjectCircles data={record} size={42} />
              <ButtonsRow size={Sizes.T6} color={Colors.DarkGray} viewStyles={styles.wide}>
                {levelAndAreaText(record)}
              </ButtonsRow>
              <HeldSum dollars={Amount} />
            </Buttons>
          ) : (
            <View key={CID} style={styles.row}>
              <ButtonsRow
                size={Sizes.T6}
                color={Colors.DarkGray}
                viewStyles={styles.wide}
                tx="Tab4_Student.StudentWithdrawPage.heldOtherwise"
              />
              <HeldSum dollars={Amount} />
            </View>
          );
        })
      }
    </Loaded>
  );
};

/**
 * `wide` takes the space left in a row and so pushes the amount to the right edge. `card` and
 * `onHold` are listed after `row` where they are combined, so their values win: the card's rowGap
 * of 0 removes the gap of 8 between wrapped lines but leaves it between neighbours.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 8 },
  wide: { flex: 1 },
  card: {
    minHeight: 84,
    flexWrap: 'wrap',
    rowGap: 0,
    alignContent: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderRadius: 14,
    backgroundColor: Colors.Logo,
  },
  onHold: { minHeight: 68, borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
});
