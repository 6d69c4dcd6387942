/*
 * Builds the options of the dialog that names what a tab still lacks, in up to two titled lists.
 * `useEditorTab` opens it when its check finds something missing.
 */
import { StyleSheet, View } from 'react-native';
import type { AlertsModalOptions } from '@/components/dialogs/dialog';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Paragraph } from '@/components/text/Paragraph';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import type { Missing } from './missing';

/**
 * `kind` also picks the translated heading. The comparison yields `false` for an empty list, which
 * renders nothing; a bare `length` would yield 0, which React Native can't render outside a text.
 */
const List = ({ kind, labels = [] }: { kind: keyof Missing; labels?: readonly string[] }) =>
  labels.length > 0 && (
    <View style={styles.list}>
      <ButtonsRow
        bold
        size={Sizes.T5}
        color={Colors.DarkGray}
        tx={`Tab4_Tutor.TutorProfileHistoryEditPage.${kind}`}
      />
      <Paragraph>{labels.join('\n')}</Paragraph>
    </View>
  );

/**
 * `missingReading` may be undefined, in which case its list falls back to empty and disappears.
 */
export const missingDialog = ({ missingInput, missingReading }: Missing): AlertsModalOptions => ({
  title: t('General.reminder'),
  content: (
    <View style={styles.lists}>
      <List kind="missingInput" labels={missingInput} />
      <List kind="missingReading" labels={missingReading} />
    </View>
  ),
  middleWord: t('General.confirm'),
});

const styles = StyleSheet.create({
  lists: { alignSelf: 'stretch', gap: 14 },
  list: { gap: 4 },
});
