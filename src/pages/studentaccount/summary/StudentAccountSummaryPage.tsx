/*
 * Draws the student's own tab as a column of blocks and decides, from the login state read at
 * render, which of them a guest gets. The loaded sex, coupon count and wallet come from one hook
 * and are only handed down, so the blocks load nothing through this component. The wallet needs
 * both a login and the session's tutorial switch, while the account block needs the login alone.
 * The button at the foot serves both states: it leads a guest to the login page and asks a
 * logged-in user to confirm logging out.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { BRAND, Colors } from '@/config/Colors';
import { PARTNER_OFFERS_END } from '@/data/campaigns';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { StudentFirstInitView } from '@/marketplace/notices/StudentFirstInitView';
import { hostedPicture } from '@/net/hostedPicture';
import { serverTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getRelativelyHeight } from '@/tools/layout';
import { logoutDialog } from '../logoutDialog';
import { AccountBlock, SupportBlock, WalletBlock } from './blocks';
import { UserRow } from './UserRow';
import { useAccountSummary } from './useAccountSummary';

/** The student's "me" tab, for guests too. */
export const StudentAccountSummaryPage = () => {
  const isLoggedIn = AppStatusManager.isUserLogin();
  const page = usePage(isLoggedIn ? 'S_Student_Account' : 'S_Student_Account_Before');
  const { sex, couponCount, wallet } = useAccountSummary();

  // Asks the session again at the press instead of using isLoggedIn, which is only as fresh as the
  // last render. The logout event is logged when the dialog opens, so it also counts users who
  // then cancel.
  const logInOrOut = () => {
    if (!AppStatusManager.isUserLogin()) return navigate('StudentBeforeLoginPage');
    AnalyticsManager.logEvent('C_Student_Setting_Logout');
    page.openDialog(logoutDialog(page, 'Tab4_Student.StudentAccountSummaryPage.confirmLogout', 'StartPage'));
  };

  return (
    <Page page={page} header={false} onBack={null}>
      <PageScroll hasMargins={false}>
        <UserRow sex={sex} />
        <ReferralBanner />
        {isLoggedIn && AppStatusManager.isEnableShortTermTutorial() && (
          <WalletBlock wallet={wallet} couponCount={couponCount} />
        )}
        <SupportBlock />
        {isLoggedIn && <AccountBlock />}
        <View style={styles.foot}>
          <PillButton
            text={t(isLoggedIn ? 'General.logout' : 'Tab4_Student.StudentAccountSummaryPage.loginReg')}
            color={isLoggedIn ? Colors.RegularGray : BRAND}
            isOutlined={isLoggedIn}
            onPress={logInOrOut}
          />
        </View>
      </PageScroll>
      <StudentFirstInitView />
    </Page>
  );
};

/**
 * A guest stops at requireLogin, so neither the event nor the navigation happens for them.
 */
const openReferral = () => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent('C_Student_None_Share');
  // The tab is chosen by server time, so a wrong device clock doesn't change it. Before
  // PARTNER_OFFERS_END it is tab 1; from that very moment on it is tab 0.
  navigate('StudentDiscountPage', { tabIndex: serverTime() < PARTNER_OFFERS_END ? 1 : 0 });
};

const ReferralBanner = () => (
  <Buttons aria-label={t('Notices.referral')} onPress={openReferral}>
    <Image
      source={hostedPicture('banner_student_referral.png')}
      alt=""
      contentFit="contain"
      style={styles.banner}
    />
  </Buttons>
);

/**
 * The banner's height follows from its width: 375 wide gives 375 / 3.125 = 120 high, unless
 * maxHeight caps it first.
 */
const styles = StyleSheet.create({
  banner: {
    width: '100%',
    aspectRatio: 3.125,
    maxHeight: getRelativelyHeight(165),
    backgroundColor: Colors.LogoLight,
  },
  foot: { alignItems: 'center', paddingVertical: 30 },
});
