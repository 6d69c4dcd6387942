import { StyleSheet } from 'react-native';
import { Colors } from '@/config/Colors';

/** The measures that all course pages share. */
export const layout = StyleSheet.create({
  page: { flexGrow: 1, padding: 20, gap: 18 },
  card: {
    padding: 16,
    gap: 8,
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: '0 2px 8px #0000001F',
  },
  frame: { borderRadius: 12, overflow: 'hidden', boxShadow: '0 2px 8px #0000001F' },
  stack: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  topRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  fill: { flex: 1 },
  grow: { flexGrow: 1, maxWidth: '100%' },
  end: { alignSelf: 'flex-end' },
  centred: { textAlign: 'center' },
  ruled: { paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: Colors.horizontalDivider },
});
