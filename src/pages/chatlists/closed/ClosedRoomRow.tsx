/*
 * Draws one ended chatroom as a `StudentRow`, changed by what `ENDINGS` holds for the room's
 * status. The table decides on the tags, the note, a text laid over the row and whether a press
 * does anything.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { textsOf } from '@/i18n/Translations';
import { isShortTermCourse } from '@/marketplace/case/caseRules';
import { ChatTag } from '@/marketplace/case/chat/ChatRow';
import { type RoomRowProps, StudentRow, Subjects } from '../list/RoomRow';

const text = textsOf('Tab3_Tutor.MyClass');

/**
 * Taken from the parameter of `text`, so a misspelt key in the table fails type checking.
 */
type Word = Parameters<typeof text>[0];

/** Keyed by a room's `Status`: how the room ended, the text across its row, and whether it no longer opens. */
const ENDINGS: Record<number, { label?: Word; cover?: Word; isShut?: true }> = {
  101: { label: 'uc' },
  102: { label: 'sc' },
  103: { label: 'sac' },
  104: { label: 'sf' },
  111: { label: 'uc', cover: 'phrase', isShut: true },
  112: { label: 'sc', cover: 'phrase1', isShut: true },
  142: { cover: 'phrase2' },
  201: { label: 'ud' },
  202: { label: 'sd' },
};

export const ClosedRoomRow = ({ onPress, ...row }: RoomRowProps) => {
  const { room, news } = row;
  // A status that is not in the table gives an empty object: a row with no note or cover that
  // still opens.
  const { label, cover, isShut } = ENDINGS[room.Status] ?? {};
  const moreTags = (
    <>
      {isShortTermCourse(room) && <ChatTag word={text('class')} color={Colors.SecondaryOrange} />}
      {label && <ChatTag word={text('del')} color={Colors.SecondaryOrange} isFilled />}
    </>
  );
  // The cover lets touches through, so it does not block the row by itself: 142 is covered yet
  // opens, while 111 and 112 stay shut because they get no `onPress`. `Subjects` gets a copy of
  // the room with the tutor's lock set to false, whatever the real value is.
  return (
    <View>
      <StudentRow
        {...row}
        moreTags={moreTags}
        note={label && text(label)}
        end={<Subjects room={{ ...room, isTutorSideLocked: false }} news={news} />}
        onPress={isShut ? undefined : onPress}
      />
      {cover && (
        <ButtonsRow bold size={Sizes.T5} color={Colors.white} textAlign="center" viewStyles={styles.cover}>
          {text(cover)}
        </ButtonsRow>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    paddingHorizontal: 24,
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: '#5F6363D9',
  },
});
