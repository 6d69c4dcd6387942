import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BRAND, Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Modals } from '../layers/Modals';
import type { Waiting } from './useSubmit';

const Sign = () => (
  <View style={styles.sign}>
    <ActivityIndicator aria-label={t('Kit.working')} size="large" color={Colors.white} />
  </View>
);

/** Covers the view that holds it while a change is under way; a payment covers the screen and its ways back. */
export const BusyLayer = ({ waiting }: { waiting: Waiting }) => (
  <>
    {waiting === 'change' && (
      <View style={styles.layer} onStartShouldSetResponder={() => true}>
        <ActivityIndicator aria-label={t('Kit.working')} size="large" color={BRAND} />
      </View>
    )}
    {waiting === 'payment' && (
      <Modals label={t('Kit.working')} cancelable={false} disableBack justifyContent="center" rise={0}>
        <Sign />
      </Modals>
    )}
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
