import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BRAND } from '@/config/Colors';

/** The body of a page, pale and under a spinner while it waits. The header stays free, so that back always leaves. */
export const Waiting = ({ isBusy, children }: { isBusy: boolean; children: ReactNode }) => (
  <View style={styles.body}>
    {children}
    {isBusy && (
      <View style={styles.cover}>
        <ActivityIndicator size="large" color={BRAND} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFFB0',
  },
});
