/*
 * Loads the wallet and decides which payment view the student gets: the premium booking, the
 * lessons or course, or a notice that there is no price. The outer component only keys the inner
 * one by the bill, so another bill mounts it afresh with all its state. The inner one reads the
 * same route parameters, turns the loaded wallet into a balance and a scholarship, and hands both
 * to the chosen view together with the page handle for dialogs.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonCSSupport } from '@/components/buttons/ButtonCSSupport';
import { Buttons } from '@/components/buttons/Buttons';
import { Loaded } from '@/components/loading/Loaded';
import { useLoad } from '@/components/loading/useLoad';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { writeToSupport } from '@/components/page/TopHeaderView';
import { usePage } from '@/components/page/usePage';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { BRAND, Colors } from '@/config/Colors';
import { CaseType } from '@/data/caseKinds';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { goBack } from '@/managers/navigation';
import { useParams } from '@/managers/useParams';
import { spendableScholarship } from '@/marketplace/money/balance';
import { loadWallet } from '@/marketplace/money/loading';
import { ShortTermAdvantageRow } from '@/marketplace/money/ShortTermAdvantageRow';
import { AccountDepositPremiumView } from './AccountDepositPremiumView';
import { NoPrice } from './Notes';
import { StudentAccountDepositView } from './StudentAccountDepositView';

/** The student pays here for agreed lessons, a course or a booking with a premium tutor. */
export const StudentAccountDepositPage = () => {
  // Two parameters that differ only in their first letter: caseDetail is for lessons or a course,
  // CaseDetail for a premium booking. Swapping them sends the bill to the wrong view.
  const { caseDetail, CaseDetail } = useParams<'StudentAccountDepositPage'>();
  // A notification can pass another bill while the page is open: no balance or discount may carry over.
  return <PaymentPage key={JSON.stringify([caseDetail, CaseDetail])} />;
};

const PaymentPage = () => {
  // Parameters outside the key, such as isMatchedBefore or goBackAction, can change without a
  // remount, so nothing derived from them should be kept in state.
  const params = useParams<'StudentAccountDepositPage'>();
  const isPremium = params.CaseType === CaseType.premiumTutor;
  const page = usePage(isPremium ? undefined : 'S_Student_DP');
  const wallet = useLoad(loadWallet);
  const { caseDetail, CaseDetail, isMatchedBefore = true, goBackAction } = params;

  // The order matters: the event is logged while the page is still open, then the page is left,
  // and only then does the opener's goBackAction run, if it passed one.
  const back = () => {
    AnalyticsManager.logEvent('C_Student_DP_Back');
    goBack();
    goBackAction?.();
  };
  const help = isPremium ? <MessageButton /> : <ButtonCSSupport evenName="S_account_deposit_findHelp" />;

  return (
    <Page
      page={page}
      title={t('Tab3_Student.StudentAccountDepositPage.pay')}
      header={{ headerRight: help }}
      onBack={back}
    >
      {/* The first tap outside the referral field only leaves it: its number is checked before a payment. */}
      <PageScroll hasMargins={false} keyboardShouldPersistTaps="never" contentContainerStyle={styles.content}>
        <Loaded load={wallet}>
          {(held) => {
            // Worked out from the loaded wallet on each render rather than stored, so a reloaded
            // wallet reaches the views at once.
            const payer = { page, balance: held.net, scholarship: spendableScholarship(held) };
            // Both conditions are needed: a premium case type that comes without a CaseDetail
            // falls through to the choice below.
            if (isPremium && CaseDetail)
              return (
                <AccountDepositPremiumView
                  {...payer}
                  booking={CaseDetail}
                  isMatchedBefore={isMatchedBefore}
                />
              );
            // This guard must stay, because StudentAccountDepositView tests for a course with the
            // "in" operator, which throws on undefined.
            return caseDetail ? (
              <StudentAccountDepositView {...payer} caseDetail={caseDetail} />
            ) : (
              <NoPrice />
            );
          }}
        </Loaded>
      </PageScroll>
      <View style={styles.promises}>
        <ShortTermAdvantageRow />
      </View>
    </Page>
  );
};

/**
 * Help for premium bookings, which logs its own event before it opens the message to support.
 * Other payments get ButtonCSSupport instead.
 */
const MessageButton = () => (
  <Buttons
    style={styles.help}
    hitSlop={6}
    onPress={() => {
      AnalyticsManager.logEvent('C_Student_DP3_CS');
      writeToSupport();
    }}
  >
    <Icon name="support" size={20} color={BRAND} />
    <ButtonsRow size={Sizes.T8} color={Colors.PrimaryGreen} tx="RegistrationPage.findhelp" />
  </Buttons>
);

const styles = StyleSheet.create({
  content: { gap: 18, paddingHorizontal: '6%', paddingVertical: 16 },
  promises: { height: 80 },
  help: { alignItems: 'center', gap: 2 },
});
