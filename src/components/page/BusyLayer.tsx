import { useEffect } from 'react';
import { ActivityIndicator, type ColorValue, StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { interruptions } from '@/managers/interruptions';
import { Modals } from '../layers/Modals';
import { whenLayersClosed } from '../layers/openLayers';
import type { Waiting } from './useSubmit';

/** Covers the screen, its ways back and the layers below while something must end first. */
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

/** A link or a notification waits until the payment has ended and its outcome has been read. */
const PaymentLayer = () => {
  useEffect(() => {
    const release = interruptions.hold();
    return () => whenLayersClosed(release);
  }, []);
  return <WaitingLayer />;
};

/** Covers the view that holds it while a change is under way; a payment covers the screen and its ways back. */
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
