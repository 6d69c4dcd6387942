import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { loadSound } from '@/platform/audioPlayer';
import { microphone } from '@/platform/audioRecorder';
import { type ClipOwner, createClipPlayer } from './clipPlayer';
import { createClipRecorder } from './clipRecorder';

const measure = async (address: string): Promise<number> => {
  const sound = await loadSound(address);
  sound.release();
  return sound.duration;
};

type ClipRecorder = ReturnType<typeof createClipRecorder>;

/** Makes a recorder. When the component goes, `leave` must end the recording. */
export const useClipRecorder = (
  onRefused: () => void,
  leave = (recorder: ClipRecorder): unknown => recorder.cancel(),
) => {
  const [recorder] = useState(() =>
    createClipRecorder({ request: microphone.request, record: microphone.record, measure, onRefused }),
  );
  const end = useEffectEvent(() => leave(recorder));
  useEffect(() => () => void end(), []);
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
  return [player, useSyncExternalStore(player.subscribe, player.getState)] as const;
};
