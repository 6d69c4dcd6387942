import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import { getRelativelyWidth } from '@/tools/layout';
import { Buttons } from '../buttons/Buttons';
import { Sizes } from '../Sizes';
import { Texts } from '../text/Texts';

const HEIGHT = 50;

interface PositionRowProps {
  /** The address that was found, or without one the words for "current position". */
  label: string;
  isSearching: boolean;
  onPress: () => void;
  /** Removes the address. Only given if there is one. */
  onClear?: () => void;
}

/** The row that chooses areas by the phone's position. */
export const PositionRow = ({ label, isSearching, onPress, onClear }: PositionRowProps) => (
  <View style={styles.row}>
    <Buttons viewStyles={styles.place} style={styles.button} onPress={onPress}>
      <View style={styles.mark}>
        {isSearching ? (
          <ActivityIndicator size="small" color={Colors.Logo} />
        ) : (
          <Icon name="icn_location_gray" size={25} />
        )}
      </View>
      <Texts size={Sizes.T4} color={Colors.ContentGray} viewStyles={styles.label}>
        {label}
      </Texts>
    </Buttons>
    {onClear && (
      <Buttons aria-label={t('General.reset')} style={styles.clear} onPress={onClear}>
        <Icon name="icon_cross" size={18} />
      </Buttons>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: HEIGHT,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: '#E9E8E7',
  },
  place: { flex: 1 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: getRelativelyWidth(Sizes.paddingLeft),
  },
  mark: { width: 25, alignItems: 'center' },
  label: { flex: 1 },
  clear: { width: HEIGHT, flex: 1, alignItems: 'center', justifyContent: 'center' },
});
