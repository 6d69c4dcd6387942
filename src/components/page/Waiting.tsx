import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BusyLayer } from './BusyLayer';

/**
 * The content of a page, which is pale and has a spinner while `isBusy`. The header isn't covered, so the user can
 * always go back.
 */
export const Waiting = ({ isBusy, children }: { isBusy: boolean; children: ReactNode }) => (
  <View style={styles.body}>
    {children}
    <BusyLayer waiting={isBusy ? 'change' : undefined} />
  </View>
);

const styles = StyleSheet.create({
  body: { flex: 1 },
});
