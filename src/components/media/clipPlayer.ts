import type { Sound } from '@/platform/audioPlayer';
import { createListeners } from '@/platform/listeners';

export interface PlayerState {
  isLoading: boolean;
  /** True after the clip could not be loaded, until the next attempt. */
  hasFailed: boolean;
  isPlaying: boolean;
  /** In seconds. */
  position: number;
  /** Undefined until the clip is loaded. */
  duration?: number;
}

/** The component that shows the player. It decides when the clip may be played. */
export interface ClipOwner {
  /** Called with the loaded clip each time it shall play. */
  setNowSound?: (sound: Sound) => void;
  /** The clip plays only as soon as this returns true. */
  canPlay: () => boolean;
}

const POLL = 100;

/** The player that plays or is about to. Starting another one stops it. */
let speaker: { pause: () => void } | undefined;

export const silencePlayers = (): void => speaker?.pause();

/** Plays one clip. It is loaded when it is first needed. */
export const createClipPlayer = (load: () => Promise<Sound>, getOwner: () => ClipOwner) => {
  const changes = createListeners();
  let state: PlayerState = { isLoading: false, hasFailed: false, isPlaying: false, position: 0 };
  let sound: Sound | undefined;
  let loading: Promise<Sound | undefined> | undefined;
  let poll: ReturnType<typeof setInterval> | undefined;
  /** A new object for each call. If it has changed after an `await`, a later call has replaced this one. */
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
    change({ isLoading: true, hasFailed: false });
    try {
      const loaded = await load();
      if (isReleased) loaded.release();
      else sound = loaded;
    } catch (error) {
      console.warn('failed to load the sound', error);
    }
    loading = undefined;
    change({ isLoading: false, hasFailed: !sound && !isReleased, duration: sound?.duration });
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
    /** Pauses while the user drags the slider. `seek` then continues if the clip was playing. */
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
    /** Stops the clip and frees it. It can't be played any more. */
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
