/*
 * Shows either the reason why the room is closed or a sentence around a running countdown. The row
 * is worked out anew at each draw from the record, the messages and the server's time. Draws
 * follow from changes in the room's state, from news of the server's time and from the end of the
 * countdown. Once a deadline that closes the room has passed, the row also starts asking the
 * server for the record.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { notice } from '@/components/dialogs/notice';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Countdown } from '@/components/time/Countdown';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { CaseStatus } from '@/net/records';
import { onServerTime, serverTime } from '@/platform/clock';
import { MINUTE } from '@/tools/durations';
import { closedText } from '../model/closedRoom';
import { type StatusRow, statusRowOf } from '../model/statusRow';
import { closeRoom } from '../room/exits';
import { useRecord, useRoom, useRoomState } from '../room/Room';
import { refreshRecord } from '../room/reading';
import { roomText } from '../roomText';
import { ProgressLine } from './ProgressLine';

/**
 * Returns the words before and after the countdown. For the kinds not named here, the text keys
 * are built from the kind itself, so a new kind needs both an "In" and an "In_suf" text.
 */
const wordsAround = (kind: Exclude<StatusRow['kind'], 'closed'>): [string, string] => {
  if (kind === 'closing') return [roomText('chatroomwill'), t('General.cancel')];
  if (kind === 'payment') return [roomText('chatroomwill2'), ''];
  return [roomText(`${kind}In`), roomText(`${kind}In_suf`)];
};

/**
 * Once the deadline has passed, asks the server whether the room is closed, and tells the user. The phone's clock may
 * be ahead, and no push tells that the other side has extended the deadline.
 */
const useClosing = (isOverdue: boolean): void => {
  const room = useRoom();
  useEffect(() => {
    // The flag turns false when the page loses focus or the record brings a later deadline. The
    // effect's cleanup then stops the timer.
    if (!isOverdue) return undefined;
    const check = async () => {
      await refreshRecord(room);
      // Read the state only after the refresh: a record taken before it would still have the old
      // status.
      const { caseDetail } = room.get();
      // Any other status, or no record, shows nothing, and the timer asks again a minute later.
      if (caseDetail?.Status !== CaseStatus.expired) return;
      const text = closedText(CaseStatus.expired, caseDetail, room.isTutor);
      room.openDialog({ ...notice(roomText('sysmsg'), text), middleOnPress: () => closeRoom(room) });
    };
    // The timer first fires after a full minute, so the first check is made at once.
    check();
    const timer = setInterval(check, MINUTE);
    return () => clearInterval(timer);
  }, [room, isOverdue]);
};

/** Says why the room is closed, or how much time is left until the next event. */
export const CountdownRow = () => {
  const room = useRoom();
  const record = useRecord();
  // Undefined until the room is loaded, so no row is drawn from a history that is still
  // incomplete.
  const messages = useRoomState((state) => (state.isLoaded ? state.messages : undefined));
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  // The deadline is compared with the server's time, so news of that time can change the row
  // although the state is the same. The returned function ends the listening on unmount.
  useEffect(() => onServerTime(redraw), []);
  const isInFront = useIsFocused();
  const row = record && messages && statusRowOf(record, messages, room.isTutor, serverTime());
  const closesRoom = row?.kind === 'closing' || row?.kind === 'payment';
  // The comparison is made only while drawing, which is why the countdown redraws the row when it
  // ends. This hook must stay above the early returns, as React needs the same hooks at each draw.
  useClosing(isInFront && closesRoom && row.deadline <= serverTime());
  if (!row) return null;
  if (row.kind === 'closed')
    return (
      <Text role="status" style={styles.closed}>
        {` ${closedText(record.Status, record, room.isTutor)}`}
      </Text>
    );

  const [before, after] = wordsAround(row.kind);
  // Rows with a percent get a progress line and the countdown's default units. The others count in
  // hours and minutes.
  const hasProgress = 'percent' in row;
  return (
    <View style={styles.row}>
      <View style={styles.sentence}>
        <Text style={styles.words}>{before}</Text>
        <Countdown
          deadline={row.deadline}
          units={hasProgress ? undefined : ['hours', 'minutes']}
          onEnd={redraw}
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
