import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';

export const ROW_HEIGHT = 45;

/** The white rows of a sheet, with a thin line between them. */
export const RowList = ({ children }: { children: ReactNode }) => (
  <ScrollView bounces={false} style={styles.list} contentContainerStyle={styles.rows}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0, maxHeight: 390.5 },
  rows: { gap: 1, backgroundColor: Colors.TabGray },
});
