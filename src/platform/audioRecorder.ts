import { AudioModule, RecordingPresets, requestRecordingPermissionsAsync } from 'expo-audio';
import { setAudioMode } from './audioMode';
import { deviceOS } from './device';

export interface Recording {
  /** How long it has recorded, without its pauses. */
  getSeconds(): number;
  /** The system can pause the recording too, as during a call, and afterwards start it again. */
  isRunning(): boolean;
  pause(): void;
  resume(): void;
  /** Ends the recording and brings the address of its file. */
  stop(): Promise<string>;
}

const { android, ios, web: _web, ...common } = RecordingPresets.HIGH_QUALITY;

const formats = {
  android: { ...common, ...android },
  ios: { ...common, ...ios, extension: '.mp4' },
};

const begin = async (): Promise<Recording> => {
  const recorder = new AudioModule.AudioRecorder(formats[deviceOS()]);
  await recorder.prepareToRecordAsync();
  recorder.record();
  return {
    getSeconds: () => recorder.getStatus().durationMillis / 1000,
    isRunning: () => recorder.isRecording,
    pause: () => recorder.pause(),
    resume() {
      // During a call an iPhone reports the recorder as running though it isn't, and `record()` alone would do
      // nothing.
      if (recorder.getStatus().isRecording) recorder.pause();
      recorder.record();
    },
    async stop() {
      try {
        await recorder.stop();
        if (!recorder.uri) throw new Error('The recording left no file');
        return recorder.uri;
      } finally {
        recorder.release();
        await setAudioMode(false);
      }
    },
  };
};

export const microphone = {
  request: async (): Promise<boolean> => (await requestRecordingPermissionsAsync()).granted,

  async record(): Promise<Recording> {
    try {
      await setAudioMode(true);
      return await begin();
    } catch (error) {
      await setAudioMode(false);
      throw error;
    }
  },
};
