/*
 * Runs the clip player against a simulated sound whose position is worked out from the faked
 * clock, so that loading, waiting for the owner, playing and seeking can be checked to the exact
 * second. Time moves only through `passes`, which drives both the player's polling and the sound.
 * The players share one module-wide speaker, so playing one here pauses the one that played before
 * it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Sound } from '@/platform/audioPlayer';
import { type ClipOwner, createClipPlayer } from './clipPlayer';
import { timeToString } from './timeToString';

const DURATION = 5;

/** A clip of five seconds that plays by the test's clock. */
const createSound = (address: string) => {
  // The position is the seconds gathered up to the last pause, plus the time since `startedAt`
  // while it is set. Pausing at 2 seconds and playing again therefore goes on from 2.
  let position = 0;
  let startedAt: number | undefined;
  const getPosition = () =>
    Math.min(position + (startedAt === undefined ? 0 : (Date.now() - startedAt) / 1000), DURATION);
  const pause = () => {
    position = getPosition();
    startedAt = undefined;
  };
  const sound: Sound = {
    address,
    duration: DURATION,
    getPosition,
    // Turns false by itself when the position reaches the duration, which is how the player's poll
    // notices the end of a clip.
    isPlaying: () => startedAt !== undefined && getPosition() < DURATION,
    play: vi.fn(() => {
      startedAt = Date.now();
    }),
    pause,
    stop() {
      pause();
      position = 0;
    },
    seek(to) {
      position = to;
    },
    release: vi.fn(),
  };
  return sound;
};

/**
 * The default owner agrees at once, so a clip starts at the first poll, 100 ms after `play`. The
 * player can be spread into a new object because its methods use their closure and not `this`.
 */
const createPlayer = (address: string, owner: ClipOwner = { canPlay: () => true }) => {
  const sound = createSound(address);
  const load = vi.fn(async () => sound);
  return { ...createClipPlayer(load, () => owner), sound, load };
};

/**
 * The async form also lets promises settle, which is needed because the player sets its first
 * interval only after the load has resolved.
 */
const passes = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

beforeEach(() => {
  // This fakes `Date` too, so `Date.now()` in the sound moves together with the intervals.
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a player', () => {
  it('loads its clip once, plays it to the end and says where it is', async () => {
    const player = createPlayer('a');
    player.play();
    expect(player.getState()).toMatchObject({ isLoading: true, isPlaying: false });
    // The first 100 ms go to the poll that asks the owner; the other 2000 ms are played, which
    // gives position 2.
    await passes(2100);
    expect(player.getState()).toMatchObject({
      isLoading: false,
      isPlaying: true,
      position: 2,
      duration: DURATION,
    });
    player.pause();
    player.play();
    // After the new wait of 100 ms the remaining 3 seconds fit into this time, and the position
    // stops at the duration.
    await passes(4000);
    expect(player.getState()).toMatchObject({ isPlaying: false, position: DURATION });
    expect(player.load).toHaveBeenCalledOnce();
    // The poll has to clear its own interval at the end of the clip, or it would go on notifying
    // for good.
    expect(vi.getTimerCount()).toBe(0);
  });

  it('hands its sound to the owner and waits for the permission to play', async () => {
    let current: Sound | undefined;
    let isFree = false;
    const player = createPlayer('a', {
      setNowSound: (sound) => {
        current = sound;
      },
      // True only if the sound was handed over before the question, so this also checks the order
      // of the two calls.
      canPlay: () => isFree && current?.address === 'a',
    });
    player.play();
    await passes(1000);
    expect(player.getState().isPlaying).toBe(false);
    isFree = true;
    await passes(100);
    expect(player.getState().isPlaying).toBe(true);
  });

  // Each case replaces the waiting request and clears its interval: `release` does so through
  // `pause`, and another clip through the shared speaker.
  it.each([
    ['a pause', (player: ReturnType<typeof createPlayer>) => player.pause()],
    ['the removal of its message', (player: ReturnType<typeof createPlayer>) => player.release()],
    ['another clip', () => void createPlayer('b').play()],
  ])('never starts after %s has ended its wait', async (_, end) => {
    let isFree = false;
    const player = createPlayer('a', { canPlay: () => isFree });
    player.play();
    await passes(300);
    end(player);
    isFree = true;
    await passes(1000);
    expect(player.sound.play).not.toHaveBeenCalled();
  });

  it('starts once after two taps', async () => {
    const player = createPlayer('a');
    player.play();
    // The second tap makes the first request outdated but shares its running load, so only one of
    // them gets as far as starting.
    player.play();
    await passes(1000);
    expect(player.sound.play).toHaveBeenCalledOnce();
    expect(player.load).toHaveBeenCalledOnce();
  });

  it('falls silent when another clip is played, or when its sound is stopped from outside', async () => {
    const [first, second] = [createPlayer('a'), createPlayer('b')];
    first.play();
    await passes(1100);
    second.play();
    await passes(200);
    expect(first.getState()).toMatchObject({ isPlaying: false, position: 1 });
    expect(second.getState().isPlaying).toBe(true);
    // Stops the sound behind the player's back; the player learns of it at its next poll.
    second.sound.stop();
    await passes(100);
    expect(second.getState()).toMatchObject({ isPlaying: false, position: 0 });
  });

  it('goes on from the chosen position if it was playing, and only moves there if not', async () => {
    const player = createPlayer('a');
    await player.seek(2);
    expect(player.getState()).toMatchObject({ isPlaying: false, position: 2 });
    player.play();
    await passes(200);
    // `hold` silences the sound but leaves `isPlaying` true in the state. That is how `seek` knows
    // that it must go on playing, and it does so at once, without asking the owner again: 3 + 1
    // second = 4.
    player.hold();
    expect(player.sound.isPlaying()).toBe(false);
    await player.seek(3);
    await passes(1000);
    expect(player.getState()).toMatchObject({ isPlaying: true, position: 4 });
  });

  it('loads again after a clip that could not be loaded', async () => {
    const player = createPlayer('a');
    player.load.mockRejectedValueOnce(new Error('no connection'));
    // A failed load doesn't reject `play`. It leaves no sound and no pending load behind, so the
    // next `play` loads afresh.
    await player.play();
    expect(player.getState()).toMatchObject({ isLoading: false, isPlaying: false });
    player.play();
    await passes(200);
    expect(player.getState().isPlaying).toBe(true);
  });

  it('frees a clip that arrives after its message is gone', async () => {
    const player = createPlayer('a');
    player.play();
    // The load is still pending here, so there is no sound to free yet; the player frees it when
    // it arrives.
    player.release();
    await passes(1000);
    expect(player.sound.release).toHaveBeenCalledOnce();
    expect(player.sound.play).not.toHaveBeenCalled();
  });
});

// Seconds are rounded down, minutes aren't padded, and an unknown length gives dashes.
it.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [65, '1:05'],
  [600, '10:00'],
  [undefined, '--:--'],
])('shows %s seconds as %s', (seconds, text) => {
  expect(timeToString(seconds)).toBe(text);
});
