/*
 * Draws a grey outline of a tutor's row, hidden from screen readers because it says nothing about
 * a tutor. Height, padding and photo size come from the shared row layout instead of being
 * repeated here. Unless the row is display-only, the photo moves right by the width of a heart.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { HEART_SIZE, PHOTO_SIZE, ROW_PADDING, tutorRowHeight } from './rowLayout';

const SHADE = '#E1E9EE';

/** Shown instead of a tutor's row while the list loads. */
export const RowItemTutorInfoLoading = ({ isDisplayOnly }: { isDisplayOnly?: boolean }) => (
  <View aria-hidden style={styles.row}>
    <View style={[styles.photo, !isDisplayOnly && styles.besideHeart]} />
    <View style={styles.texts}>
      <Bar width={100} height={20} />
      <Bar width={150} height={15} />
      <Bar width={70} height={20} />
    </View>
    <View style={styles.price}>
      <Bar width={100} height={20} />
      <Bar width={110} height={15} />
    </View>
  </View>
);

/**
 * The style of the bars caps the width at 100%, so a bar of 110 shrinks in a price column narrower
 * than that instead of overflowing it.
 */
const Bar = (size: { width: number; height: number }) => <View style={[styles.bar, size]} />;

const styles = StyleSheet.create({
  row: {
    height: tutorRowHeight(),
    paddingHorizontal: ROW_PADDING,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: Sizes.Line,
    borderBottomColor: Colors.horizontalDivider,
  },
  photo: { width: PHOTO_SIZE, height: PHOTO_SIZE, borderRadius: PHOTO_SIZE / 2, backgroundColor: SHADE },
  besideHeart: { marginLeft: HEART_SIZE },
  texts: { flex: 2, gap: 8 },
  price: { flex: 1, gap: 8, paddingBottom: 28, alignItems: 'flex-end' },
  bar: { maxWidth: '100%', borderRadius: 5, backgroundColor: SHADE },
});
