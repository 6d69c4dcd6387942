import type { Sound } from '@/platform/audioPlayer';
import { createListeners } from '@/platform/listeners';

export interface PlayerState {
  isLoading: boolean;
  isPlaying: boolean;
  /** In seconds. */
  position: number;
  /** Known once the clip is loaded. */
  duration?: number;
}

/** Who has a say in when a clip is heard. */
export interface ClipOwner {
  /** Gets the loaded clip each time it is asked to play. */
  setNowSound?: (sound: Sound) => void;
  /** The clip waits until this answers true. */
  canPlay: () => boolean;
}

const POLL = 100;

/** The player that is heard, or waits to be: the next one silences it. */
let speaker: { pause: () => void } | undefined;

export const silencePlayers = (): void => speaker?.pause();

/** Plays one clip, which it loads when it is first needed. */
export const createClipPlayer = (load: () => Promise<Sound>, getOwner: () => ClipOwner) => {
  const changes = createListeners();
  let state: PlayerState = { isLoading: false, isPlaying: false, position: 0 };
  let sound: Sound | undefined;
  let loading: Promise<Sound | undefined> | undefined;
  let poll: ReturnType<typeof setInterval> | undefined;
  /** Changes with everything that is asked of the player: what was asked earlier gives way. */
  let request = {};
  let isReleased = false;

  const change = (part: Partial<PlayerState>) => {
    state = { ...state, ...part };
    changes.notify();
  };

  const newRequest = () => {
    clearInterval(poll);
    request = {};
    return request;
  };

  const loadOnce = async (): Promise<Sound | undefined> => {
    change({ isLoading: true });
    try {
      const loaded = await load();
      if (isReleased) loaded.release();
      else sound = loaded;
    } catch (error) {
      console.warn('failed to load the sound', error);
    }
    loading = undefined;
    change({ isLoading: false, duration: sound?.duration });
    return sound;
  };

  const getSound = async () => {
    if (sound) return sound;
    loading ??= loadOnce();
    return loading;
  };

  const start = (loaded: Sound) => {
    loaded.play();
    change({ isPlaying: true });
    poll = setInterval(() => {
      change({ isPlaying: loaded.isPlaying(), position: loaded.getPosition() });
      if (!state.isPlaying) clearInterval(poll);
    }, POLL);
  };

  const player = {
    subscribe: changes.subscribe,
    getState: () => state,

    /** Loads the clip ahead of time, so that its length is known. */
    prepare: () => void getSound(),
    async play() {
      silencePlayers();
      speaker = player;
      const mine = newRequest();
      const loaded = await getSound();
      if (!loaded || request !== mine) return;
      getOwner().setNowSound?.(loaded);
      poll = setInterval(() => {
        if (!getOwner().canPlay()) return;
        clearInterval(poll);
        start(loaded);
      }, POLL);
    },
    pause() {
      newRequest();
      sound?.pause();
      change({ isPlaying: false, position: sound?.getPosition() ?? state.position });
    },
    /** Silent while the user looks for a position; `seek` goes on from there if the clip was playing. */
    hold() {
      newRequest();
      sound?.pause();
    },
    async seek(position: number) {
      const mine = newRequest();
      change({ position });
      const loaded = await getSound();
      if (!loaded || request !== mine) return;
      loaded.seek(position);
      if (state.isPlaying) start(loaded);
    },
    /** Silences the clip for good. */
    release() {
      player.pause();
      if (speaker === player) speaker = undefined;
      isReleased = true;
      sound?.release();
      sound = undefined;
    },
  };
  return player;
};
