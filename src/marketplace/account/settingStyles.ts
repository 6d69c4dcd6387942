import { StyleSheet } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { getRelativelyWidth } from '@/tools/layout';

/** Styles of the rows on both roles' settings pages. */
export const settingStyles = StyleSheet.create({
  row: {
    minHeight: 54,
    paddingHorizontal: getRelativelyWidth(Sizes.paddingLeft),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.horizontalDivider,
  },
});
