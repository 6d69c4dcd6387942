/*
 * Holds the parts that check-in pages share: header settings, a coin dialog, the login check and
 * the page layout. The layout keeps no state; the page hands it the count, a possible problem and
 * the contents of the card and the section. The styles are computed once from the screen size, and
 * the tinted ground relies on them to end behind the card.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { notice } from '@/components/dialogs/notice';
import { FailedStrip } from '@/components/loading/LoadViews';
import { PageScroll } from '@/components/page/PageScroll';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { requireLogin } from '@/marketplace/account/guestGate';
import { ScreenDimensions } from '@/platform/screen';
import { AppStatusManager } from '@/session/AppStatusManager';

/**
 * The header has the same colour as the tint of the layout and no border, so the two look like one
 * area.
 */
export const CHECKIN_HEADER = { border: false, headerBackground: Colors.Background1 };

/**
 * `styles` is defined further down, which works because this function runs only after the module
 * has loaded.
 */
export const coinDialog = (title: string, size: number): AlertsModalOptions =>
  notice(
    title,
    <View style={styles.coin}>
      <Icon name="icon_tevrin_coins" size={size} />
    </View>,
  );

/** True for a logged-in user. A guest is asked to log in when the page opens. */
export const useIsLoggedIn = (): boolean => {
  // The empty dependency list asks a guest once per opening, not again on each render.
  useEffect(() => {
    requireLogin();
  }, []);
  // This is read on every render, but the hook has no state of its own that would cause one after
  // a login.
  return AppStatusManager.isUserLogin();
};

interface CheckinLayoutProps {
  /** What is counted, such as "my coins", and how many the user has. */
  holding: string;
  /**
   * Undefined until the balance is known, which shows as ": –". A balance of 0 shows as ": 0",
   * because `??` replaces only null and undefined.
   */
  count?: number;
  /** Says what has failed, beside a button to try again. */
  problem?: string;
  /**
   * Reachable only through the strip that `problem` brings up.
   */
  onRetry: () => void;
  /**
   * Sits at the right end of the count's row, since the count takes up the free width.
   */
  link?: ReactNode;
  card: ReactNode;
  heading: string;
  children: ReactNode;
}

/** The body of both check-in pages: the count on a tinted ground, a card over its edge, and a section below. */
export const CheckinLayout = ({
  holding,
  count,
  problem,
  onRetry,
  link,
  card,
  heading,
  children,
}: CheckinLayoutProps) => (
  <PageScroll hasMargins={false} bounces={false} contentContainerStyle={styles.page}>
    <View style={styles.tint} />
    {problem && (
      <View style={styles.failed}>
        <FailedStrip text={problem} onRetry={onRetry} />
      </View>
    )}
    <View style={styles.holding}>
      <ButtonsRow bold color={Colors.DoveGray}>
        {holding}
      </ButtonsRow>
      <Icon name="icon_tevrin_coins" size={30} />
      <ButtonsRow bold color={Colors.DoveGray} viewStyles={styles.count}>
        {`: ${count ?? '–'}`}
      </ButtonsRow>
      {link}
    </View>
    <View style={styles.card}>{card}</View>
    <View style={styles.section}>
      <ButtonsRow bold role="heading" color={Colors.DoveGray}>
        {heading}
      </ButtonsRow>
      {children}
    </View>
  </PageScroll>
);

export const CardNote = ({ children }: { children: string }) => (
  <ButtonsRow size={Sizes.T7} color={Colors.RegularGray} textAlign="center">
    {children}
  </ButtonsRow>
);

const { width, height } = ScreenDimensions;

/**
 * On a screen 800 high the tint is 0.3 * 800 - 56 = 184 high. By these styles the card starts at
 * 44 + 12 = 56, so the tint ends behind it. The tint is positioned absolutely and takes no room,
 * so a failure strip moves the card down but not the tint.
 */
const styles = StyleSheet.create({
  coin: { alignItems: 'center' },
  page: { alignItems: 'center', paddingBottom: 24 },
  tint: { position: 'absolute', width, height: 0.3 * height - 56, backgroundColor: Colors.Background1 },
  failed: { alignSelf: 'stretch' },
  holding: { width: 0.85 * width, height: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  count: { flex: 1 },
  card: {
    width: 0.8 * width,
    minHeight: 0.3 * height,
    marginTop: 12,
    padding: 14,
    gap: 8,
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 14,
    backgroundColor: Colors.white,
    boxShadow: '0 3px 14px #00000020',
  },
  section: { width: 0.85 * width, marginTop: 28, gap: 10 },
});
