import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { showToast } from '@/components/dialogs/showToast';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { useUnsavedEdit } from '@/components/page/useUnsavedEdit';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { IntroBox } from '@/marketplace/tutor/IntroBox';
import { holdsContactDetails } from '@/marketplace/tutor/introRules';

interface EditorPageProps {
  /** The case for which the text is written, if any. No other one must get it. */
  CID?: number;
  screenName?: string;
  title: string;
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  onFocus?: () => void;
  /** Shown while the text holds contact details. */
  reminder: TranslationKey;
  /** The buttons of the bottom bar. */
  bar?: { tx: TranslationKey; onPress: (page: PageHandle) => void }[];
  /** Why the text can't be saved as it is. */
  problem?: TranslationKey;
  onSave: () => void;
  closeAction?: () => void;
}

/** A page with one text to edit. `closeAction` runs after it closes, so that its opener can show its form again. */
export const EditorPage = (props: EditorPageProps) => {
  const { title, bar, problem, closeAction } = props;
  const page = usePage(props.screenName);
  const [isWarned, setIsWarned] = useState(false);
  const type = (text: string) => {
    props.onChangeText(text);
    setIsWarned(holdsContactDetails(text));
  };
  const edit = useUnsavedEdit(page, {
    name: `${title} ${props.CID ?? ''}`,
    content: props.value,
    restore: type,
  });
  const close = () => {
    goBack();
    closeAction?.();
  };
  const save = () => {
    if (problem) return showToast(t(problem));
    props.onSave();
    edit.forget();
    close();
  };
  return (
    <Page
      isForm
      page={page}
      title={title}
      header={{ headerRight: <HeaderWord tx="General.save" onPress={save} /> }}
      onBack={() => edit.leave(close)}
    >
      <IntroBox
        fillsPage
        label={title}
        placeholder={props.placeholder}
        value={props.value}
        warning={isWarned && props.reminder}
        style={styles.text}
        onChangeText={type}
        onFocus={props.onFocus}
      />
      {bar && (
        <View style={styles.bar}>
          {bar.map(({ tx, onPress }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a button stays the same one when its word changes
            <Buttons key={place} viewStyles={styles.half} style={styles.word} onPress={() => onPress(page)}>
              <ButtonsRow color={Colors.Trousers} tx={tx} />
            </Buttons>
          ))}
        </View>
      )}
    </Page>
  );
};

const styles = StyleSheet.create({
  text: { flex: 1, marginHorizontal: '5%', marginVertical: 12 },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: Colors.horizontalDivider },
  half: { flex: 1 },
  word: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
