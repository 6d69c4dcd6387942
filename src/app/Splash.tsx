import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsShownInFront } from '@/components/layers/useIsShownInFront';
import { Spinner } from '@/components/loading/LoadViews';
import { BRAND } from '@/config/Colors';
import { Logo } from '@/img/Logo';
import { SECOND } from '@/tools/durations';

/** Most starts are over before. */
const SIGN_AFTER = 3 * SECOND;

/** What the user sees until it is known which page comes first. */
export const Splash = () => {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), SIGN_AFTER);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.splash}>
      <Logo />
      {isSlow && <WaitingSign />}
    </View>
  );
};

/** Its modules are loaded only with it, so that they don't hold up the splash. */
const WaitingSign = () => (
  <View style={styles.sign}>{useIsShownInFront(true) && <Spinner size="large" />}</View>
);

const styles = StyleSheet.create({
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: BRAND },
  sign: { position: 'absolute', bottom: '25%' },
});
