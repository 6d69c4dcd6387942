import { memo, useImperativeHandle, useMemo, useRef } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { midnightOf } from '@/tools/dates';
import { SystemMessage } from '../boxes/SystemMessage';
import { useIsLockedOut } from '../locks/LockedBar';
import { type ChatroomMessage, isKind } from '../model/items';
import { formatTime } from '../model/times';
import { useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';
import { Bubble } from './Bubble';
import { ChatColors } from './chatColors';
import { useSpokenNews } from './useSpokenNews';

interface RowProps {
  item: ChatroomMessage;
  /** On the day's first message only. */
  day?: string;
  otherName: string;
}

const Row = memo(({ item, day, otherName }: RowProps) => (
  <View>
    {day && <Text style={styles.day}>{day}</Text>}
    {item.system ? <SystemMessage item={item} /> : <Bubble item={item} otherName={otherName} />}
  </View>
));

/** Keeps the reader's place when a message arrives. Browsers do so by themselves. */
const KEEP_PLACE =
  Platform.OS === 'web' ? undefined : { minIndexForVisible: 0, autoscrollToTopThreshold: 120 };

/** Messages aren't always in order of time: an unsent one comes last, even if the phone's clock is behind. */
const dayBegunBy = ({ createdAt }: ChatroomMessage, above?: ChatroomMessage): string | undefined =>
  !above || midnightOf(above.createdAt) < midnightOf(createdAt)
    ? formatTime(createdAt, 'YYYY年M月D日')
    : undefined;

const idOf = (item: ChatroomMessage) => item._id;

/** Draws only the few screens around the one in view, however long the conversation is. */
export const MessageList = ({ otherName }: { otherName: string }) => {
  const { handles } = useRoom();
  const messages = useRoomState((state) => state.messages);
  useSpokenNews(messages, otherName);
  const isLockedOut = useIsLockedOut();
  const items = useMemo(
    () => (isLockedOut ? messages.filter((item) => !isKind(item, 'StudentFirstConfirm')) : messages),
    [messages, isLockedOut],
  );
  const list = useRef<FlatList<ChatroomMessage>>(null);
  /** The item to scroll to, while it is too far up to be measured. The list tries again as it grows. */
  const sought = useRef<ChatroomMessage>(undefined);

  const scrollTo = (item?: ChatroomMessage) => {
    const index = items.findIndex(({ _id }) => _id === item?._id);
    sought.current = undefined;
    if (index > 0) list.current?.scrollToIndex({ index, viewPosition: 0.5 });
    // The new message that follows would stop an animation: see KEEP_PLACE.
    else list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  useImperativeHandle(handles.list, () => ({ scrollTo }));

  return (
    <FlatList
      ref={list}
      aria-label={roomText('messages')}
      inverted
      data={items}
      keyExtractor={idOf}
      renderItem={({ item, index }) => (
        <Row item={item} day={dayBegunBy(item, items[index + 1])} otherName={otherName} />
      )}
      initialNumToRender={12}
      windowSize={5}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      maintainVisibleContentPosition={KEEP_PLACE}
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        sought.current = items[index];
        list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
      }}
      onContentSizeChange={() => sought.current && scrollTo(sought.current)}
      onScrollBeginDrag={() => {
        sought.current = undefined;
        handles.steps.current?.moveRight();
      }}
      onScrollEndDrag={() => handles.steps.current?.moveLeft()}
    />
  );
};

const styles = StyleSheet.create({
  content: { paddingVertical: 6 },
  day: { marginVertical: 8, textAlign: 'center', fontSize: Sizes.T8, color: ChatColors.highlightedText },
});
