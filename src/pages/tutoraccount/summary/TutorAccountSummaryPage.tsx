/*
 * Stacks the blocks of the tutor's account tab and decides which of them a guest sees. One login
 * check, made on each render, picks the header, hides the reminder, VIP card and wallet from
 * guests, and is passed down to the support and account blocks. useAccountSummary supplies the
 * records: the header and the VIP card get bare values that may be undefined, while WalletBlock
 * gets the wallet's whole load. The button at the foot logs in or out.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { PillButton } from '@/components/buttons/PillButton';
import { Page } from '@/components/page/Page';
import { PageScroll } from '@/components/page/PageScroll';
import { usePage } from '@/components/page/usePage';
import { ReminderView } from '@/components/text/ReminderView';
import { BRAND, Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { t, textsOf } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, navigateToTab } from '@/managers/navigation';
import { logOut } from '@/marketplace/account/logOut';
import { TutorFirstInitView } from '@/marketplace/notices/TutorFirstInitView';
import { usePushReminder } from '@/marketplace/notices/usePushReminder';
import { webPicture } from '@/net/hostedPicture';
import { done } from '@/net/results';
import { openShareSheet } from '@/platform/shareSheet';
import { AppStatusManager } from '@/session/AppStatusManager';
import { AccountBlock, SupportBlock, WalletBlock } from './blocks';
import { GuestHeader, ProfileHeader } from './ProfileHeader';
import { useAccountSummary } from './useAccountSummary';
import { VipCard } from './VipCard';

const text = textsOf('Tab4_Tutor.TutorAccountSummaryPage');

/** The tutor's account tab, for guests too. */
export const TutorAccountSummaryPage = () => {
  const page = usePage();
  const isLoggedIn = AppStatusManager.isUserLogin();
  const { tutor, wallet, couponCount } = useAccountSummary(page);
  const pushReminder = usePushReminder();

  const onClickLoginLogout = () => {
    AnalyticsManager.logEvent(isLoggedIn ? 'C_Tutor_Account_Logout' : 'C_Tutor_Account_Login');
    // A guest leaves here for the login page without a dialog; the code below runs for a logged-in
    // tutor, who must confirm first.
    if (!isLoggedIn) return navigate('TutorBeforeLoginPage');
    page.openDialog({
      title: t('General.logout'),
      content: `${text('confirmLogout')}?`,
      leftWord: t('General.cancel'),
      rightWord: t('General.confirm'),
      // What logOut resolves to is wrapped by done, so that submit receives a result as it does
      // elsewhere. The logout starts when this button is pressed, not when the dialog opens.
      rightOnPress: () => page.submit(async () => done(await logOut())),
    });
  };

  return (
    <Page page={page} header={false} onBack={null}>
      <PageScroll hasMargins={false} bounces={false}>
        {isLoggedIn ? <ProfileHeader page={page} tutor={tutor.value} /> : <GuestHeader />}
        {isLoggedIn && pushReminder && <ReminderView {...pushReminder} minHeight={60} />}
        <ReferralBanner />
        {isLoggedIn && <VipCard wallet={wallet.value} />}
        {isLoggedIn && <WalletBlock wallet={wallet} couponCount={couponCount} />}
        <SupportBlock isLoggedIn={isLoggedIn} />
        <AccountBlock isLoggedIn={isLoggedIn} />
        <View style={styles.foot}>
          <PillButton
            text={isLoggedIn ? t('General.logout') : text('loginReg')}
            color={isLoggedIn ? Colors.RegularGray : BRAND}
            isOutlined={isLoggedIn}
            onPress={onClickLoginLogout}
          />
        </View>
      </PageScroll>
      <TutorFirstInitView />
    </Page>
  );
};

const onClickReferral = () => {
  // Reads the session at the tap, since this handler lives outside the page component and has no
  // isLoggedIn to use.
  if (AppStatusManager.isUserLogin()) {
    AnalyticsManager.logEvent('C_Tutor_Account_Invite_Friend');
    navigateToTab('DiscountPage');
  } else {
    AnalyticsManager.logEvent('C_Tutor_Account_Before_Invite_Friend');
    // The invitation and the link from the settings are joined by a line break into one message.
    openShareSheet(text('shareTitle'), `${text('inviteFd')}\n${setting('TUTOR_INVITE_LINK')}`);
  }
};

const ReferralBanner = () => (
  <Buttons aria-label={t('Notices.referral')} onPress={onClickReferral}>
    <Image
      source={webPicture('promote/tutor_account_summary_banner_referral.png')}
      alt=""
      style={styles.banner}
    />
  </Buttons>
);

/**
 * The banner's height follows from the ratio, even before the picture arrives: at a width of 375
 * it is 186. VipCard pulls itself up over its lower edge.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 125 / 62, backgroundColor: Colors.LogoLight },
  foot: { alignItems: 'center', paddingTop: 30, paddingBottom: 50 },
});
