/*
 * Lets the user write a message or record one, and hands the result to the sending code.
 * `recordTime` decides which bar is shown: undefined means the text field, a number means a
 * recording under way. The recorder is driven through a ref and answers through callbacks, which
 * are what set that number. The text lives in the room's draft and is shared by typing,
 * suggestions and sending.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextField } from '@/components/fields/TextField';
import { Record, type RecordHandle } from '@/components/media/Record';
import { timeToString } from '@/components/media/timeToString';
import { Sizes } from '@/components/Sizes';
import { Text } from '@/components/text/Text';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import { IconButton } from '../IconButton';
import { logTap, useRoom, useRoomState } from '../room/Room';
import { roomText } from '../roomText';
import { ChatFooter } from './ChatFooter';
import { useMessageDraft } from './messageDraft';
import { onSend, setRecord } from './sending';

/** Grows with its text up to a few lines: an invisible copy of the text sets the height. */
const Field = ({ text, onChange }: { text: string; onChange: (text: string) => void }) => (
  <View style={styles.field}>
    <Text key={text} aria-hidden style={[styles.fieldText, styles.unseen]}>{`${text}\u200b`}</Text>
    <TextField
      multiline
      placeholder={roomText('inputTextPlaceholder')}
      value={text}
      onChangeText={onChange}
      style={[StyleSheet.absoluteFill, styles.fieldText]}
    />
  </View>
);

const RecordingBar = ({
  seconds,
  onCancel,
  onSend,
}: {
  /**
   * Zero is a valid value, shown from the moment a recording starts.
   */
  seconds: number;
  onCancel: () => void;
  /**
   * Within this component the name stands for the prop and hides the imported `onSend`, which
   * sends text.
   */
  onSend: () => void;
}) => (
  <View style={[styles.bar, styles.recording]}>
    <Icon name="icon_voice_orange" />
    <Text role="timer" style={styles.seconds}>
      {timeToString(seconds)}
    </Text>
    <IconButton icon="icon_cross" label={roomText('cancelRecording')} onPress={onCancel} />
    <IconButton icon="icon_tick" color={Colors.Logo} label={roomText('sendRecording')} onPress={onSend} />
  </View>
);

/** Where the user writes messages. The draft has its own state, so that typing redraws nothing else. */
export const Composer = () => {
  const room = useRoom();
  const isLoaded = useRoomState((state) => state.isLoaded);
  const [text, setText] = useMessageDraft(room);
  const [showActionBar, setShowActionBar] = useState(false);
  /** Seconds of the recording under way. */
  const [recordTime, setRecordTime] = useState<number>();
  const recorder = useRef<RecordHandle>(null);

  const toggleActionBar = () => {
    // Logged on opening alone, so closing the footer leaves no event.
    if (!showActionBar) logTap(room, 'ShowFooter');
    setShowActionBar(!showActionBar);
  };
  const send = () => {
    // The draft is cleared just when `onSend` reports success. Otherwise the text stays for
    // another try.
    if (onSend(room, text)) setText('');
  };
  const startRecording = () => {
    // The bar doesn't change here. The recorder's `startRecord` callback sets the time to 0, and
    // that brings up the recording bar.
    recorder.current?.startRecord();
    logTap(room, 'Voice');
  };
  const cancelRecording = () => {
    recorder.current?.stopRecord();
    setRecordTime(undefined);
  };
  // The tick button just asks the recorder to send. The recorder then calls this with the path and
  // duration, and the text field comes back.
  const sendRecording = (path: string, duration: number) => {
    setRecord(room, path, duration);
    setRecordTime(undefined);
  };

  // `recordTime` is compared with undefined because 0 is already a recording. `Record` stands
  // outside the condition, so it stays mounted while the bars change and its ref keeps working.
  // The different keys make the send and voice buttons separate elements, so one isn't turned into
  // the other while the user types. A draft of blanks alone still shows the voice button.
  return (
    <>
      {showActionBar && <ChatFooter onSuggestion={(suggestion) => setText(text + suggestion)} />}
      {recordTime === undefined ? (
        <View style={styles.bar}>
          <IconButton
            icon="icon_plus_blue_green"
            label={roomText('attach')}
            aria-expanded={showActionBar}
            disabled={!isLoaded}
            onPress={toggleActionBar}
          />
          <Field text={text} onChange={setText} />
          {text.trim() ? (
            <IconButton
              key="send"
              icon="icon_send"
              label={roomText('send')}
              disabled={!isLoaded}
              onPress={send}
            />
          ) : (
            <IconButton
              key="voice"
              icon="icon_chatroom_mic"
              color={Colors.Logo}
              label={roomText('recordVoice')}
              disabled={!isLoaded}
              onPress={startRecording}
            />
          )}
        </View>
      ) : (
        <RecordingBar
          seconds={recordTime}
          onCancel={cancelRecording}
          onSend={() => recorder.current?.sendRecord()}
        />
      )}
      <Record
        ref={recorder}
        startRecord={() => setRecordTime(0)}
        setRecordTime={setRecordTime}
        setRecord={sendRecording}
        loseRecord={() => setRecordTime(undefined)}
      />
    </>
  );
};

/**
 * One line makes the field 22 + 20 = 42 high, twice its radius of 21. With margins of 2 and the
 * bar's padding of 16 this gives the bar's minimum of 60. The limit of 108 is four lines: 4 × 22 +
 * 20. The hidden copy and the input must share `fieldText`, or their lines would wrap differently
 * and the height would be wrong. The zero-width space at the copy's end keeps a line's height when
 * the text is empty or ends in a line break.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 60,
    padding: 8,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 2,
    backgroundColor: Colors.white,
  },
  recording: { alignItems: 'center', paddingLeft: 18 },
  seconds: {
    flex: 1,
    marginLeft: 8,
    fontSize: Sizes.T2,
    fontVariant: ['tabular-nums'],
    color: Colors.ContentGray,
  },
  field: {
    flex: 1,
    maxHeight: 108,
    marginVertical: 1,
    borderRadius: 21,
    overflow: 'hidden',
    backgroundColor: Colors.BackgroundNearlyWhite,
  },
  fieldText: {
    paddingHorizontal: 14,
    paddingTop: 10,
    paddingBottom: 10,
    fontSize: Sizes.T4,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: Colors.DarkGray,
  },
  unseen: { opacity: 0 },
});
