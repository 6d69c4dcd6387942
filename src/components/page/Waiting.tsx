import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BusyLayer } from './BusyLayer';

/** The body of a page, pale and under a spinner while it waits. The header stays free, so that back always leaves. */
export const Waiting = ({ isBusy, children }: { isBusy: boolean; children: ReactNode }) => (
  <View style={styles.body}>
    {children}
    <BusyLayer waiting={isBusy ? 'change' : undefined} />
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
});
