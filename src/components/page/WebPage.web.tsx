/*
 * Shows a web page in an `iframe` under a cover that goes away once the address proves reachable.
 * The frame's own navigation isn't observed here, so addresses arrive as messages that the page
 * posts to its parent.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isReachable } from '@/platform/connection';
import type { WebPageProps } from './WebPage';
import { WebPageCover } from './WebPageCover';

const FRAME = { width: '100%', height: '100%', border: 0 } as const;

export const WebPage = ({ url, onAddress, mayLoad, style }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [state, setState] = useState<'loading' | 'there' | 'failed'>('loading');
  const startAgain = () => {
    setState('loading');
    if (frame.current) frame.current.src = url;
  };
  /**
   * An `iframe` also reports "loaded" when it shows the browser's own error page. So check whether the address can be
   * reached.
   */
  const look = async () => {
    // Only the first load after a start is checked. Later ones, as when the page moves on, leave
    // the state alone.
    if (state === 'loading') setState((await isReachable(url)) ? 'there' : 'failed');
  };
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    // The window gets messages from other sources too, so only those of this frame with a text as
    // address count.
    if (source !== frame.current?.contentWindow || typeof data?.address !== 'string') return;
    onAddress?.(data.address);
    if (mayLoad?.(data.address)) frame.current.src = data.address;
  });
  // `hear` is an effect event and sees the latest props, so one listener lasts until unmounting.
  useEffect(() => {
    const listener = (message: MessageEvent) => hear(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <View style={[styles.page, style]}>
      <iframe ref={frame} src={url} title={url} style={FRAME} onLoad={look} />
      {state !== 'there' && <WebPageCover onRetry={state === 'failed' ? startAgain : undefined} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: 'white' },
});
