/*
 * Draws one chatroom in the student's lists: a full row with fee, last message and state, and a
 * shorter one for closed rooms. Both build on `TutorRow`, which draws the tutor's picture and
 * name, and differ in what they put at the end and below the name. The rows receive the room,
 * tutor and news from the list and report a press back, so they load none of these themselves.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { sameId } from '@/data/lookup';
import { textsOf } from '@/i18n/Translations';
import { Avatar } from '@/marketplace/account/Avatar';
import { isClosed, isManualCase, withChosenFee } from '@/marketplace/case/caseRules';
import { ChatRow, ChatTag } from '@/marketplace/case/chat/ChatRow';
import { LastMessageLine } from '@/marketplace/case/chat/LastMessageLine';
import type { RoomNews } from '@/marketplace/case/chat/lastMessage';
import { UnreadBadge } from '@/marketplace/case/chat/UnreadBadge';
import { useIsUnsent } from '@/marketplace/case/chat/useIsUnsent';
import { FeeWithUnit } from '@/marketplace/case/FeeWithUnit';
import { SubjectCircles } from '@/marketplace/case/SubjectCircles';
import type { LastMessage, MatchCaseRecord } from '@/net/records';
import { serverTime } from '@/platform/clock';
import { inHongKong } from '@/tools/dates';
import { DAY } from '@/tools/durations';
import { isBot, type RoomTutor, tutorNumber } from './useRoomTutors';

const text = textsOf('Tab3_Student.StudentClassView');

/**
 * A status listed here means there is a notice; any other status leaves the chatroom open as
 * usual. The phrases must exist under `text`.
 */
const NOTICES: Record<number, Parameters<typeof text>[0]> = {
  111: 'phrase0',
  112: 'phrase1',
  121: 'phrase2',
  122: 'phrase3',
  142: 'phrase4',
};

/** The notice that opens instead of a chatroom whose lessons were called off; undefined for other chatrooms. */
export const cancellationNotice = ({ Status }: MatchCaseRecord): string | undefined => {
  // Undefined passes straight through, so callers can test the result itself: the list to stop the
  // opening, the row to show its "cancelled" tag.
  const notice = NOTICES[Status];
  return notice && text(notice);
};

/**
 * Switches on elapsed time, not on the calendar day: a message from 23 hours ago shows its clock
 * time even if that was yesterday, one from 25 hours ago its date. Both use Hong Kong time, and a
 * missing time gives an empty text.
 */
const getLastMessageTime = (time?: number): string =>
  time ? inHongKong(time).format(serverTime() - time > DAY ? 'DD/MM/YYYY' : 'HH:mm') : '';

const senderName = ({ SenderID, Message }: LastMessage, room: MatchCaseRecord, tutor: RoomTutor): string => {
  if (sameId(SenderID, room.SID)) return text('you');
  // A bot is named as such when the message has text; otherwise the line carries the tutor's name.
  return Message && isBot(SenderID) ? text('bot') : tutor.name;
};

interface TicksProps {
  room: MatchCaseRecord;
  news?: RoomNews;
  lastLogin?: number;
}

const Ticks = ({ room, news, lastLogin }: TicksProps) => {
  // The hook stands first in the condition so that it runs on each render, whatever `news` holds.
  if (useIsUnsent(room) || !news?.last) return null;
  const written = news.last.LastUpdate ?? 0;
  const isBefore = (time?: number) => time !== undefined && time < written;
  // With a message written at 100, a last login at 90 gives 'sent'. A login at 120 with the room
  // last seen at 90 gives 'delivered', and seen at 100 or later gives 'seen'. An unknown login
  // doesn't count as earlier and moves on to the second test, whereas an unknown seen time counts
  // as 0.
  const state = isBefore(lastLogin) ? 'sent' : isBefore(news.TutorLastSeenTime ?? 0) ? 'delivered' : 'seen';
  return (
    <Text role="img" aria-label={text(state)} style={[styles.ticks, state === 'seen' && styles.seen]}>
      {state === 'sent' ? '✓' : '✓✓'}
    </Text>
  );
};

