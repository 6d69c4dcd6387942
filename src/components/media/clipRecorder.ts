import type { Recording } from '@/platform/audioRecorder';
import { createListeners } from '@/platform/listeners';
import { createQueue } from '@/tools/oneAtATime';
import { silencePlayers } from './clipPlayer';

export interface Clip {
  address: string;
  /** In seconds. */
  duration: number;
}

export interface RecorderState {
  phase: 'ready' | 'starting' | 'recording' | 'paused' | 'stopping' | 'recorded';
  /** The seconds recorded so far. */
  seconds: number;
  /** The finished clip, which can be played. */
  clip?: Clip;
}

interface Studio {
  /** Asks the user for the permission to use the microphone. */
  request: () => Promise<boolean>;
  onRefused: () => void;
  /** Called when a recording couldn't start, or brought no clip. */
  onFailed?: () => void;
  record: () => Promise<Recording>;
  /** Opens a recorded file and tells how many seconds it lasts. */
  measure: (address: string) => Promise<number>;
}

const POLL = 250;
const READY: RecorderState = { phase: 'ready', seconds: 0 };

/** A recording begins only after the one before it has ended, as there is only one microphone. */
const inTurn = createQueue();

const succeeds = (action: () => void): boolean => {
  try {
    action();
    return true;
  } catch (error) {
    console.warn('The microphone did not obey', error);
    return false;
  }
};

/** Records one clip at a time. A cancelled clip is never passed on, even if it was nearly finished. */
export const createClipRecorder = ({ request, onRefused, onFailed, record, measure }: Studio) => {
  const changes = createListeners();
  let state = READY;
  let recording: Recording | undefined;
  let poll: ReturnType<typeof setInterval> | undefined;
  /**
   * A new object for each start and each cancel. If it has changed after an `await`, the recording there is an old one
   * and is dropped.
   */
  let take = {};

  const change = (part: Partial<RecorderState>) => {
    state = { ...state, ...part };
    changes.notify();
  };

  const reset = () => {
    take = {};
    clearInterval(poll);
    recording = undefined;
    state = READY;
    changes.notify();
    return take;
  };

  const fail = (failed: object): undefined => {
    if (take !== failed) return;
    reset();
    onFailed?.();
  };

  /** Takes over what the microphone does: the system can pause it too, and start it again. */
  const follow = (running: Recording) =>
    change({ seconds: running.getSeconds(), phase: running.isRunning() ? 'recording' : 'paused' });

  /** Starts a recording when the microphone is free, unless it has been cancelled by then. */
  const recordFor = (mine: object) =>
    inTurn(async () => {
      if (take !== mine) return undefined;
      const started = await record();
      if (take === mine) return started;
      await started.stop();
      return undefined;
    });

  return {
    subscribe: changes.subscribe,
    getState: () => state,

    /** Returns the recording when it has started, or undefined if none has. */
    async start(): Promise<Recording | undefined> {
      if (state.phase !== 'ready') return undefined;
      const mine = reset();
      silencePlayers();
      change({ phase: 'starting' });
      try {
        const isAllowed = await request();
        if (take !== mine) return undefined;
        if (!isAllowed) {
          reset();
          onRefused();
          return undefined;
        }
        const started = await recordFor(mine);
        if (!started) return undefined;
        recording = started;
        poll = setInterval(() => follow(started), POLL);
        change({ phase: 'recording' });
        return started;
      } catch (error) {
        console.warn('The recording could not start', error);
        return fail(mine);
      }
    },
    pause() {
      if (state.phase !== 'recording') return;
      if (succeeds(() => recording?.pause())) change({ phase: 'paused' });
    },
    resume() {
      if (state.phase !== 'paused') return;
      if (succeeds(() => recording?.resume())) change({ phase: 'recording' });
    },
    /** Returns the finished clip, or undefined if there is none. */
    async stop(): Promise<Clip | undefined> {
      if (!recording) return undefined;
      const mine = take;
      const ended = recording;
      recording = undefined;
      clearInterval(poll);
      change({ phase: 'stopping' });
      try {
        const address = await inTurn(ended.stop);
        const clip = { address, duration: await measure(address) };
        if (take !== mine) return undefined;
        change({ phase: 'recorded', clip });
        return clip;
      } catch (error) {
        console.warn('The recording brought no clip', error);
        return fail(mine);
      }
    },
    /** Ends the recording and discards the clip. */
    cancel() {
      const ended = recording;
      reset();
      if (ended) inTurn(ended.stop).catch((error) => console.warn('The recording did not stop', error));
    },
  };
};
