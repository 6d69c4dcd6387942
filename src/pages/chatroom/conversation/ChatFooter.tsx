/*
 * Offers shortcuts for filling a message: suggested texts, a photo or a file. A suggestion is
 * handed to the parent through `onSuggestion`, while a picked photo or file goes to the room
 * directly. Whether the suggestions show is kept here, so they are showing again each time the
 * footer is mounted anew.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { tellLateFailure } from '@/components/dialogs/tellLateFailure';
import { unreadableDialog } from '@/components/media/unreadableDialog';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { whileSameUser } from '@/session/whileSameUser';
import { IconButton } from '../IconButton';
import { suggestionsFor } from '../model/suggestions';
import { logTap, useRecord, useRoom } from '../room/Room';
import { roomText } from '../roomText';
import { ChatColors } from './chatColors';
import { getFile, getImage } from './pickMedia';

interface FooterProps {
  /**
   * Receives the full text of the suggestion, not its label. `Composer` adds it to the end of the
   * draft.
   */
  onSuggestion: (text: string) => void;
}

const Suggestions = ({ onSuggestion }: FooterProps) => {
  const room = useRoom();
  const record = useRecord();
  // The suggestions are made from the record, so the band stays away until there is one.
  if (!record) return null;
  // With taps persisting, a chip reacts to the first touch while the keyboard is up. Otherwise
  // that touch would just close the keyboard. The label serves as the key, so labels within one
  // list must differ.
  return (
    <View style={styles.band}>
      <Text style={styles.title}>{roomText('chatTemplate')}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.chips}
      >
        {suggestionsFor(record, room.isTutor).map(({ label, text }) => (
          <Buttons
            key={label}
            style={styles.chip}
            onPress={() => {
              // The label is logged, not the text that goes into the draft.
              logTap(room, 'MessageSuggestion', { value: label });
              onSuggestion(text);
            }}
          >
            <Text style={styles.chipText}>{label}</Text>
          </Buttons>
        ))}
      </ScrollView>
    </View>
  );
};

/** The shortcuts above the input bar. At first, the suggested messages are showing. */
export const ChatFooter = ({ onSuggestion }: FooterProps) => {
  const room = useRoom();
  const [suggestMessage, setSuggestMessage] = useState(true);
  const toggleSuggestions = () => {
    logTap(room, 'OpenMsgSuggestion');
    setSuggestMessage(!suggestMessage);
  };
  // Returns the press handler for one kind of media, so both buttons share the same logging and
  // failure handling.
  const pick = (event: string, open: typeof getImage) => () => {
    logTap(room, event);
    whileSameUser(open(room)).catch((reason) => {
      // Picking can fail after the room's dialog has gone from the screen. The failure is then
      // told by `tellLateFailure`, as the room has nothing left to show it in.
      if (room.dialog.current) room.openDialog(unreadableDialog(reason));
      else tellLateFailure(t('Kit.unreadable'));
    });
    // Runs as soon as picking has started, without waiting for its result, so the suggestions
    // close even if the user then picks nothing.
    setSuggestMessage(false);
  };
  return (
    <>
      <View style={styles.shortcuts}>
        <IconButton
          icon="icon_chat"
          color={Colors.Logo}
          label={roomText('chatTemplate')}
          aria-expanded={suggestMessage}
          onPress={toggleSuggestions}
        />
        <IconButton
          icon="icon_picture"
          color={Colors.Logo}
          label={roomText('photo')}
          onPress={pick('OpenImage', getImage)}
        />
        <IconButton
          icon="icon_attachment"
          color={Colors.Logo}
          label={roomText('file')}
          onPress={pick('OpenFile', getFile)}
        />
      </View>
      {suggestMessage && <Suggestions onSuggestion={onSuggestion} />}
    </>
  );
};

/**
 * The side padding of 25% leaves the middle half of the row to the three icons. A chip's radius of
 * 18 is half its height of 36, which makes its ends round.
 */
const styles = StyleSheet.create({
  shortcuts: {
    height: 50,
    paddingHorizontal: '25%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: Sizes.Line,
    borderColor: Colors.horizontalDivider,
    backgroundColor: Colors.white,
  },
  band: { height: 85, paddingTop: 10, backgroundColor: Colors.Background1 },
  title: { marginLeft: 16, fontSize: Sizes.T8, color: Colors.ContentGray },
  chips: { alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  chip: {
    height: 36,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 18,
    borderWidth: 1,
    borderColor: Colors.Logo,
    backgroundColor: Colors.white,
  },
  chipText: { fontSize: Sizes.T6, color: ChatColors.text },
});