interface RowProps {
  room: MatchCaseRecord;
  tutor: RoomTutor;
  onPress: () => void;
}

/**
 * `row` is spread last, so what a caller passes, such as `end`, `note` or the children, reaches
 * `ChatRow` and wins over the defaults here.
 */
const TutorRow = ({ room, tutor, ...row }: RowProps & Partial<ComponentProps<typeof ChatRow>>) => (
  <ChatRow
    height={75}
    avatar={
      <Avatar id={room.TID} sex={tutor.profile?.Sex} size={60} lastLogin={tutor.lastLogin} dotSize={15} />
    }
    name={tutor.name}
    tags={isClosed(room) && <ChatTag isFilled word={text('delete2')} color={Colors.LightGray} />}
    {...row}
  />
);

const TutorNumber = ({ TID }: { TID: number }) => (
  <ButtonsRow bold size={Sizes.T6} color={Colors.Trousers}>
    {tutorNumber(TID)}
  </ButtonsRow>
);

/**
 * Passes a copy of the room with one subject at most; the room itself keeps its full list.
 */
const FirstSubject = ({ room }: { room: MatchCaseRecord }) => (
  <SubjectCircles size={42} data={{ ...room, Subject: room.Subject?.slice(0, 1) }} />
);

/**
 * No unread messages, whether 0 or undefined, leaves the place of the badge to the subject.
 */
export const ClosedChatRow = ({ unread, ...row }: RowProps & { unread?: number }) => (
  <TutorRow {...row} end={unread ? <UnreadBadge count={unread} /> : <FirstSubject room={row.room} />}>
    <TutorNumber TID={row.room.TID} />
  </TutorRow>
);

interface StudentChatRowProps extends RowProps {
  news?: RoomNews;
  offersRating: boolean;
}

/**
 * One mark at most ends the row: an unread count goes before anything else, then a closed room
 * shows its subject and a running one its ticks. The fee is left out once the room is closed.
 */
const RowEnd = ({ room, tutor, news, offersRating }: StudentChatRowProps) => (
  <View style={styles.end}>
    {!isClosed(room) && <FeeWithUnit data={withChosenFee(room)} size={Sizes.T6} />}
    <View style={styles.marks}>
      {offersRating && (
        <ButtonsRow size={Sizes.T7} color={Colors.white} viewStyles={styles.rate}>
          {text('rate')}
        </ButtonsRow>
      )}
      {cancellationNotice(room) && <ChatTag isFilled word={text('cancelled')} color={Colors.TagGrey} />}
      {news?.count ? (
        <UnreadBadge count={news.count} />
      ) : isClosed(room) ? (
        <FirstSubject room={room} />
      ) : (
        <Ticks room={room} news={news} lastLogin={tutor.lastLogin} />
      )}
    </View>
  </View>
);

export const StudentChatRow = (props: StudentChatRowProps) => {
  const { room, tutor, news, onPress } = props;
  // A case matched by hand shows the tutor's number in place of the last message, and its time is
  // left empty to match.
  const isManual = isManualCase(room);
  return (
    <TutorRow
      room={room}
      tutor={tutor}
      note={isManual ? '' : getLastMessageTime(news?.last?.LastUpdate)}
      end={<RowEnd {...props} />}
      onPress={onPress}
    >
      {isManual ? (
        <TutorNumber TID={room.TID} />
      ) : (
        <LastMessageLine
          room={room}
          news={news}
          prefix={news?.last && `${senderName(news.last, room, tutor)}: `}
        />
      )}
    </TutorRow>
  );
};

/**
 * `marks` has the height of the rating button as its minimum, so the end of the row is equally
 * tall with and without the button. The negative letter spacing draws the two ticks together.
 */
const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: 6 },
  marks: { minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 6 },
  ticks: { fontSize: Sizes.T8, letterSpacing: -2, color: Colors.DimGray },
  seen: { color: '#34b7f1' },
  rate: {
    width: 100,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.Logo,
  },
});
