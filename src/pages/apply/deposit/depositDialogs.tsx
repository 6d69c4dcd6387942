/*
 * Builds the options of the dialogs about deposits and bound cards; apart from the press handlers,
 * nothing here opens or navigates. Callers pass the result to a dialog and supply the two ways to
 * pay as WalletWays, which become the left and right buttons. bindCardDialog falls back on
 * OPEN_WALLET, and depositNeededDialog can open the common questions from its corner icon.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import type { AlertsModalHandle } from '@/components/dialogs/AlertsModal';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { Highlighted, Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t, textsOf } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { selectFAQ } from '@/managers/faq';
import { navigate } from '@/managers/navigation';
import { BindCardAdvantages } from '@/marketplace/money/BindCardAdvantages';

const history = textsOf('Tab2_Tutor.TutorApplicationHistoryPage');
const form = textsOf('Tab2_Tutor.TutorApplyCase');

/**
 * The names by which selectFAQ picks the entries for the common questions dialog.
 */
const DEPOSIT_QUESTIONS = ['depositWhy', 'depositNumber', 'feeWhen', 'withdrawal'];

/** The two ways to cover a deposit. */
export interface WalletWays {
  /**
   * Runs from the left button of each dialog that takes these ways, and bindCard from the right
   * one.
   */
  topUp: () => void;
  bindCard: () => void;
}

/**
 * Puts the centred text of a dialog above the list of card advantages, so that both dialogs that
 * promote a card share one layout.
 */
const WithAdvantages = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>
    <Paragraph style={styles.centred}>{children}</Paragraph>
    <BindCardAdvantages />
  </View>
);

/**
 * Stands in when bindCardDialog is called without an argument. It logs the choice as made from the
 * case details, so a caller elsewhere should pass its own ways to keep the events apart. The
 * default replaces the whole object: ways that are passed in must hold both functions.
 */
const OPEN_WALLET: WalletWays = {
  topUp() {
    AnalyticsManager.logEvent('T_casedetails_info_deposit');
    navigate('TutorAccountDeposit');
  },
  bindCard() {
    AnalyticsManager.logEvent('T_casedetails_info_bindcard');
    navigate('TutorWalletBindCreditCard');
  },
};

/** Tells what a tutor gains by a card or a deposit. */
export const bindCardDialog = ({ topUp, bindCard } = OPEN_WALLET): AlertsModalOptions => ({
  title: history('bindcardSpecialPower'),
  content: (
    <WithAdvantages>
      {history('bindcardbetter0')}
      <Paragraph style={styles.gain}>{history('bindcardbetter1')}</Paragraph>
    </WithAdvantages>
  ),
  width: '90%',
  leftWord: history('topup'),
  leftOnPress: topUp,
  rightWord: history('bindcard'),
  rightOnPress: bindCard,
});

/** For a tutor who wants to use a pass without a deposit: a pass opens a chatroom only once the deposit is covered. */
export const encourageBindCard = ({ topUp, bindCard }: WalletWays): AlertsModalOptions => ({
  title: t('Tab2_Tutor.TevrinPassRelated.cannotopenchatrom'),
  content: (
    <WithAdvantages>
      {form('pleaseBindCardFirst1')}
      <Highlighted color={Colors.Button}>{form('pleaseBindCardFirst2')}</Highlighted>
      {form('fullStop')}
    </WithAdvantages>
  ),
  width: '90%',
  leftWord: t('Tab4_Tutor.TutorAccountDeposit.add'),
  leftOnPress: topUp,
  rightWord: t('Tab2_Tutor.TevrinPassRelated.bindCard'),
  rightOnPress: bindCard,
});

/**
 * Each question's text serves as its React key, so the chosen entries must have different
 * questions.
 */
export const commonQuestionsDialog = (): AlertsModalOptions => ({
  title: t('Tab2_Tutor.TutorApplicationDetailPage.commonissue'),
  content: (
    <View style={styles.column}>
      {selectFAQ({ names: DEPOSIT_QUESTIONS }).map(({ question, answer }) => (
        <View key={question}>
          <Paragraph style={styles.question}>{question}</Paragraph>
          <Paragraph>{answer}</Paragraph>
        </View>
      ))}
    </View>
  ),
  width: '90%',
  middleWord: t('General.confirm2'),
});

/** Shown when the server refuses an application because `amount` dollars of the deposit are missing. */
export const depositNeededDialog = (
  dialog: AlertsModalHandle | null,
  amount: number,
  { topUp, bindCard }: WalletWays,
): AlertsModalOptions => ({
  title: form('laststep'),
  titleRight: (
    <Buttons
      aria-label={t('Tab2_Tutor.TutorApplicationDetailPage.commonissue')}
      viewStyles={styles.corner}
      hitSlop={11}
      onPress={() => {
        // The event is logged even if no dialog can be opened.
        AnalyticsManager.logEvent('C_Tutor_Case_Alert_Deposit');
        // Uses the handle that was passed when these options were built, not one looked up at the
        // press. If it was null then, the icon opens nothing, so build the options once the dialog
        // is mounted.
        dialog?.Alerts?.openModal(commonQuestionsDialog());
      }}
    >
      <Icon name="icon_alert_orange" size={22} />
    </Buttons>
  ),
  content: (
    <View style={styles.column}>
      <Paragraph style={styles.centred}>
        {form('phrase0')}
        <Highlighted color={Colors.NotificationRed}>{`$${amount}`}</Highlighted>
        {`${form('phrase1')}\n${form('phrase2')}`}
      </Paragraph>
    </View>
  ),
  leftWord: history('topup'),
  leftOnPress: topUp,
  rightWord: history('addCreditCard'),
  rightOnPress: bindCard,
});

/**
 * `corner` takes the icon out of the title's flow and pins it to the right, so it takes no width
 * from the title.
 */
const styles = StyleSheet.create({
  column: { gap: 16 },
  centred: { textAlign: 'center' },
  gain: { fontSize: Sizes.T2, fontWeight: 'bold', color: Colors.Logo },
  question: { fontWeight: 'bold', color: Colors.Matterhorn },
  corner: { position: 'absolute', right: 0 },
});
