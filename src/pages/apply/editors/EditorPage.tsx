import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { showToast } from '@/components/dialogs/showToast';
import { HeaderWord } from '@/components/page/HeaderButtons';
import { Page } from '@/components/page/Page';
import { useDraft } from '@/components/page/useDraft';
import { type PageHandle, usePage } from '@/components/page/usePage';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { goBack } from '@/managers/navigation';
import { IntroBox } from '@/marketplace/tutor/IntroBox';
import { holdsContactDetails } from '@/marketplace/tutor/introRules';
import { leaveEditor } from '@/marketplace/tutor/leaveEditor';

/** The editor, for the buttons of its bar. */
export interface Editor {
  page: PageHandle;
  text: string;
  setText: (text: string) => void;
}

interface EditorPageProps {
  /** The case for which the text is written, if any. No other one must get it. */
  CID?: number;
  screenName?: string;
  title: string;
  placeholder: string;
  /** The text to start with. */
  given?: string;
  onFocus?: () => void;
  /** Shown while the text holds contact details. */
  reminder: TranslationKey;
  /** The buttons of the bottom bar. */
  bar?: { tx: TranslationKey; onPress: (editor: Editor) => void }[];
  /** Why the text can't be saved as it is. */
  problemOf: (text: string) => TranslationKey | undefined;
  onSave: (text: string) => void;
  closeAction?: () => void;
}

/**
 * A page with one text to edit. `closeAction` runs after it closes, so that its opener can show its form again, but not
 * when the phone's back button closes it.
 */
export const EditorPage = (props: EditorPageProps) => {
  const { title, given = '', bar, closeAction } = props;
  const page = usePage(props.screenName);
  const [isWarned, setIsWarned] = useState(false);
  const [draft, setDraft] = useDraft(`editor ${props.CID ?? ''} ${title}`, given);
  /** What the page shows, also while it closes: the draft is forgotten by then. */
  const [text, showText] = useState(draft);
  const setText = (changed: string) => {
    showText(changed);
    setDraft(changed);
  };
  const editor = { page, text, setText };
  const leave = () => {
    setDraft(given);
    goBack();
  };
  const close = () => {
    leave();
    closeAction?.();
  };
  const save = () => {
    const problem = props.problemOf(text);
    if (problem) return showToast(t(problem));
    props.onSave(text);
    close();
  };
  return (
    <Page
      isForm
      page={page}
      title={title}
      header={{ headerRight: <HeaderWord tx="General.save" onPress={save} /> }}
      onBack={() => leaveEditor(page, text !== given, close)}
      onBackKey={() => leaveEditor(page, text !== given, leave)}
    >
      <IntroBox
        fillsPage
        label={title}
        placeholder={props.placeholder}
        value={text}
        warning={isWarned && props.reminder}
        style={styles.text}
        onChangeText={(typed) => {
          setText(typed);
          setIsWarned(holdsContactDetails(typed));
        }}
        onFocus={props.onFocus}
      />
      {bar && (
        <View style={styles.bar}>
          {bar.map(({ tx, onPress }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a button stays the same one when its word changes
            <Buttons key={place} viewStyles={styles.half} style={styles.word} onPress={() => onPress(editor)}>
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
