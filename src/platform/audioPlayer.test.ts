import { beforeEach, expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ comeBack: () => {} }));

/** A clip as the iPhone's audio library treats it. */
const createClip = () => {
  let isMarked = false;
  const clip = {
    paused: true,
    duration: 5,
    play: () => void Object.assign(clip, { paused: false }),
    pause: () => void Object.assign(clip, { paused: true }),
    addListener(_event: string, listener: (status: object) => void) {
      queueMicrotask(() => listener({ isLoaded: true }));
      return { remove() {} };
    },
    remove() {},
    /** Afterwards whatever is asked of the clip fails. */
    release() {
      for (const name of Object.keys(clip))
        Object.defineProperty(clip, name, {
          get() {
            throw new Error(`The clip was released before "${name}"`);
          },
        });
    },
    /** The headphones are taken off, or the app leaves the front. */
    interrupt() {
      isMarked ||= !clip.paused;
      clip.pause();
    },
    comeBack() {
      if (isMarked) clip.play();
      isMarked = false;
      phone.comeBack();
    },
  };
  return clip;
};
let clip = createClip();

vi.mock('expo-audio', () => ({ createAudioPlayer: () => clip }));
vi.mock('./audioMode', () => ({ setAudioMode: async () => {} }));
vi.mock('./device', () => ({ deviceOS: () => 'ios' }));
vi.mock('./appState', () => ({
  onForeground(listener: () => void) {
    phone.comeBack = listener;
    return () => {};
  },
}));

// Without ".ts" this would load `audioPlayer.web.ts`.
const { loadSound } = await vi.importActual<typeof import('./audioPlayer')>('./audioPlayer.ts');

beforeEach(() => {
  clip = createClip();
});

it('a clip goes on when the user comes back to the app', async () => {
  const sound = await loadSound('clip.mp4');
  sound.play();
  clip.interrupt();
  clip.comeBack();
  expect([sound.isPlaying(), clip.paused]).toEqual([true, false]);
});

it.each([
  ['when the user has paused it', true],
  ['when it has been shown as paused', false],
])('a clip that the missing headphones have paused stays silent %s', async (_name, isPausedByUser) => {
  const sound = await loadSound('clip.mp4');
  sound.play();
  clip.interrupt();
  if (isPausedByUser) sound.pause();
  else expect(sound.isPlaying()).toBe(false);
  clip.interrupt();
  clip.comeBack();
  expect([sound.isPlaying(), clip.paused]).toEqual([false, true]);
});

it('a clip is freed, and then does nothing any more', async () => {
  const sound = await loadSound('clip.mp4');
  sound.play();
  sound.release();
  expect(() => clip.paused).toThrow('released');
  for (const use of [sound.play, sound.pause, sound.stop, sound.release]) use();
  expect([sound.isPlaying(), sound.getPosition()]).toEqual([false, 0]);
});

it('a clip that is silent anyway is left alone, since pausing it would end a recording', async () => {
  await loadSound('clip.mp4');
  const pause = vi.spyOn(clip, 'pause');
  clip.comeBack();
  expect(pause).not.toHaveBeenCalled();
});
