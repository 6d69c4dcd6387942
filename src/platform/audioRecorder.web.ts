/*
 * Records with the browser's `MediaRecorder` and counts the seconds with a stopwatch that is
 * paused and resumed alongside it. Each recording opens a stream of its own, and `stop` closes it
 * and brings an object URL for the clip.
 */
import type { Recording } from './audioRecorder';
import { isRefused } from './refusedPermissions.web';

const openMicrophone = (): Promise<MediaStream> => navigator.mediaDevices.getUserMedia({ audio: true });

const closeMicrophone = (stream: MediaStream): void => {
  for (const track of stream.getTracks()) track.stop();
};

/** Counts the seconds between each start and stop. */
const createStopwatch = () => {
  let counted = 0;
  let startedAt: number | undefined;
  // With 3 seconds counted and a start 2 seconds ago this gives 5; while stopped it gives 3.
  const getSeconds = () => counted + (startedAt === undefined ? 0 : (performance.now() - startedAt) / 1000);
  return {
    getSeconds,
    start() {
      startedAt = performance.now();
    },
    stop() {
      // The running stretch must be added before `startedAt` is cleared, or it would be lost.
      counted = getSeconds();
      startedAt = undefined;
    },
  };
};

export const microphone = {
  async request(): Promise<boolean> {
    if (isRefused('microphone')) return false;
    try {
      // The stream is opened only to make the browser ask, and left open it would keep the
      // microphone on.
      closeMicrophone(await openMicrophone());
      return true;
    } catch {
      return false;
    }
  },

  async record(): Promise<Recording> {
    const stream = await openMicrophone();
    const recorder = new MediaRecorder(stream);
    const stopwatch = createStopwatch();
    recorder.start();
    stopwatch.start();
    return {
      getSeconds: stopwatch.getSeconds,
      isRunning: () => recorder.state === 'recording',
      pause() {
        recorder.pause();
        stopwatch.stop();
      },
      resume() {
        recorder.resume();
        stopwatch.start();
      },
      stop: () =>
        new Promise((resolve) => {
          // Started without a time slice, the recorder delivers the clip in one piece after
          // `stop()`.
          recorder.ondataavailable = ({ data }) => resolve(URL.createObjectURL(data));
          recorder.stop();
          closeMicrophone(stream);
        }),
    };
  },
};
