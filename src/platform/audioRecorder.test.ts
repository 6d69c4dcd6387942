/*
 * Checks that texts announced during a recording are held back and then said once, however the
 * recording ends. The real recorder, audio mode and announcer run on a simulated phone whose steps
 * each announce their own name and can be made to fail.
 */
import { beforeEach, expect, it, vi } from 'vitest';

const device = vi.hoisted(() => ({ said: [] as string[], doStep: async (_name: string) => {} }));

vi.mock('react-native', () => ({
  AppState: { currentState: 'active' },
  AccessibilityInfo: {
    announceForAccessibilityWithOptions: (text: string) => void device.said.push(text),
  },
}));
vi.mock('./device', () => ({ deviceOS: () => 'ios' }));
vi.mock('expo-audio', () => ({
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///clip.mp4';
      prepareToRecordAsync = () => device.doStep('prepare');
      record() {}
      stop = () => device.doStep('stop');
      release() {}
    },
  },
  RecordingPresets: { HIGH_QUALITY: {} },
  setAudioModeAsync: async ({ allowsRecording }: { allowsRecording: boolean }) => {
    // Turning the microphone off is no step, so it adds nothing to the expected list.
    if (allowsRecording) await device.doStep('open');
  },
}));

// Without ".ts" this would load `audioRecorder.web.ts`.
const { microphone } = await vi.importActual<typeof import('./audioRecorder')>('./audioRecorder.ts');
const { announce } = await import('./announce');

beforeEach(() => void device.said.splice(0));

it.each([
  ['it has ended', undefined, ['open', 'prepare', 'stop']],
  ['the microphone did not open', 'open', ['open']],
  ['it did not start', 'prepare', ['open', 'prepare']],
  ['it has brought no clip', 'stop', ['open', 'prepare', 'stop']],
])('what is announced during a recording is said once %s', async (_name, failing, steps) => {
  device.doStep = async (name) => {
    announce(name);
    // This holds even for `open`, because `setAudioMode` holds announcements before it calls the
    // system.
    expect(device.said).toEqual([]);
    if (name === failing) throw new Error('broken');
  };
  await microphone
    .record()
    .then((recording) => recording.stop())
    .catch(() => {});
  // If `prepare` fails, `record` turns the microphone off, which releases `open` and `prepare` in
  // that order.
  expect(device.said).toEqual(steps);
});
