import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { t } from '@/i18n/Translations';
import { isInForeground } from '@/platform/appState';
import type { Recording } from '@/platform/audioRecorder';
import { deviceOS } from '@/platform/device';
import { AlertsModal, type AlertsModalHandle } from '../dialogs/AlertsModal';
import { refusedDialog } from './refusedDialog';
import { useClipRecorder } from './useClips';

export interface RecordHandle {
  startRecord(): void;
  /** Ends the recording; nothing of it is sent. */
  stopRecord(): void;
  /** Ends the recording and hands the clip to `setRecord`. */
  sendRecord(): void;
}

export interface RecordProps {
  /** Called once a recording runs. */
  startRecord?: (recording: Recording) => void;
  /** Called again and again while it runs, with the seconds so far. */
  setRecordTime?: (seconds: number) => void;
  /** Gets a clip to send: a plain path on Android, an address on iOS. */
  setRecord?: (path: string, duration: number) => void;
  ref?: Ref<RecordHandle>;
}

const pathOf = (address: string): string =>
  deviceOS() === 'android' ? address.replace('file://', '') : address;

/** The voice recorder of a screen that shows the time and the buttons itself. */
export const Record = ({ startRecord, setRecordTime, setRecord, ref }: RecordProps) => {
  const dialog = useRef<AlertsModalHandle>(null);
  const recorder = useClipRecorder(() =>
    dialog.current?.openModal(refusedDialog(t('Modal.auth'), t('Modal.goToSetting'))),
  );
  const tellTime = useEffectEvent(() => {
    const { phase, seconds } = recorder.getState();
    if (phase === 'recording') setRecordTime?.(seconds);
    // Only the system pauses this recording, and nobody could tell it to go on.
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
