import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface VideoPlayerProps {
  uri: string;
  /** Starts playing at once. */
  autoPlay?: boolean;
  /** Stops the video, as when another page covers it. */
  isPaused?: boolean;
  /** Called each time the video starts playing. */
  onPlay?: () => void;
  onError?: () => void;
  /** The player's own button fills the screen, turned sideways on a phone. */
  onFullScreen?: (isFullScreen: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** A video with the system's controls, fitted into its box. */
export const VideoPlayer = ({
  uri,
  autoPlay,
  isPaused,
  onPlay,
  onError,
  onFullScreen,
  style,
}: VideoPlayerProps) => {
  const player = useVideoPlayer(uri, (fresh) => autoPlay && fresh.play());
  const played = useEffectEvent(() => onPlay?.());
  const failed = useEffectEvent(() => onError?.());

  useEffect(() => {
    const playing = player.addListener('playingChange', ({ isPlaying }) => isPlaying && played());
    const loading = player.addListener('statusChange', ({ status }) => status === 'error' && failed());
    return () => {
      playing.remove();
      loading.remove();
    };
  }, [player]);
  useEffect(() => {
    if (isPaused) player.pause();
  }, [isPaused, player]);

  return (
    <VideoView
      player={player}
      style={style}
      contentFit="contain"
      fullscreenOptions={{ enable: true, orientation: 'landscapeRight' }}
      onFullscreenEnter={() => onFullScreen?.(true)}
      onFullscreenExit={() => onFullScreen?.(false)}
    />
  );
};
