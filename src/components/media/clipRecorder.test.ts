/*
 * Runs the clip recorder with a simulated microphone that logs the calls it gets, so that their
 * order can be checked as well as the recorder's state. Most cases are about overlaps: a second
 * start or stop, or a cancel while the permission, the microphone or the finished file is still
 * awaited. Promises made by `later` hold such a step open until the test lets it go on.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { createClipRecorder } from './clipRecorder';

const FILE = 'file:///clip.mp4';

/** A microphone for tests. Its recordings start and stop at once, or when the test says so. */
const createStudio = () => {
  const log: string[] = [];
  let startedAt = 0;
  // An object of its own, so that a test can change `isRunning` without a call to the recorder, as
  // when the system interrupts a recording.
  const microphone = { isRunning: false };
  const turn = (word: string, isRunning: boolean) => () => {
    log.push(word);
    microphone.isRunning = isRunning;
  };
  const recording = {
    getSeconds: () => (Date.now() - startedAt) / 1000,
    isRunning: () => microphone.isRunning,
    pause: turn('pause', false),
    resume: turn('resume', true),
    stop: vi.fn(async () => {
      log.push('stop');
      return FILE;
    }),
  };
  return {
    log,
    microphone,
    recording,
    request: vi.fn(async () => true),
    onRefused: vi.fn(),
    onFailed: vi.fn(),
    record: vi.fn(async () => {
      turn('record', true)();
      startedAt = Date.now();
      return recording;
    }),
    measure: vi.fn(async () => 2.5),
  };
};

/**
 * A promise that is settled from outside. The executor runs at once, so `resolve` is already the
 * real one when it is returned.
 */
const later = <Value>() => {
  let resolve: (value: Value) => void = () => {};
  const promise = new Promise<Value>((settle) => {
    resolve = settle;
  });
  return { promise, resolve };
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a recorder', () => {
  it('counts while it records and hands over the finished clip', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    expect(await recorder.start()).toBe(studio.recording);
    // Six polls of 250 ms; the last falls exactly on 1.5 seconds.
    await vi.advanceTimersByTimeAsync(1500);
    expect(recorder.getState()).toEqual({ phase: 'recording', seconds: 1.5 });
    recorder.pause();
    expect(recorder.getState().phase).toBe('paused');
    recorder.resume();
    recorder.pause();
    // The recorder is paused here: a stop needs a recording, not the phase `recording`. The
    // duration comes from `measure`, not from the seconds counted.
    expect(await recorder.stop()).toEqual({ address: FILE, duration: 2.5 });
    expect(recorder.getState()).toMatchObject({ phase: 'recorded', clip: { address: FILE } });
    expect(studio.log).toEqual(['record', 'pause', 'resume', 'pause', 'stop']);
  });

  it('tells when the system pauses it and starts it again', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    await recorder.start();
    for (const isRunning of [false, true]) {
      // Changed without `pause` or `resume`, so only the recorder's poll can find it out.
      studio.microphone.isRunning = isRunning;
      await vi.advanceTimersByTimeAsync(500);
      expect(recorder.getState().phase).toBe(isRunning ? 'recording' : 'paused');
    }
  });

  it('records and stops once, however often it is told to', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    // The first call leaves the phase `ready` before it awaits anything, so the second returns
    // undefined at once.
    await Promise.all([recorder.start(), recorder.start()]);
    // The first `stop` takes the recording away before it awaits, and the second finds none.
    const clips = await Promise.all([recorder.stop(), recorder.stop()]);
    expect(clips.filter(Boolean)).toHaveLength(1);
    expect(studio.log).toEqual(['record', 'stop']);
  });

  it('tells that the microphone is refused, unless the user has gone on meanwhile', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    studio.request.mockResolvedValue(false);
    await recorder.start();
    expect(recorder.getState().phase).toBe('ready');
    const late = recorder.start();
    // The answer to the request is still pending, so the refusal arrives for an outdated take and
    // `onRefused` stays at its one call from before.
    recorder.cancel();
    await late;
    expect(studio.onRefused).toHaveBeenCalledOnce();
    expect(studio.log).toEqual([]);
  });

  // The first failure happens in `start`, so `stop` finds no recording. The second happens in
  // `stop`, after the microphone has ended. Both must lead back to the same state with one call of
  // `onFailed`.
  it.each([
    ['the microphone does not start', 'record'],
    ['the file cannot be opened', 'measure'],
  ] as const)('is ready again, has no clip and tells so when %s', async (_, step) => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    studio[step].mockRejectedValueOnce(new Error('broken'));
    await recorder.start();
    expect(await recorder.stop()).toBeUndefined();
    expect(recorder.getState()).toEqual({ phase: 'ready', seconds: 0 });
    expect(studio.onFailed).toHaveBeenCalledOnce();
  });

  it('has nothing of an earlier clip after a stop that failed', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    await recorder.start();
    await recorder.stop();
    // Needed because a recorder starts only from `ready`, and it is `recorded` after a successful
    // stop.
    recorder.cancel();
    await recorder.start();
    studio.recording.stop.mockRejectedValueOnce(new Error('broken'));
    expect(await recorder.stop()).toBeUndefined();
    expect(recorder.getState().clip).toBeUndefined();
  });

  it('hands over nothing when it is cancelled while the finished file is being opened', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    const opened = later<number>();
    studio.measure.mockReturnValueOnce(opened.promise);
    await recorder.start();
    const sent = recorder.stop();
    // Lets `stop` get as far as `measure`, so that the cancel falls into the opening of the file.
    await vi.advanceTimersByTimeAsync(0);
    recorder.cancel();
    opened.resolve(3);
    expect(await sent).toBeUndefined();
    expect(recorder.getState()).toEqual({ phase: 'ready', seconds: 0 });
    // A cancel isn't a failure, so the user must not be told of one.
    expect(studio.onFailed).not.toHaveBeenCalled();
  });

  it('closes a microphone that opens after the cancel, before it records again', async () => {
    const studio = createStudio();
    const recorder = createClipRecorder(studio);
    const opened = later<typeof studio.recording>();
    studio.record.mockReturnValueOnce(opened.promise);
    const first = recorder.start();
    // Lets the first start pass the permission and reach `record`. Cancelled any earlier, it would
    // never open the microphone.
    await vi.advanceTimersByTimeAsync(0);
    recorder.cancel();
    const second = recorder.start();
    opened.resolve(studio.recording);
    expect(await first).toBeUndefined();
    expect(await second).toBe(studio.recording);
    // The first `record` is replaced by the open promise and logs nothing. The log therefore shows
    // that the late microphone was stopped before the second recording began.
    expect(studio.log).toEqual(['stop', 'record']);
  });
});
