/*
 * Draws one student's row in the tutor's chat lists. `RoomRow` chooses the status note and what
 * stands at the row's end, then passes everything to `StudentRow`, which fills the shared
 * `ChatRow` with the avatar, name, tags and last line. Manual cases take another path through
 * both: they get a button for assistance in place of the subject circles, and a line about the
 * case in place of the last message.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonText } from '@/components/buttons/ButtonText';
import { Sizes } from '@/components/Sizes';
import { Colors } from '@/config/Colors';
import { AppConstants } from '@/data/AppConstants';
import { isInternationalExam } from '@/data/feeTables';
import { type TranslationKey, t } from '@/i18n/Translations';
import { NamedPicture } from '@/img/NamedPicture';
import { Avatar } from '@/marketplace/account/Avatar';
import { isManualCase } from '@/marketplace/case/caseRules';
import { ChatRow, type ChatRowProps, ChatTag } from '@/marketplace/case/chat/ChatRow';
import { LastMessageLine } from '@/marketplace/case/chat/LastMessageLine';
import type { RoomNews } from '@/marketplace/case/chat/lastMessage';
import { UnreadBadge } from '@/marketplace/case/chat/UnreadBadge';
import { ManualCaseLine, ManualMatchingTag } from '@/marketplace/case/ManualMatchingTag';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import { CaseStatus, type NicknameRow } from '@/net/records';
import { redirectTo } from '@/platform/links';
import type { Room } from './roomOrder';

/**
 * A status without an entry gives undefined despite the `Record` type, which is why `RoomRow`
 * tests `status` before translating it.
 */
const STATUS_TEXTS: Record<number, TranslationKey> = {
  [CaseStatus.talking]: 'Tab3_Tutor.MyClass.bothnot',
  [CaseStatus.tutorProposed]: 'Tab3_Tutor.MyClass.ucon',
  [CaseStatus.studentProposed]: 'Tab3_Tutor.MyClass.scon',
  [CaseStatus.matched]: 'Tab3_Tutor.MyClass.bcon',
};

export interface RoomRowProps {
  room: Room;
  /**
   * Missing until the nicknames have loaded; the row then renders without a name or last login.
   */
  student?: NicknameRow;
  news?: RoomNews;
  /** Loads the student's picture anew when it changes. */
  time: number;
  onPress?: () => void;
}

/**
 * The button of a manual case goes into `endControl`, among the controls, and an empty view of the
 * same width holds its place at the row's end. The two must stay equally wide, so both read
 * `styles.assist`.
 */
export const RoomRow = (row: RoomRowProps) => {
  const { room, news } = row;
  const status = STATUS_TEXTS[room.Status];
  const atEnd = isManualCase(room)
    ? { end: <View style={{ width: styles.assist.width }} />, endControl: <AssistanceButton /> }
    : { end: <Subjects room={room} news={news} /> };
  return <StudentRow {...row} note={status && t(status)} {...atEnd} />;
};

/**
 * `note` and `end` reach `ChatRow` untouched through the rest props, while `moreTags` and
 * `endControl` are placed by `StudentRow` itself.
 */
type StudentRowProps = RoomRowProps &
  Pick<ChatRowProps, 'note' | 'end'> & { moreTags?: ReactNode; endControl?: ReactNode };

/** What the rows of open and closed rooms have in common. */
export const StudentRow = ({ room, student, news, time, moreTags, endControl, ...row }: StudentRowProps) => {
  // Decides two things below: whether the manual controls appear at all, and which line stands
  // under the name. `endControl` is therefore ignored for other cases.
  const isManual = isManualCase(room);
  return (
    <ChatRow
      avatar={
        <Avatar
          id={room.SID}
          sex={room.StudentSex}
          size={60}
          lastLogin={student?.LastLogin}
          dotSize={20}
          time={time}
        />
      }
      name={student?.Nickname}
      tags={
        <>
          {isInternationalExam(room.ExamType) && (
            <ChatTag word={t('Tab3_Tutor.MyClass.int')} color={Colors.Logo} />
          )}
          {moreTags}
        </>
      }
      controls={
        isManual && (
          <>
            <ManualMatchingTag />
            {endControl}
          </>
        )
      }
      {...row}
    >
      {isManual ? <ManualCaseLine caseId={room.ID} /> : <LastMessageLine room={room} news={news} />}
    </ChatRow>
  );
};

/**
 * The badge and the dot share the top right corner, so the dot gives way to a count. With 3 unread
 * messages a locked room shows the badge; with 0 or no news it shows the dot.
 */
export const Subjects = ({ room, news }: Pick<RoomRowProps, 'room' | 'news'>) => (
  <View>
    <SubjectCircles data={room} size={61.2} />
    <UnreadBadge count={news?.count} style={styles.badge} />
    {!news?.count && room.isTutorSideLocked && (
      <NamedPicture aria-label={t('Tab3_Tutor.MyClass.locked')} style={styles.dot} />
    )}
  </View>
);

/**
 * Leaves the chatroom flow: the press opens the support contact from `AppConstants` instead of a
 * room.
 */
const AssistanceButton = () => (
  <ButtonText
    text={t('Tab3_Tutor.MyClass.assist')}
    style={styles.assist}
    textStyle={styles.assistWord}
    onPress={() => redirectTo(AppConstants.CS_SUPPORT_WHATSAPP)}
  />
);

/**
 * `badge` overhangs the corner of the circles by 5, while `dot` sits 2 inside it.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', top: -5, right: -5 },
  dot: {
    position: 'absolute',
    top: 2,
    right: 2,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: Colors.NotificationRed,
  },
  assist: { width: 78, height: 34, paddingHorizontal: 0, backgroundColor: Colors.PrimaryGreen },
  assistWord: { fontSize: Sizes.T7, fontWeight: 'bold' },
});
