import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { loadSound } from '@/platform/audioPlayer';
import { microphone } from '@/platform/audioRecorder';
import { keepAwake } from '@/platform/keepAwake';
import { type ClipOwner, createClipPlayer } from './clipPlayer';
import { createClipRecorder } from './clipRecorder';

const measure = async (address: string): Promise<number> => {
  const sound = await loadSound(address);
  sound.release();
  return sound.duration;
};

/** A phone that locks itself pauses its clips and recordings. */
const useStaysAwake = (isRunning: boolean) =>
  useEffect(() => (isRunning ? keepAwake() : undefined), [isRunning]);

type ClipRecorder = ReturnType<typeof createClipRecorder>;

interface RecorderOptions {
  onRefused: () => void;
  onFailed?: () => void;
  /** Called when the component goes. It must end the recording, which is otherwise discarded. */
  leave?: (recorder: ClipRecorder) => void;
}

/** Makes a recorder, which keeps the first `onRefused` and `onFailed` that it is given. */
export const useClipRecorder = ({ onRefused, onFailed, leave }: RecorderOptions) => {
  const [recorder] = useState(() => createClipRecorder({ ...microphone, measure, onRefused, onFailed }));
  const end = useEffectEvent(() => (leave ? leave(recorder) : recorder.cancel()));
  useEffect(() => () => end(), []);
  useStaysAwake(useSyncExternalStore(recorder.subscribe, () => recorder.getState().phase === 'recording'));
  return recorder;
};

/** Makes a player, and returns it with its state. It stops when the component goes. */
export const useClipPlayer = (url: string, owner: ClipOwner) => {
  const latestOwner = useRef(owner);
  latestOwner.current = owner;
  const [player] = useState(() =>
    createClipPlayer(
      () => loadSound(url),
      () => latestOwner.current,
    ),
  );
  useEffect(() => player.release, [player]);
  const state = useSyncExternalStore(player.subscribe, player.getState);
  useStaysAwake(state.isPlaying);
  return [player, state] as const;
};
