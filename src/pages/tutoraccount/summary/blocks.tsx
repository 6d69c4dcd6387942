/*
 * Builds the wallet, support and account menus of the account tab. The rows hand their label key,
 * icon, event name and action to MenuRow, so nothing is logged here directly. Loaded data and the
 * login state come in as props from the page, while SupportBlock also keeps its own count of
 * unread messages through a hook.
 */
import { useSupportUnread } from '@/components/buttons/useSupportUnread';
import type { Load } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { showConversations, showQuestions, tutorConversations } from '@/managers/supportConversations';
import { MenuBlock, MenuRow } from '@/marketplace/account/Menu';
import type { Wallet } from '@/marketplace/money/balance';
import { WalletAmount } from '@/marketplace/money/WalletAmount';
import { supportChat } from '@/platform/supportChat';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * couponCount is undefined until the coupons have loaded and goes to its row as it is.
 * WalletAmount gets the wallet's whole load, not the bare value.
 */
export const WalletBlock = ({ wallet, couponCount }: { wallet: Load<Wallet>; couponCount?: number }) => (
  <MenuBlock
    title="Tab4_Tutor.TutorAccountSummaryPage.wallet"
    aside={
      <WalletAmount wallet={wallet} shows="balance" label={t('Tab4_Tutor.TutorAccountSummaryPage.balance')} />
    }
  >
    <MenuRow
      label="Tab4_Tutor.TutorAccountSummaryPage.withdrawBalance"
      icon="icon_wallet_orange"
      event="C_Tutor_Account_WD"
      onPress={() => navigate('AccountWithdrawal')}
    />
    <MenuRow
      label="Tab4_Tutor.TutorAccountSummaryPage.mycoupon"
      icon="icon_tevrin_coins_coupon"
      event="C_Student_Setting_Coupon"
      count={couponCount}
      onPress={() => navigate('StudentCouponPage')}
    />
    <MenuRow
      label="Tab4_Tutor.TutorAccountSummaryPage.dealDetail"
      icon="icon_transaction_history_green"
      event="C_Tutor_Account_Transaction"
      onPress={() => navigate('AccountTransactionList')}
    />
    <MenuRow
      label="Tab4_Tutor.TutorAccountSummaryPage.tutorSalary"
      icon="icon_money_green"
      event="C_Tutor_Account_BankAccount_Salary_Record"
      onPress={() => navigate('TutorBankAccountSalaryRecord')}
    />
  </MenuBlock>
);

export const SupportBlock = ({ isLoggedIn }: { isLoggedIn: boolean }) => {
  // Runs for guests too, since React hooks can't be called conditionally; the row below gives them
  // 0 in place of this count.
  const { unread, clear } = useSupportUnread(['tutor']);
  const onClickCSSupport = () => {
    // Built for a guest as well, but spread into the properties only for a logged-in user.
    // Spreading false adds no keys, so a guest's properties hold UserType alone.
    const user = { UserID: String(AppStatusManager.getId()), Nickname: AppStatusManager.getNickName() ?? '' };
    // Must come before the conversations are shown, so that the chat is given the user's details
    // first.
    supportChat.setProperties({ UserType: AppStatusManager.getUserType() ?? '', ...(isLoggedIn && user) });
    showConversations(tutorConversations());
    // Called straight after the conversations are asked for, without waiting for a message to be
    // read.
    clear();
  };
  return (
    <MenuBlock title="Tab4_Tutor.TutorAccountSummaryPage.support">
      <MenuRow
        label="Tab4_Tutor.TutorAccountSummaryPage.Q&A"
        icon="icon_question"
        event="C_Tutor_Account_Faq"
        onPress={showQuestions}
      />
      <MenuRow
        label="Tab4_Tutor.TutorAccountSummaryPage.seekHelp"
        icon="support"
        event="C_Tutor_Account_CS_Support"
        count={isLoggedIn ? unread : 0}
        onPress={onClickCSSupport}
      />
      <MenuRow
        label="Tab4_Tutor.TutorAccountSummaryPage.feedBack"
        icon="btn_pencil_blue_green"
        event="C_Tutor_Account_FeedBack"
        onPress={() => navigate('FeedBackPage')}
      />
    </MenuBlock>
  );
};

/**
 * A guest gets the last row alone. The other two are left out, not disabled, and the fragment lets
 * them hang on one condition.
 */
export const AccountBlock = ({ isLoggedIn }: { isLoggedIn: boolean }) => (
  <MenuBlock title="General.account">
    {isLoggedIn && (
      <>
        <MenuRow
          label="Tab4_Tutor.TutorAccountSummaryPage.changePw"
          icon="icon_lock"
          event="C_Tutor_Account_Change_Pwd"
          onPress={() => navigate('TutorDetailPage', { type: 'changePassword' })}
        />
        <MenuRow
          label="Tab4_Tutor.TutorAccountSummaryPage.setting"
          icon="icon_setting"
          event="C_Tutor_Account_Setting"
          onPress={() => navigate('AccountSettingPage')}
        />
      </>
    )}
    <MenuRow
      label="Tab4_Tutor.TutorAccountSummaryPage.aboutUs"
      icon="btn_info_blue_green"
      event="C_Tutor_Account_About_Us"
      onPress={() => navigate('AboutUs')}
    />
  </MenuBlock>
);
