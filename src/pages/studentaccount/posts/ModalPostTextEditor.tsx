/*
 * Shows a sheet with a multiline field for editing a text that the parent owns. Typing changes
 * only a local draft, and the parent gets the text when the user confirms. The sheet doesn't close
 * itself: the parent does so through `visible`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BoxField } from '@/components/fields/BoxField';
import { InputGuard } from '@/components/page/InputGuard';
import { Sheet, SheetWord } from '@/components/sheets/Sheet';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';

interface ModalPostTextEditorProps {
  visible: boolean;
  title?: string;
  currentValue: string;
  onConfirm: (text: string) => void;
  onRequestClose: () => void;
}

/** Keeps what was typed until `currentValue` changes, so that a refused text can be sent again. */
export const ModalPostTextEditor = ({
  visible,
  title,
  currentValue,
  onConfirm,
  onRequestClose,
}: ModalPostTextEditorProps) => {
  // `of` records which `currentValue` the draft was started from, so a new value from the parent
  // can be told from the user's typing.
  const [draft, setDraft] = useState({ of: currentValue, text: currentValue });
  // Setting state while rendering makes React render again at once, before the old draft is shown.
  // The next pass finds both values equal, which ends the loop.
  if (draft.of !== currentValue) setDraft({ of: currentValue, text: currentValue });
  return (
    <Sheet
      isVisible={visible}
      title={title}
      cancel={onRequestClose}
      left={<SheetWord text={t('General.back')} color={Colors.RegularGray} onPress={onRequestClose} />}
      right={<SheetWord text={t('General.confirm')} onPress={() => onConfirm(draft.text)} />}
    >
      <BoxField
        multiline
        aria-label={title}
        style={styles.field}
        value={draft.text}
        onChangeText={(text) => setDraft({ of: currentValue, text })}
      />
      <InputGuard />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  field: { flexShrink: 1, height: 210, margin: 20 },
});
