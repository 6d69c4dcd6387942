import { useEffect } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { interruptions } from '@/managers/interruptions';
import { Modals } from '../layers/Modals';
import { whenLayersClosed } from '../layers/openLayers';
import type { Waiting } from './useSubmit';

/** Blocks the whole screen, the back button and other layers, while something must end first. */
export const WaitingLayer = ({ backgroundColor }: { backgroundColor?: ColorValue }) => (
  <Modals
    label={t('Kit.working')}
    cancelable={false}
    disableBack
    backgroundColor={backgroundColor}
    backgroundColorEdge={backgroundColor}
    justifyContent="center"
    rise={0}
  >
    <View style={styles.sign}>
      <ActivityIndicator aria-label={t('Kit.working')} size="large" color={Colors.white} />
    </View>
  </Modals>
);

/**
 * Blocks the screen during a payment. Links and notifications wait until the user has closed the dialog with its
 * result.
 */
const PaymentLayer = () => {
  useEffect(() => {
    const release = interruptions.hold();
    return () => whenLayersClosed(release);
  }, []);
  return <WaitingLayer />;
};

/**
 * During a change it blocks the view around it; the user can still go back. During a payment it blocks the whole
 * screen and the back button.
 */
export const BusyLayer = ({ waiting }: { waiting: Waiting }) => (
  <>
    {waiting === 'change' && (
      <View style={styles.layer} onStartShouldSetResponder={() => true}>
        <ActivityIndicator aria-label={t('Kit.working')} size="large" color={BRAND} />
      </View>
    )}
    {waiting === 'payment' && <PaymentLayer />}
  </>
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB0',
  },
  sign: { padding: 24, borderRadius: 14, backgroundColor: '#000000A0' },
});
