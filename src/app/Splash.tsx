/*
 * Fills the screen with the brand colour and the logo, and adds a spinner when the wait gets long.
 * `Root` shows it while the app loads and `LoadingPage` while the first page is sought. Each draws
 * its own instance, so the time until the spinner counts anew in the second.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useIsShownInFront } from '@/components/layers/useIsShownInFront';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Logo } from '@/img/Logo';
import { SECOND } from '@/tools/durations';

/** A spinner appears only after this time: most starts are quicker. */
const SIGN_AFTER = 3 * SECOND;

/** The splash, shown until the first page is known. */
export const Splash = () => {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), SIGN_AFTER);
    // Without this, the timer of a splash that is replaced early would still fire.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.splash}>
      <Logo />
      {isSlow && <WaitingSign />}
    </View>
  );
};

/**
 * Kept apart from `Splash`, so its hook runs only once the wait is long.
 */
const WaitingSign = () => {
  const isInFront = useIsShownInFront(true);
  return (
    isInFront && (
      <ActivityIndicator
        aria-label={t('Kit.loading')}
        size="large"
        color={Colors.white}
        style={styles.sign}
      />
    )
  );
};

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: BRAND },
  sign: { position: 'absolute', bottom: '25%' },
});
