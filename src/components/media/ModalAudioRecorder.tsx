/*
 * Records a voice clip in a panel at the bottom of the screen, plays it back, and hands its
 * address to `upload`. `ModalAudioRecorder` knows whether the panel is open. Inside it, `Recorder`
 * follows the state of the clip recorder: as long as there is no clip it shows the buttons for
 * recording, and then `RecordedClip`. Both draw into the same `Panel`. A confirmed clip travels
 * back up through `onUpload`, and the panel closes.
 */
import { type ReactNode, type Ref, useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { type TranslationKey, t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';
import type { IconName } from '@/img/icons';
import { microphone } from '@/platform/audioRecorder';
import { Buttons } from '../buttons/Buttons';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { Modals } from '../layers/Modals';
import { overlayInsets } from '../layers/Overlay';
import { type ModalHandle, useModalHandle } from '../layers/useModalHandle';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';
import { Text } from '../text/Text';
import type { Clip } from './clipRecorder';
import { PauseSign } from './PauseSign';
import { microphoneRefusedDialog } from './refusedDialog';
import { timeToString } from './timeToString';
import { useClipPlayer, useClipRecorder } from './useClips';

export interface ModalAudioRecorderProps {
  /** Called with the address of the confirmed clip, and with `metaData`. */
  upload?: (path: string, metaData?: string) => void;
  /**
   * Handed to `upload` unchanged; nothing here reads it.
   */
  metaData?: string;
  /**
   * The parent opens the panel through this handle, as there is no prop for it.
   */
  ref?: Ref<ModalHandle>;
}

/** A panel at the bottom of the screen for recording a voice clip. The recording ends however the panel is closed. */
export const ModalAudioRecorder = ({ upload, metaData, ref }: ModalAudioRecorderProps) => {
  const [isOpen, closeModal] = useModalHandle(ref);
  return (
    <Modals
      isVisible={isOpen}
      cancel={closeModal}
      label={t('ModalAudioRecorder.record')}
      backgroundColor={Colors.Translucent}
      backgroundColorEdge={Colors.Translucent}
      justifyContent="flex-end"
      rise={HEIGHT}
    >
      <Recorder
        onClose={closeModal}
        onUpload={({ address }) => {
          // Once the panel has been rendered as closed, another press on the upload button does
          // nothing, so the clip isn't handed over twice.
          if (!isOpen) return;
          // The panel closes right after this call, without waiting for an upload to finish.
          // Without `upload` it just closes.
          upload?.(address, metaData);
          closeModal();
        }}
      />
    </Modals>
  );
};

interface RecorderProps {
  onClose: () => void;
  onUpload: (clip: Clip) => void;
}

const Recorder = ({ onClose, onUpload }: RecorderProps) => {
  // The dialog is drawn only while there is no clip, so this is null while `RecordedClip` is
  // shown.
  const dialog = useRef<AlertsModalHandle>(null);
  const recorder = useClipRecorder({
    onRefused() {
      console.warn("Can't record, no permission granted!");
      dialog.current?.openModal(microphoneRefusedDialog());
    },
  });
  // The state lives in the recorder, outside React; this draws the panel again when it changes.
  const { phase, seconds, clip } = useSyncExternalStore(recorder.subscribe, recorder.getState);
  // Runs once when the recorder's view mounts, ahead of any press on the record button.
  useEffect(() => {
    microphone.request();
  }, []);

  // Checked before `phase`, so a finished clip is shown whatever the phase. `RecordedClip` is a
  // component of its own because its player hook needs the clip's address, and a hook can't be
  // called conditionally.
  if (clip)
    return (
      <RecordedClip
        clip={clip}
        seconds={seconds}
        onClose={onClose}
        onDelete={recorder.cancel}
        onUpload={() => onUpload(clip)}
      />
    );
  // "stopping" counts as recording, so that the record button doesn't come back in the moment
  // before the clip is there.
  const isRecording = phase === 'recording' || phase === 'paused' || phase === 'stopping';
  return (
    <Panel title={isRecording ? 'recording' : 'record'} seconds={seconds} onClose={onClose}>
      {isRecording ? (
        <>
          <RoundButton label={t('Modal.media.stop')} onPress={recorder.stop}>
            <View style={styles.stop} />
          </RoundButton>
          {phase === 'paused' ? (
            <RoundButton label={t('Modal.media.resume')} onPress={recorder.resume}>
              <Icon name="icon_play" size={30} />
            </RoundButton>
          ) : (
            <RoundButton label={t('Modal.media.pause')} onPress={recorder.pause}>
              <PauseSign color={Colors.Logo} />
            </RoundButton>
          )}
        </>
      ) : (
        <RoundButton label={t('ModalAudioRecorder.record')} onPress={recorder.start}>
          <Icon name="icon_chatroom_mic" size={30} color={Colors.Logo} />
        </RoundButton>
      )}
      <AlertsModal ref={dialog} />
    </Panel>
  );
};

interface RecordedClipProps {
  clip: Clip;
  /**
   * The recorder's count. The clock therefore shows the same time while the clip plays.
   */
  seconds: number;
  onClose: () => void;
  onDelete: () => void;
  onUpload: () => void;
}

/**
 * Kept outside the component, so that the player hook gets the same object at each render.
 */
const FREE = { canPlay: () => true };

/**
 * The round button has no pause: pressed while the clip plays, it goes back to the start. Deleting
 * calls the recorder's `cancel`, and this view stays until the recorder's state has no clip any
 * more.
 */
const RecordedClip = ({ clip, seconds, onClose, onDelete, onUpload }: RecordedClipProps) => {
  const [player, { isPlaying }] = useClipPlayer(clip.address, FREE);
  return (
    <Panel
      title={isPlaying ? 'playing' : 'recorded'}
      seconds={seconds}
      onClose={onClose}
      footer={
        <>
          <FooterButton icon="icon_rubbish_bin" word="ModalAudioRecorder.delete" onPress={onDelete} />
          <FooterButton icon="icon_share_green" word="ModalAudioRecorder.upload" onPress={onUpload} />
        </>
      }
    >
      <RoundButton label={t('Modal.media.play')} onPress={() => (isPlaying ? player.seek(0) : player.play())}>
        <Icon name="icon_play" size={30} />
      </RoundButton>
    </Panel>
  );
};

interface PanelProps {
  /**
   * Also the last part of a translation key, as in `ModalAudioRecorder.playing`, so a new title
   * needs a text of that name.
   */
  title: 'record' | 'recording' | 'recorded' | 'playing';
  seconds: number;
  onClose: () => void;
  /** The round buttons. */
  children: ReactNode;
  /**
   * Without it the row is still drawn, but empty.
   */
  footer?: ReactNode;
}

const Panel = ({ title, seconds, onClose, children, footer }: PanelProps) => (
  <View style={styles.panel}>
    <ButtonsRow size={Sizes.T1} color={Colors.white} textAlign="center">
      {t(`ModalAudioRecorder.${title}`)}
    </ButtonsRow>
    <Buttons
      viewStyles={styles.closePlace}
      style={styles.close}
      aria-label={t('General.close')}
      onPress={onClose}
    >
      <Icon name="btn_cross_blue_green" size={25} color={Colors.white} />
    </Buttons>
    <Text role="timer" style={styles.clock}>
      {timeToString(seconds)}
    </Text>
    <View style={styles.buttons}>{children}</View>
    <View style={styles.footer}>{footer}</View>
  </View>
);

interface RoundButtonProps {
  /**
   * The children are signs without words, so this is the button's only name for screen readers.
   */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

const RoundButton = ({ label, onPress, children }: RoundButtonProps) => (
  <Buttons aria-label={label} style={styles.roundButton} onPress={onPress}>
    {children}
  </Buttons>
);

interface FooterButtonProps {
  icon: IconName;
  /**
   * The key of the visible text, which also names the button, so no label is set.
   */
  word: TranslationKey;
  onPress: () => void;
}

const FooterButton = ({ icon, word, onPress }: FooterButtonProps) => (
  <Buttons style={styles.footerButton} onPress={onPress}>
    <Icon name={icon} size={22} color={Colors.white} />
    <ButtonsRow color={Colors.white} tx={word} />
  </Buttons>
);

/**
 * The height without the system's bar, used for the panel and for the `rise` of the modal. With a
 * bottom inset of 34 the panel is 264 high, and its margin of -34 moves the extra part behind the
 * bar.
 */
const HEIGHT = 230;
const BUTTON = 60;

const styles = StyleSheet.create({
  /** The brand colour reaches to the edge of the screen, also behind the system's bar. */
  panel: {
    width: '100%',
    height: HEIGHT + overlayInsets.bottom,
    marginBottom: -overlayInsets.bottom,
    paddingTop: 10,
    backgroundColor: Colors.Logo,
  },
  closePlace: { position: 'absolute', top: 0, left: 8 },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  clock: {
    fontSize: 50,
    lineHeight: 58,
    textAlign: 'center',
    color: Colors.white,
    fontVariant: ['tabular-nums'],
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 24, marginTop: 8 },
  roundButton: {
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  stop: { width: 24, height: 25, borderRadius: 3, backgroundColor: Colors.Logo },
  footer: { marginTop: 8, flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 14 },
  footerButton: { height: 44, paddingHorizontal: 10, flexDirection: 'row', alignItems: 'center', gap: 6 },
});
