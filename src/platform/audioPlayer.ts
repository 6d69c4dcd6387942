import { type AudioPlayer, createAudioPlayer } from 'expo-audio';
import { onForeground } from './appState';
import { setAudioMode } from './audioMode';
import { deviceOS } from './device';

/** A loaded clip. Times are in seconds. */
export interface Sound {
  /** Where it was loaded from. */
  readonly address: string;
  readonly duration: number;
  getPosition(): number;
  isPlaying(): boolean;
  /** Starts over when the clip has ended. */
  play(): void;
  pause(): void;
  /** Pauses and goes back to the start. */
  stop(): void;
  seek(position: number): void;
  /** Stops the clip and frees its memory. It can't be played any more. */
  release(): void;
}

const whenLoaded = (player: AudioPlayer): Promise<void> =>
  new Promise((resolve, reject) => {
    const subscription = player.addListener('playbackStatusUpdate', ({ isLoaded, error }) => {
      if (!isLoaded && !error) return;
      subscription.remove();
      if (error) reject(new Error(error));
      else resolve();
    });
  });

export const loadSound = async (address: string): Promise<Sound> => {
  await setAudioMode();
  // Else pausing a clip would cut off a recording that has just begun on an iPhone. On Android the user's music would
  // stay silent until the clip is released.
  const player = createAudioPlayer(address, { keepAudioSessionActive: deviceOS() === 'ios' });
  try {
    await whenLoaded(player);
  } catch (error) {
    player.remove();
    player.release();
    throw error;
  }

  // `player.playing` is false while the player waits for data, so remember here what it was asked to do. When headphones
  // are taken off, an iPhone pauses by itself; there `player.paused` is false while the player waits.
  let wasStarted = false;
  const isSilent = () => deviceOS() === 'ios' && player.paused;
  const isPlaying = () => {
    wasStarted &&= !isSilent();
    return wasStarted;
  };
  let hasEnded = false;
  let isReleased = false;
  player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    if (!didJustFinish) return;
    wasStarted = false;
    hasEnded = true;
  });
  // A clip that the phone has paused starts again by itself, even if the user has paused it meanwhile. Only such a clip is
  // stopped: to pause any other would end a recording that goes on.
  const stopWatching = onForeground(() => wasStarted || isSilent() || player.pause());

  const seek = (position: number) => {
    if (isReleased) return;
    hasEnded = false;
    player.seekTo(position, 0, 0).catch(() => {});
  };
  const pause = () => {
    if (!wasStarted) return;
    wasStarted = false;
    player.pause();
  };
  return {
    address,
    duration: player.duration,
    getPosition: () => (isReleased ? 0 : player.currentTime),
    isPlaying,
    play() {
      if (isReleased) return;
      if (hasEnded) seek(0);
      wasStarted = true;
      player.play();
    },
    pause,
    stop() {
      pause();
      seek(0);
    },
    seek,
    release() {
      if (isReleased) return;
      pause();
      isReleased = true;
      stopWatching();
      player.remove();
      player.release();
    },
  };
};
