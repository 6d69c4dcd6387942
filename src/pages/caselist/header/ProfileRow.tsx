/*
 * Shows who is using the app, with shortcuts to the account, coupons and the daily check-in.
 * Identity comes from the session, while the sex for the avatar is passed in because it belongs to
 * the loaded profile. Coupons and check-in go through the login gate first; the account tab opens
 * without it.
 */
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate, navigateToTab } from '@/managers/navigation';
import { Avatar } from '@/marketplace/account/Avatar';
import { requireLogin } from '@/marketplace/account/guestGate';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * The gate comes before the logging, so a press that it turns away is not counted as a visit to
 * the coupon page.
 */
const switchToCouponInputPage = () => {
  if (!requireLogin()) return;
  AnalyticsManager.logEvent('C_Tutor_Home_CouponInput');
  navigate('StudentCouponPage');
};

/**
 * The two fallbacks differ: a nickname of null or undefined reads as visitor, while an empty
 * string passes `??` and is caught by `||` as untitled.
 */
export const ProfileRow = ({ sex }: { sex?: string }) => (
  <View style={styles.row}>
    <Buttons
      aria-label={t('Tab1_Tutor.CaseListPage.myAccount')}
      onPress={() => navigateToTab('AccountSummary')}
    >
      <Avatar id={AppStatusManager.getId()} sex={sex} size={40} />
    </Buttons>
    <ButtonsRow bold color={Colors.DarkGray} numberLines={1} viewStyles={styles.name}>
      {(AppStatusManager.getNickName() ?? t('Tab1_Tutor.CaseListPage.visitor')) ||
        t('Tab1_Tutor.CaseListPage.untitled')}
    </ButtonsRow>
    <Buttons
      aria-label={t('Tab1_Tutor.CaseListPage.coupons')}
      style={styles.button}
      onPress={switchToCouponInputPage}
    >
      <Icon name="icon_coupon_gift" size={28} />
    </Buttons>
    <Buttons style={styles.button} onPress={() => requireLogin() && navigate('TutorDailyCheckinPage')}>
      <ButtonsRow size={Sizes.T10} color={Colors.SecondaryOrange} tx="Tab1_Tutor.SignInInfo.hasSignIn" />
      <Icon name="icon_tevrin_coins" size={22} />
    </Buttons>
  </View>
);

const styles = StyleSheet.create({
  row: { height: 50, paddingLeft: 12, paddingRight: 6, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginHorizontal: 10 },
  button: { minWidth: 44, height: 50, alignItems: 'center', justifyContent: 'center' },
});
