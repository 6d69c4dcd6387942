/*
 * Draws the bar at the top of the home page with its title, a coupon button and a check-in button.
 * The coupon button has two roles: while the referral hint is on offer, a press opens or closes
 * the hint, and otherwise it leads to the coupon list. Opening that list sets a flag in the
 * session, and the flag is what removes the bouncing dot. The hint's state belongs to the parent
 * and is only used here.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { useBounce } from '@/components/buttons/useBounce';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';
import { getHeaderMarginTop } from '@/tools/layout';
import { showLoginRegisterDialog } from '../openers';
import type { ReferralHint } from './useReferralHint';

/**
 * Goes on only if showLoginRegisterDialog returns a truthy value; otherwise the flag stays unset
 * and the page doesn't change.
 */
const openCoupons = () => {
  if (!showLoginRegisterDialog()) return;
  // From the next render on, hasNewCoupon is false, so the dot and the "new coupon" label are
  // gone.
  AppStatusManager.setIsAlreadyEnterCouponList(true);
  navigate('StudentCouponPage');
};

const openCheckIn = () => {
  AnalyticsManager.logEvent('C_Student_Home_DailyCheckIn');
  navigate('StudentDailyCheckinPage');
};

export const HomeHeader = ({ hasValidCoupon, hint }: { hasValidCoupon: boolean; hint: ReferralHint }) => {
  // Chosen at each render from the hint's current state, so a press does the opposite of what is
  // on screen.
  const toggleHint = hint.isOpen ? hint.close : hint.open;
  // Takes both a valid coupon and a list not yet opened. It drives the dot and the spoken label
  // together, so screen readers learn of the new coupon too.
  const hasNewCoupon = hasValidCoupon && !AppStatusManager.isAlreadyEnterCouponList();
  return (
    <View style={styles.bar}>
      <View style={styles.title}>
        <ButtonsRow
          role="heading"
          bold
          size={Sizes.T0}
          color={Colors.DarkGray}
          tx="Tab1_Student.StudentSubjectHomePage.findTutorial"
        />
        <View style={styles.underline} />
      </View>
      <Buttons
        aria-label={t(`Tab1_Student.StudentSubjectHomePage.${hasNewCoupon ? 'newCoupon' : 'coupons'}`)}
        style={styles.icon}
        onPress={hint.isShowTooltip ? toggleHint : openCoupons}
      >
        <Icon name="icon_coupon_swipe" size={28} />
        {hasNewCoupon && <BouncingDot />}
      </Buttons>
      <Buttons
        aria-label={t('Tab1_Student.StudentSubjectHomePage.dailyCheckIn')}
        style={styles.icon}
        onPress={openCheckIn}
      >
        <Icon name="icon_daily_checkin" size={26} />
      </Buttons>
      {hint.isOpen && <HintBubble />}
    </View>
  );
};

/**
 * A component of its own, so the bounce hook runs only while the dot is mounted.
 */
const BouncingDot = () => {
  const offset = useBounce();
  return <Animated.View style={[styles.dot, { transform: [{ translateY: offset }] }]} />;
};

/** A hint beside the coupon icon. It covers no buttons. */
const HintBubble = () => (
  <View role="tooltip" style={styles.bubble}>
    <View style={styles.tip} />
    <ButtonsRow
      bold
      size={Sizes.T7}
      color={Colors.white}
      tx="Tab1_Student.StudentSubjectHomePage.referralHint"
    />
  </View>
);

/**
 * Width and height of each of the two icon buttons. The bubble's position is computed from it, so
 * a third button in the bar would need the factor 2 there changed.
 */
const ICON = 44;
/**
 * The bar's right padding, which the bubble has to add because it is positioned from the bar's
 * outer edge.
 */
const SIDE = 8;

/**
 * The bubble ends 8 + 2 * 44 + 4 = 100 from the right edge, just left of the icons, which take up
 * 8 to 96. With top 13 and height 30 its middle is at 28, half of the bar's 56. The tip is a
 * square turned by 45 degrees whose middle is at 10 + 5 = 15, half of the bubble's height, so it
 * points sideways at the coupon icon.
 */
const styles = StyleSheet.create({
  bar: {
    height: 56,
    marginTop: getHeaderMarginTop(),
    paddingLeft: 16,
    paddingRight: SIDE,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1, gap: 3 },
  underline: { width: 24, height: 4, borderRadius: 2, backgroundColor: Colors.PrimaryGreen },
  icon: { width: ICON, height: ICON, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 9,
    right: 6,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.NotificationRed,
  },
  bubble: {
    position: 'absolute',
    top: 13,
    right: SIDE + 2 * ICON + 4,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: Colors.SecondaryOrange,
  },
  tip: {
    position: 'absolute',
    top: 10,
    right: -4,
    width: 10,
    height: 10,
    backgroundColor: Colors.SecondaryOrange,
    transform: [{ rotate: '45deg' }],
  },
});
