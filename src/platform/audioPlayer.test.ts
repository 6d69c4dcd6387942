/*
 * Runs the phone's `loadSound` against a simulated clip, once as Android and once as iOS. The
 * simulated clip keeps what it was asked to do apart from what can be heard, and the tests cause
 * interruptions, missing data and the clip's end. They then compare what the sound claims with
 * what the simulated phone really plays.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ os: 'android' }));

/** A clip as the audio library of each system treats it. */
const createClip = () => {
  const isIPhone = phone.os === 'ios';
  const listeners: ((status: object) => void)[] = [];
  const tell = (status = {}) => {
    for (const listener of listeners) listener({ isLoaded: true, didJustFinish: false, ...status });
  };
  let meansToPlay = false;
  let state = 'ready';
  // Set when the phone itself has interrupted a clip that was heard, so that `goOn` knows whether
  // to start it again.
  let startsAgain = false;
  const isHeard = () => meansToPlay && state === 'ready';
  const clip = {
    duration: 5,
    get paused() {
      // While data is missing, Android reports a clip as paused although it is meant to play, and
      // an iPhone doesn't.
      return isIPhone ? !meansToPlay : !isHeard();
    },
    get currentStatus() {
      return { playing: isHeard(), isBuffering: state === 'buffering' };
    },
    play() {
      meansToPlay = true;
    },
    pause() {
      meansToPlay = false;
      // An iPhone starts it again nevertheless.
      startsAgain &&= isIPhone;
    },
    async seekTo() {
      // Moving the position also revives an ended clip: if it is still meant to play, it is heard
      // again.
      state = 'ready';
    },
    addListener(_event: string, listener: (status: object) => void) {
      listeners.push(listener);
      // The report waits until `addListener` has returned, because `whenLoaded` removes its
      // subscription from within the listener.
      queueMicrotask(tell);
      return { remove: () => listeners.splice(listeners.indexOf(listener), 1) };
    },
    remove() {},
    /** Afterwards whatever is asked of the clip fails. */
    release() {
      // Getters are replaced as well as methods, so even reading `paused` on a released clip
      // throws.
      for (const name of Object.keys(clip))
        Object.defineProperty(clip, name, {
          get() {
            throw new Error(`The clip was released before "${name}"`);
          },
        });
    },
  };
  return {
    clip,
    isHeard,
    /** The data ends, or comes. */
    buffer(isEmpty: boolean) {
      state = isEmpty ? 'buffering' : 'ready';
    },
    end() {
      state = 'ended';
      // After the end an Android clip is still meant to play, so a seek alone would make it sound
      // again unless the app pauses it.
      meansToPlay &&= !isIPhone;
      tell({ didJustFinish: true });
    },
    /** A call comes, the headphones are taken off, or the app leaves the front. */
    interrupt() {
      // `isHeard` must be asked before `meansToPlay` is cleared, or the clip would never start
      // again.
      startsAgain ||= isHeard();
      meansToPlay = false;
    },
    /** The call ends, or the app comes back. */
    goOn() {
      meansToPlay ||= startsAgain;
      startsAgain = false;
      tell();
    },
  };
};
let device = createClip();

// The clip is looked up at each call, so `loadSound` gets the one that `beforeEach` has just made.
vi.mock('expo-audio', () => ({ createAudioPlayer: () => device.clip }));
vi.mock('./audioMode', () => ({ setAudioMode: async () => {} }));
vi.mock('./device', () => ({ deviceOS: () => phone.os }));

// Without ".ts" this would load `audioPlayer.web.ts`.
const { loadSound } = await vi.importActual<typeof import('./audioPlayer')>('./audioPlayer.ts');

describe.each(['android', 'ios'])('a clip on %s', (os) => {
  beforeEach(() => {
    phone.os = os;
    device = createClip();
  });

  const start = async () => {
    const sound = await loadSound('clip.mp4');
    sound.play();
    return sound;
  };

  it('goes on when the user comes back to the app', async () => {
    const sound = await start();
    // Nobody asks `isPlaying` during the interruption. Asking would pause the clip for good, which
    // the next test relies on.
    device.interrupt();
    device.goOn();
    expect([sound.isPlaying(), device.isHeard()]).toEqual([true, true]);
  });

  it.each([
    ['when the user has paused it', true],
    ['when it has been shown as paused', false],
  ])('that the phone has paused stays silent %s', async (_name, isPausedByUser) => {
    const sound = await start();
    device.interrupt();
    if (isPausedByUser) sound.pause();
    else expect(sound.isPlaying()).toBe(false);
    // On Android the pause has already cleared `startsAgain`. An iPhone does start the clip here,
    // and the report that follows lets the app pause it.
    device.goOn();
    expect([sound.isPlaying(), device.isHeard()]).toEqual([false, false]);
  });

  it('that headphones have paused and started again is silenced by the app', async () => {
    const sound = await start();
    device.interrupt();
    expect(sound.isPlaying()).toBe(false);
    // Stands for the headphones' button: the clip starts without the app's `play`, so `pause` must
    // reach it even though the app believes it is silent.
    device.clip.play();
    sound.pause();
    expect(device.isHeard()).toBe(false);
  });

  it('counts as playing while it waits for data', async () => {
    const sound = await start();
    device.buffer(true);
    expect(sound.isPlaying()).toBe(true);
    device.buffer(false);
    expect([sound.isPlaying(), device.isHeard()]).toEqual([true, true]);
  });

  it('stays silent after its end when the user moves its slider, and can be played again', async () => {
    const sound = await start();
    device.end();
    // The seek also clears the app's note that the clip has ended, so the next `play` goes on from
    // there. After the second end `play` has to go back to the start first.
    sound.seek(2);
    expect([sound.isPlaying(), device.isHeard()]).toEqual([false, false]);
    sound.play();
    device.end();
    sound.play();
    expect([sound.isPlaying(), device.isHeard()]).toEqual([true, true]);
  });

  it('is freed, and then does nothing any more', async () => {
    const sound = await start();
    sound.release();
    expect(() => device.clip.paused).toThrow('released');
    // The methods are called without their object, so they must not depend on `this`, and a second
    // `release` must not touch the clip.
    for (const use of [sound.play, sound.pause, sound.stop, sound.release]) use();
    expect([sound.isPlaying(), sound.getPosition()]).toEqual([false, 0]);
  });
});
