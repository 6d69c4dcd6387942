/*
 * Lays out icons with translated captions in centred rows that wrap after `columns` pictures. The
 * icon name is the React key, so an icon may occur only once in a list.
 */
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import type { TranslationKey } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { Sizes } from '../Sizes';
import { ButtonsRow } from './ButtonsRow';

interface CaptionedPicturesProps {
  pictures: readonly { icon: IconName; caption: TranslationKey }[];
  /** By default all are in one row. */
  columns?: number;
}

/**
 * The width is rounded down so that a full row never exceeds 100%: three columns get 33% each,
 * where 34% would push the third picture onto the next row.
 */
export const CaptionedPictures = ({ pictures, columns = pictures.length }: CaptionedPicturesProps) => (
  <View style={styles.grid}>
    {pictures.map(({ icon, caption }) => (
      <View key={icon} style={[styles.picture, { width: `${Math.floor(100 / columns)}%` }]}>
        <Icon name={icon} size={44} />
        <ButtonsRow size={Sizes.T7} color={Colors.MediumGrey} textAlign="center" tx={caption} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: 14,
  },
  picture: { alignItems: 'center', gap: 6, paddingHorizontal: 2 },
});
