/*
 * Draws one message of the conversation: sender, media, text, and a foot with the time and
 * delivery state. Whether the message is the user's own decides its side, its colour and which
 * parts appear. The foot of an own message also offers to remove it or send it again once it has
 * failed, and those actions go through the room to the sending code.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { setting } from '@/config/settings';
import { isClosed } from '@/marketplace/case/caseRules';
import { type ChatItem, Delivery, HIGHLIGHTED, isFrom } from '../model/items';
import { formatTime } from '../model/times';
import { useIsManualRoom, useRoom, useRoomState } from '../room/Room';
import { type RoomTextKey, roomText } from '../roomText';
import { ChatColors } from './chatColors';
import { MediaContent } from './MediaContent';
import { removeFailed, sendAgain } from './sending';

const ASSISTANT = 'BOT';
/** Less at the sides, where the two buttons meet. */
const HIT_SLOP = { top: 14, bottom: 14, left: 6, right: 6 };

/**
 * Sending has no entry because it is drawn as a spinner. Delivered and read share a sign and
 * differ just in colour and label, so the label is what tells them apart for a screen reader.
 */
const MARKS: Record<number, { sign: string; color: string; label: RoomTextKey }> = {
  [Delivery.sent]: { sign: '✓', color: ChatColors.text, label: 'sent' },
  [Delivery.delivered]: { sign: '✓✓', color: ChatColors.text, label: 'delivered' },
  [Delivery.read]: { sign: '✓✓', color: ChatColors.read, label: 'seen' },
  [Delivery.failed]: { sign: '!', color: Colors.NotificationRed, label: 'notSent' },
};

const DeliveryMark = ({ status }: { status?: number }) => {
  if (status === Delivery.sending)
    return (
      <ActivityIndicator aria-label={roomText('sending')} color={Colors.RegularGray} style={styles.spinner} />
    );
  // A message without a status, or with one that the table doesn't know, gets no mark.
  const mark = status === undefined ? undefined : MARKS[status];
  if (!mark) return null;
  return (
    <Text
      role="img"
      aria-label={roomText(mark.label)}
      style={[styles.mark, status === Delivery.failed && styles.failed, { color: mark.color }]}
    >
      {mark.sign}
    </Text>
  );
};

/** What can be done with a message that failed. Where nothing can be written, nothing can be sent again. */
const FailedActions = ({ item }: { item: ChatItem }) => {
  const room = useRoom();
  // Without a record this is false, so sending again stays on offer until the case is known to be
  // closed.
  const isOver = useRoomState(({ caseDetail }) => Boolean(caseDetail && isClosed(caseDetail)));
  const isManual = useIsManualRoom();
  return (
    <>
      <Buttons hitSlop={HIT_SLOP} onPress={() => removeFailed(room, item)}>
        <Text style={styles.action}>{roomText('remove')}</Text>
      </Buttons>
      {!isOver && !isManual && (
        <Buttons hitSlop={HIT_SLOP} onPress={() => sendAgain(room, item)}>
          <Text style={[styles.action, styles.again]}>{roomText('sendAgain')}</Text>
        </Buttons>
      )}
    </>
  );
};

export const Bubble = ({ item, otherName }: { item: ChatItem; otherName: string }) => {
  const isOwn: boolean = isFrom(item, useRoom().userID);
  // The highlighted colours apply just to messages of others, but the foot is left out for a
  // highlighted message of either side.
  const isHighlighted = item.layoutStyle === HIGHLIGHTED;
  const ink = { color: isHighlighted && !isOwn ? ChatColors.highlightedText : ChatColors.text };
  // If `otherName` is empty, the name line is dropped instead of leaving a blank row above the
  // message.
  const sender =
    item.user._id === ASSISTANT ? `${roomText('assistant')}${setting('SUPPORT_ASSISTANT_NAME')}` : otherName;
  // The text is chosen with a ternary that ends in null, because `&&` would leave an empty string
  // directly inside a View, and React Native wants strings inside a Text.
  return (
    <View
      style={[
        styles.bubble,
        isOwn ? styles.own : styles.other,
        isHighlighted && !isOwn && styles.highlighted,
      ]}
    >
      {!isOwn && sender !== '' && (
        <Text numberOfLines={1} style={[styles.text, styles.sender, ink]}>
          {sender}
        </Text>
      )}
      <MediaContent item={item} />
      {item.text ? (
        <Text selectable style={[styles.text, ink]}>
          {item.text}
        </Text>
      ) : null}
      {!isHighlighted && (
        <View style={styles.foot}>
          {isOwn && item.status === Delivery.failed && <FailedActions item={item} />}
          <Text style={styles.time}>{formatTime(item.createdAt, 'HH:mm')}</Text>
          {isOwn && <DeliveryMark status={item.status} />}
        </View>
      )}
    </View>
  );
};

/**
 * The square top corner points to the side the message comes from. The actions and the failed sign
 * have a line height of 16 to fit the foot's height of 16. The default small indicator is 20 wide,
 * so a scale of 0.55 draws it at about 11, within the space of 12 set aside for it. In the mark,
 * `failed` is listed after `mark` so that its font size wins.
 */
const styles = StyleSheet.create({
  bubble: {
    minWidth: 100,
    maxWidth: '78%',
    marginHorizontal: 10,
    marginVertical: 4,
    paddingVertical: 6,
    borderRadius: 14,
  },
  own: { alignSelf: 'flex-end', borderTopRightRadius: 0, backgroundColor: ChatColors.own },
  other: { alignSelf: 'flex-start', borderTopLeftRadius: 0, backgroundColor: ChatColors.other },
  highlighted: { backgroundColor: ChatColors.highlighted },
  text: { marginHorizontal: 10, fontSize: Sizes.T4, lineHeight: 23 },
  sender: { fontWeight: 'bold' },
  foot: {
    height: 16,
    marginHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 4,
  },
  time: { fontSize: Sizes.T11, color: ChatColors.text },
  action: { marginRight: 12, fontSize: Sizes.T8, lineHeight: 16, color: Colors.RegularGray },
  again: { marginRight: 4, fontWeight: 'bold', color: Colors.NotificationRed },
  mark: { fontSize: Sizes.T10 },
  failed: { fontSize: Sizes.T6, lineHeight: 16, fontWeight: 'bold' },
  spinner: { width: 12, height: 12, transform: [{ scale: 0.55 }] },
});
