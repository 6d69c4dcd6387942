/*
 * Plays a video in the browser's own `<video>` element, taking the same props as the phone's
 * player. Play and error events go straight to the callbacks, while pausing and full screen work
 * through the element's ref.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { VideoPlayerProps } from './VideoPlayer';

const FILLING = { position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' } as const;

export const VideoPlayer = ({
  uri,
  autoPlay,
  isPaused,
  onPlay,
  onError,
  onFullScreen,
  style,
}: VideoPlayerProps) => {
  const video = useRef<HTMLVideoElement>(null);
  // On leaving full screen `fullscreenElement` is no longer this video, so the same handler
  // reports false.
  const tellSize = useEffectEvent(() => onFullScreen?.(document.fullscreenElement === video.current));
  useEffect(() => {
    if (video.current) video.current.onfullscreenchange = () => tellSize();
  }, []);
  useEffect(() => {
    // Turning `isPaused` off again doesn't resume the video.
    if (isPaused) video.current?.pause();
  }, [isPaused]);
  return (
    <View style={style}>
      {/* biome-ignore lint/a11y/useMediaCaption: users' videos come without captions */}
      <video
        ref={video}
        src={uri}
        controls
        playsInline
        autoPlay={autoPlay}
        style={FILLING}
        onPlay={() => onPlay?.()}
        onError={() => onError?.()}
      />
    </View>
  );
};
