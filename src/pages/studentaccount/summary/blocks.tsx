/*
 * Lays out the menu blocks of the account tab: money, support and account. Each row carries a
 * translation key, an icon, an analytics event name and a press handler, and the handlers either
 * navigate or open a support conversation. The blocks load nothing themselves: the wallet and the
 * coupon count come in as props, and the login state is read from the session at render. Whether a
 * block appears at all is up to the component that renders it.
 */
import type { Load } from '@/components/loading/useLoad';
import { t } from '@/i18n/Translations';
import { navigate } from '@/managers/navigation';
import { showConversations, showQuestions, studentConversations } from '@/managers/supportConversations';
import { MenuBlock, MenuRow } from '@/marketplace/account/Menu';
import type { Wallet } from '@/marketplace/money/balance';
import { WalletAmount } from '@/marketplace/money/WalletAmount';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * Takes the whole Load of the wallet, not just its value, so WalletAmount also receives the state
 * of the loading. The coupon count is a plain number and stays undefined until its own load is
 * done, so the two can arrive in either order.
 */
export const WalletBlock = ({ wallet, couponCount }: { wallet: Load<Wallet>; couponCount?: number }) => (
  <MenuBlock
    title="Tab4_Student.StudentAccountSummaryPage.wallet"
    aside={
      <WalletAmount
        wallet={wallet}
        shows="net"
        label={t('Tab4_Student.StudentAccountSummaryPage.netamount')}
      />
    }
  >
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.widthdraw"
      icon="icon_wallet_orange"
      event="C_Student_Setting_Withdraw"
      onPress={() => navigate('StudentWithdrawPage')}
    />
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.couponDetail"
      icon="icon_tevrin_coins_coupon"
      event="C_Student_Setting_Coupon"
      count={couponCount}
      onPress={() => navigate('StudentCouponPage')}
    />
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.dealDetail"
      icon="icon_transaction_history_green"
      event="C_Student_Account_Transaction"
      onPress={() => navigate('AccountTransactionList')}
    />
  </MenuBlock>
);

/**
 * Needs no login. The event name of the help row is built at render from the login state: a
 * guest's press is logged as S_before_login_account_summary_findHelp, a logged-in user's with
 * "after" in place of "before". The conversations are looked up at the press, not at render,
 * because studentConversations is called inside the handler.
 */
export const SupportBlock = () => (
  <MenuBlock title="Tab4_Student.StudentAccountSummaryPage.support">
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.commonproblem"
      icon="icon_question"
      event="C_Student_Setting_Faq"
      onPress={showQuestions}
    />
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.seekhelp"
      icon="support"
      event={`S_${AppStatusManager.isUserLogin() ? 'after' : 'before'}_login_account_summary_findHelp`}
      onPress={() => showConversations(studentConversations())}
    />
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.comment"
      icon="btn_pencil_blue_green"
      event="C_Student_Account_FeedBack"
      onPress={() => navigate('FeedBackPage')}
    />
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.aboutus"
      icon="btn_info_blue_green"
      event="C_Student_Setting_AboutUs"
      onPress={() => navigate('AboutUs')}
    />
  </MenuBlock>
);

/**
 * The row for changing the password is left out when the session reports isFGLogin; the settings
 * row is there in either case. The password form shares the page StudentSettingDetail with the
 * profile, and the type parameter picks which one opens.
 */
export const AccountBlock = () => (
  <MenuBlock title="Tab4_Student.StudentAccountSummaryPage.account">
    {!AppStatusManager.isFGLogin() && (
      <MenuRow
        label="Tab4_Student.StudentAccountSummaryPage.changepw"
        icon="icon_lock"
        event="C_Student_Setting_Change_Pwd"
        onPress={() => navigate('StudentSettingDetail', { type: 'changePassword' })}
      />
    )}
    <MenuRow
      label="Tab4_Student.StudentAccountSummaryPage.setting"
      icon="icon_setting"
      event="C_Student_Account_Setting"
      onPress={() => navigate('StudentAccountSetting')}
    />
  </MenuBlock>
);
