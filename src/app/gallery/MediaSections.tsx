/*
 * Shows how media is chosen, viewed, recorded and played. In the chooser section a picked file
 * comes back through a callback, is named in a Result line and, for a PDF, is opened in the reader
 * at once. In the voice section a finished recording is appended to a list of players, and a
 * shared ref tells them which sound is the current one.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalImagePreview } from '@/components/media/ModalImagePreview';
import { ModalMapReader, type ModalMapReaderHandle } from '@/components/media/ModalMapReader';
import { ModalPDFReader, type ModalPDFReaderHandle } from '@/components/media/ModalPDFReader';
import { ModalSelector, type ModalSelectorHandle } from '@/components/media/ModalSelector';
import { Play } from '@/components/media/Play';
import { Record, type RecordHandle } from '@/components/media/Record';
import { timeToString } from '@/components/media/timeToString';
import { ButtonsRow } from '@/components/text/ButtonsRow';
import { Colors } from '@/config/Colors';
import { Icon } from '@/img/Icon';
import type { Sound } from '@/platform/audioPlayer';
import { Result } from './Result';
import { Opener, Section } from './Section';
import { LONG_NAME } from './samples';

/**
 * The two deltas are the span of the map in degrees, so 0.01 shows a small area around the point.
 */
const MONG_KOK = { latitude: 22.3193, longitude: 114.1694, latitudeDelta: 0.01, longitudeDelta: 0.01 };

/**
 * The SVG must be encoded, because a raw # in its colours would start the fragment of the URL and
 * cut the picture off there.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="400"><rect width="600" height="400" fill="#2CC8BD"/><circle cx="300" cy="200" r="120" fill="#FFF"/></svg>',
)}`;

/** The chooser for pictures and files with all its sources, and the viewers for what was chosen. */
const ChooserSection = () => {
  const chooser = useRef<ModalSelectorHandle>(null);
  // A second chooser, since the options for videos are props and differ from those of the first.
  // It passes setChosen directly as setImage, and a React setter uses just the first argument, so
  // the uri is shown without a tag.
  const videos = useRef<ModalSelectorHandle>(null);
  const reader = useRef<ModalPDFReaderHandle>(null);
  const map = useRef<ModalMapReaderHandle>(null);
  const [chosen, setChosen] = useState('未有');
  // Doubles as the visibility of the preview: an empty string hides it, and closing sets it back
  // to that.
  const [picture, setPicture] = useState('');
  return (
    <Section title="選擇媒體與檢視">
      <Result text={`已選擇：${chosen}`} />
      <Opener word="所有來源" onPress={() => chooser.current?.openModal('AUDIO')} />
      <Opener word="只限影片" onPress={() => videos.current?.openModal()} />
      <Opener word="圖片" onPress={() => setPicture(PICTURE)} />
      <Opener word="地圖" onPress={() => map.current?.openModal(MONG_KOK)} />
      <ModalSelector
        ref={chooser}
        title="上傳證書"
        isShowAudioRecorder
        isShowFile
        PDFAllowed
        setImage={(uri, tag) => setChosen(`${tag} ${uri}`)}
        setPDF={(uri, name) => {
          // The name is shown to the user, while the uri is what the reader needs.
          setChosen(name);
          reader.current?.openModal(uri);
        }}
      />
      <ModalSelector ref={videos} title={LONG_NAME} isVideo isHideTakeImage setImage={setChosen} />
      <ModalImagePreview visible={picture !== ''} image={picture} onRequestClose={() => setPicture('')} />
      <ModalPDFReader ref={reader} />
      <ModalMapReader ref={map} />
    </Section>
  );
};

/**
 * What the recorder reports for a finished message. The url is also the React key of its row and
 * is compared with the address of the current sound, so two messages must not share one.
 */
interface VoiceMessage {
  url: string;
  duration: number;
}

/** A recorder for voice messages, and a list of them. Only one plays at a time. */
const VoiceSection = () => {
  const recorder = useRef<RecordHandle>(null);
  // A ref and not state, because the players read it when canPlay is called and no render has to
  // follow a change. Until a sound is set, the address is undefined and canPlay returns false for
  // every row.
  const nowPlaying = useRef<Sound>(undefined);
  // Turned on by the recorder's startRecord callback and not by the button press, so the recording
  // controls appear once the recorder reports a start.
  const [isRecording, setIsRecording] = useState(false);
  const [seconds, setSeconds] = useState(0);
  // Starts with one message so that the list has a row before anything is recorded.
  const [messages, setMessages] = useState<VoiceMessage[]>([{ url: '/missing.mp4', duration: 65 }]);

  // Shared by cancelling and sending. The seconds go back to 0 so that the next recording does not
  // begin with the old time on display.
  const endRecording = () => {
    setIsRecording(false);
    setSeconds(0);
  };
  return (
    <Section title="語音訊息">
      {messages.map(({ url, duration }) => (
        <View key={url} role="listitem" style={styles.message}>
          <Play
            url={url}
            duration={duration}
            setNowSound={(sound) => {
              // Replaces the sound noted before, so canPlay turns false for the other rows and
              // true for the row whose url matches.
              nowPlaying.current = sound;
            }}
            canPlay={() => nowPlaying.current?.address === url}
          />
        </View>
      ))}
      {isRecording ? (
        <>
          <View style={styles.recording}>
            <Icon name="icon_voice_orange" />
            <ButtonsRow color={Colors.DarkGray}>{timeToString(seconds)}</ButtonsRow>
          </View>
          <Opener
            word="取消錄音"
            onPress={() => {
              // Cancelling tidies up right here. Sending does not, as sendRecord leads to the
              // setRecord callback below, which ends the recording state once the message is
              // there.
              recorder.current?.stopRecord();
              endRecording();
            }}
          />
          <Opener word="傳送錄音" onPress={() => recorder.current?.sendRecord()} />
        </>
      ) : (
        <Opener word="開始錄音" onPress={() => recorder.current?.startRecord()} />
      )}
      <Record
        ref={recorder}
        startRecord={() => setIsRecording(true)}
        setRecordTime={setSeconds}
        setRecord={(url, duration) => {
          // Builds a new array, since React would not render again for a push into the old one.
          setMessages([...messages, { url, duration }]);
          endRecording();
        }}
      />
    </Section>
  );
};

export const MediaSections = () => (
  <>
    <ChooserSection />
    <VoiceSection />
  </>
);

const styles = StyleSheet.create({
  message: { width: '70%', padding: 8, borderRadius: 12, backgroundColor: Colors.Background1 },
  recording: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
