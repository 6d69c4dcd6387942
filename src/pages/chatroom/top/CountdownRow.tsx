import { useIsFocused } from '@react-navigation/native';
import { useReducer, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { notice } from '@/components/dialogs/notice';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Countdown } from '@/components/time/Countdown';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { CaseStatus } from '@/net/records';
import { now } from '@/platform/clock';
import { closedText } from '../model/closedRoom';
import type { StatusRow } from '../model/statusRow';
import { closeRoom } from '../room/exits';
import { useRecord, useRoom, useRoomState } from '../room/Room';
import { askRecord } from '../room/reading';
import { roomText } from '../roomText';
import { ProgressLine } from './ProgressLine';

const wordsAround = (kind: Exclude<StatusRow['kind'], 'closed'>): [string, string] => {
  if (kind === 'closing') return [roomText('chatroomwill'), t('General.cancel')];
  if (kind === 'payment') return [roomText('chatroomwill2'), ''];
  return [roomText(`${kind}In`), roomText(`${kind}In_suf`)];
};

/** Says why the room is closed, or how long it is until the next thing happens. */
export const CountdownRow = () => {
  const room = useRoom();
  const record = useRecord();
  const messages = useRoomState((state) => (state.isLoaded ? state.messages : undefined));
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  const isInFront = useIsFocused();
  const toldDeadline = useRef(0);
  const row = record && messages && room.variant.statusRowOf(record, messages, room.isTutor, now());
  if (!row) return null;
  if (row.kind === 'closed')
    return (
      <Text role="status" style={styles.closed}>
        {` ${closedText(record.Status, record, room.isTutor)}`}
      </Text>
    );

  const tellOfClosing = async () => {
    if (toldDeadline.current === row.deadline) return;
    toldDeadline.current = row.deadline;
    // No push tells that the other side has extended the deadline.
    const latest = await askRecord(room);
    if (latest.kind === 'done') {
      room.set({ caseDetail: latest.value });
      const { Status, ExtendDay } = latest.value;
      if (Status !== CaseStatus.expired && (Status !== record.Status || ExtendDay !== record.ExtendDay))
        return;
    }
    const text = closedText(CaseStatus.expired, record, room.isTutor);
    room.openDialog({ ...notice(roomText('sysmsg'), text), middleOnPress: () => closeRoom(room) });
  };
  const [before, after] = wordsAround(row.kind);
  const hasProgress = 'percent' in row;
  return (
    <View style={styles.row}>
      <View style={styles.sentence}>
        <Text style={styles.words}>{before}</Text>
        {/* A deadline that passes under another page is told on the way back. */}
        <Countdown
          key={String(isInFront)}
          deadline={row.deadline}
          units={hasProgress ? undefined : ['hours', 'minutes']}
          onEnd={!hasProgress && row.closesRoom && isInFront ? tellOfClosing : redraw}
        />
        <Text style={styles.words}>{after}</Text>
      </View>
      {hasProgress && <ProgressLine label={before} percent={row.percent} />}
    </View>
  );
};

const styles = StyleSheet.create({
  closed: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    textAlign: 'center',
    fontSize: Sizes.T6,
    color: Colors.white,
    backgroundColor: Colors.SecondaryOrange,
  },
  row: {
    paddingHorizontal: 20,
    paddingVertical: 6,
    gap: 6,
    borderBottomWidth: Sizes.Line,
    borderColor: Colors.horizontalDivider,
  },
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 5,
  },
  words: { fontSize: Sizes.T7, color: Colors.ContentGray },
});
