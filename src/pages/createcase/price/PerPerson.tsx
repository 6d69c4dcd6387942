import { StyleSheet } from 'react-native';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

/** Stands in the text of a group's fee, which each student pays. */
export const PerPerson = () => <Text style={styles.word}>{t('Case.eachperson')}</Text>;

const styles = StyleSheet.create({ word: { color: Colors.SecondaryOrange, fontWeight: 'bold' } });
