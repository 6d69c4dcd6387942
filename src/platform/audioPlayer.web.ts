/*
 * Plays clips through the browser's audio element behind the phone's `Sound` interface.
 * `loadSound` waits for the metadata and, if the length isn't finite yet, for the winding to the
 * end, so `duration` is settled before the caller gets the sound.
 */
import type { Sound } from './audioPlayer';

const hasLength = ({ duration }: HTMLAudioElement): boolean => Number.isFinite(duration);

const whenLoaded = (audio: HTMLAudioElement): Promise<void> =>
  new Promise((resolve, reject) => {
    audio.onloadedmetadata = () => resolve();
    audio.onerror = () => reject(new Error(audio.error?.message));
  });

/** Winds a clip to its end and back. Only then does a browser know the length of its own recordings. */
const windToEnd = (audio: HTMLAudioElement): Promise<void> =>
  new Promise((resolve) => {
    audio.ondurationchange = () => {
      // The length can change without becoming finite, so the handler stays until it is.
      if (!hasLength(audio)) return;
      audio.ondurationchange = null;
      audio.currentTime = 0;
      resolve();
    };
    // A position far past the end makes the browser look for the end.
    audio.currentTime = Number.MAX_SAFE_INTEGER;
  });

export const loadSound = async (address: string): Promise<Sound> => {
  const audio = new Audio(address);
  await whenLoaded(audio);
  if (!hasLength(audio)) await windToEnd(audio);

  const seek = (position: number) => {
    audio.currentTime = position;
  };
  const pause = () => audio.pause();
  return {
    address,
    duration: audio.duration,
    getPosition: () => audio.currentTime,
    isPlaying: () => !audio.paused && !audio.ended,
    play() {
      // `play()` rejects, for instance, when the browser wants a click first or a pause comes
      // before playback begins.
      audio.play().catch((error) => console.warn('The clip could not be played', error));
    },
    pause,
    stop() {
      pause();
      seek(0);
    },
    seek,
    release() {
      pause();
      audio.removeAttribute('src');
    },
  };
};
