/*
 * Reduces a chatroom's news to one line of a list. The cases are tried in order and the first that
 * fits is drawn: the notice of an unsent message, the text of the last message, then an icon and a
 * word for a recording, picture or file. When none fits, the line is empty. The unsent state comes
 * from a hook of its own, everything else from the `news` that the caller has worked out.
 */
import { StyleSheet, View } from 'react-native';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { MatchCaseRecord } from '@/net/records';
import { AppStatusManager } from '@/session/AppStatusManager';
import { previewText, type RoomNews } from './lastMessage';
import { useIsUnsent } from './useIsUnsent';

export interface LastMessageLineProps {
  /**
   * `ID` and `TID` find the unsent messages; `Status` and `isContinuedCase` decide in
   * `previewText` whether contact details are hidden.
   */
  room: Pick<MatchCaseRecord, 'ID' | 'TID' | 'Status' | 'isContinuedCase'>;
  /**
   * Undefined if the unread list has no entry for the chatroom. `last` can be missing even when
   * there is a count.
   */
  news?: RoomNews;
  /** Who wrote it, such as "你: ". */
  prefix?: string;
}

/**
 * Each `kind` is a field of the last message, and the order decides if several are filled. `as
 * const` keeps the literal types that `last[kind]` and `t(word)` rely on.
 */
const MEDIA = [
  { kind: 'Audio', icon: 'icon_chatroom_mic', word: 'Tab3_Tutor.MyClass.voice' },
  { kind: 'Image', icon: 'icon_chatroom_camera', word: 'Tab3_Tutor.MyClass.pic' },
  { kind: 'PDF', icon: 'icon_attachment', word: 'Tab3_Tutor.MyClass.file' },
] as const;

/**
 * A chatroom's last message in one line, bold while something is unread. When all is read, what the user couldn't send
 * goes first.
 */
export const LastMessageLine = ({ room, news, prefix = '' }: LastMessageLineProps) => {
  // The hook must stay the first operand: after `!news?.count` it would be skipped in some
  // renders, which breaks React's rule of hooks. With a count of 2 the notice gives way to the
  // message; with 0 or no news it is shown.
  if (useIsUnsent(room) && !news?.count)
    return (
      <Text numberOfLines={1} style={[styles.text, styles.unsent]}>
        {t('Tab3_Tutor.MyClass.notSent')}
      </Text>
    );
  if (!news?.last) return null;
  const { last, count } = news;
  const style = [styles.text, count > 0 && styles.unread];
  // Text wins over an attachment in the same message. An empty text falls through to the media
  // below.
  if (last.Message)
    return (
      <Text numberOfLines={1} style={style}>
        {prefix}
        {previewText(last, room, AppStatusManager.getId())}
      </Text>
    );
  const medium = MEDIA.find(({ kind }) => last[kind]);
  // Leaves out the prefix too, so that "你: " never stands there with nothing after it.
  if (!medium) return null;
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} style={[style, styles.sender]}>
        {prefix}
      </Text>
      <Icon name={medium.icon} size={16} color={Colors.RegularGray} />
      <Text style={[style, styles.word]}>{t(medium.word)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { fontSize: Sizes.T6, color: Colors.ContentGray },
  unread: { fontWeight: 'bold', color: Colors.DarkGray },
  unsent: { fontWeight: 'bold', color: Colors.NotificationRed },
  sender: { flexShrink: 1, marginRight: 2 },
  word: { flexShrink: 0, marginLeft: 3 },
});
