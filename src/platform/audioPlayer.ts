import { type AudioPlayer, createAudioPlayer } from 'expo-audio';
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
  // Without `keepAudioSessionActive`, pausing a clip on an iPhone would cut off a recording that has just begun. With it,
  // the user's music on an Android phone would stay silent until the clip is released.
  const player = createAudioPlayer(address, { keepAudioSessionActive: deviceOS() === 'ios' });
  try {
    await whenLoaded(player);
  } catch (error) {
    player.remove();
    player.release();
    throw error;
  }

  // `player.playing` is false while the player waits for data, so remember here what it was asked to do.
  let wasStarted = false;
  let hasEnded = false;
  let isReleased = false;
  /** The clip has ended, or the phone has paused it by itself, as when headphones are taken off or a call comes. */
  const isSilent = () => {
    if (deviceOS() === 'ios') return player.paused;
    // Here a clip that waits for data is paused too. `player.paused` and `player.isBuffering`, asked one after the other,
    // could tell of two moments.
    const { playing, isBuffering } = player.currentStatus;
    return !playing && !isBuffering;
  };
  player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    hasEnded ||= didJustFinish;
    // After the end an Android phone would go on as soon as the user moves the slider. An iPhone starts the clips again
    // that it has paused.
    const playsUnasked = deviceOS() === 'ios' ? !wasStarted && !player.paused : didJustFinish;
    if (playsUnasked) player.pause();
  });

  const seek = (position: number) => {
    if (isReleased) return;
    hasEnded = false;
    player.seekTo(position, 0, 0).catch(() => {});
  };
  /** On Android the headphones' own button may have started the clip again, so it is paused in any case. */
  const pause = () => {
    if (isReleased) return;
    wasStarted = false;
    player.pause();
  };
  return {
    address,
    duration: player.duration,
    getPosition: () => (isReleased ? 0 : player.currentTime),
    isPlaying() {
      // Else an Android phone would start it again after the call.
      if (wasStarted && isSilent()) pause();
      return wasStarted;
    },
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
      player.remove();
      player.release();
    },
  };
};
