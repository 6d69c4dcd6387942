import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { t } from '@/i18n/Translations';
import { isInForeground } from '@/platform/appState';
import type { Recording } from '@/platform/audioRecorder';
import { deviceOS } from '@/platform/device';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { errorDialog } from '../dialogs/errorDialog';
import { microphoneRefusedDialog } from './refusedDialog';
import { useClipRecorder } from './useClips';

export interface RecordHandle {
  startRecord(): void;
  /** Ends the recording and discards it. */
  stopRecord(): void;
  /** Ends the recording and passes it to `setRecord`. */
  sendRecord(): void;
}

export interface RecordProps {
  /** Called when a recording has started. */
  startRecord?: (recording: Recording) => void;
  /** Called several times a second during the recording, with the seconds so far. */
  setRecordTime?: (seconds: number) => void;
  /** Called with a clip to send. `path` is a plain path on Android, and an address on iOS. */
  setRecord?: (path: string, duration: number) => void;
  /** Called when the recording has failed. The user has been told. */
  loseRecord?: () => void;
  ref?: Ref<RecordHandle>;
}

const pathOf = (address: string): string =>
  deviceOS() === 'android' ? address.replace('file://', '') : address;

/** A voice recorder without any looks: the page shows the time and the buttons. */
export const Record = ({ startRecord, setRecordTime, setRecord, loseRecord, ref }: RecordProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const recorder = useClipRecorder({
    onRefused: () => dialog.current?.openModal(microphoneRefusedDialog()),
    onFailed() {
      dialog.current?.openModal(errorDialog(t('Modal.media.recordingFailed')));
      loseRecord?.();
    },
    leave({ getState, cancel }) {
      // A clip that is being finished goes to `setRecord`.
      if (getState().phase !== 'stopping') cancel();
    },
  });
  const tellTime = useEffectEvent(() => {
    const { phase, seconds } = recorder.getState();
    if (phase === 'recording') setRecordTime?.(seconds);
    // The user can't pause this recording, only the system can. Nobody else would continue it.
    if (phase === 'paused' && isInForeground()) recorder.resume();
  });
  useEffect(() => recorder.subscribe(() => tellTime()), [recorder]);

  useImperativeHandle(ref, () => ({
    async startRecord() {
      const recording = await recorder.start();
      if (recording) startRecord?.(recording);
    },
    stopRecord: recorder.cancel,
    async sendRecord() {
      const clip = await recorder.stop();
      if (!clip) return;
      recorder.cancel();
      setRecord?.(pathOf(clip.address), clip.duration);
    },
  }));
  return <AlertsModal ref={dialog} />;
};
