/*
 * Draws a picture button that stays over the page and moves sideways by the offset from
 * useSlideAside, which the page steers through the ref. A tap first passes the login gate, then is
 * logged, and then leads to the discount page. A second, animated picture lies on the button until
 * a fixed moment of server time.
 */
import { Image } from 'expo-image';
import type { Ref } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { t } from '@/i18n/Translations';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { navigate } from '@/managers/navigation';
import { requireLogin } from '@/marketplace/account/guestGate';
import { hostedPicture } from '@/net/hostedPicture';
import { serverTime } from '@/platform/clock';
import { type FloatingButtonHandle, useSlideAside } from './useSlideAside';

/**
 * Compared with serverTime(), so the end doesn't depend on how the user has set the phone's clock.
 */
const FIRE_UNTIL = 1_662_652_800_000;

export interface ButtonReferralScholarshipProps {
  /** The name of the page in the analytics event. */
  page?: string;
  ref?: Ref<FloatingButtonHandle>;
}

/** A floating button at the left edge of a student's page. It opens the offer for inviting friends. */
export const ButtonReferralScholarship = ({ page = 'None', ref }: ButtonReferralScholarshipProps) => {
  const offset = useSlideAside(ref);
  const open = () => {
    // A guest's tap ends here: it is logged under its own event, and neither the events below nor
    // the navigation follow.
    if (!requireLogin()) return AnalyticsManager.logEvent('C_Student_Jetso_NoLogin');
    AnalyticsManager.logEvent('C_Student_Jetso');
    // The same tap counted per page: without a page it is logged as C_Student_None_Share.
    AnalyticsManager.logEvent(`C_Student_${page}_Share`);
    navigate('StudentDiscountPage');
  };
  return (
    <Animated.View style={[styles.place, { transform: [{ translateX: offset }] }]}>
      <Buttons aria-label={t('Notices.referral')} style={styles.button} onPress={open}>
        <Image
          alt=""
          source={hostedPicture('icon_earn_discount_v4.png')}
          contentFit="contain"
          style={styles.picture}
        />
        {serverTime() < FIRE_UNTIL && (
          <Image alt="" source={hostedPicture('icon_fire.gif')} style={styles.fire} />
        )}
      </Buttons>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, bottom: 100, zIndex: 1 },
  button: { width: 62, alignItems: 'flex-end' },
  picture: { width: 64, height: 101 },
  fire: { position: 'absolute', top: -8, right: 5, width: 30, height: 30 },
});
