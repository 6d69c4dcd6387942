import { StyleSheet } from 'react-native';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

/** "Per person", for the fee of a group. */
export const PerPerson = () => <Text style={styles.word}>{t('Case.eachperson')}</Text>;

const styles = StyleSheet.create({ word: { color: Colors.SecondaryOrange, fontWeight: 'bold' } });
