/*
 * Shows a page in an iframe, from an address or from HTML text, and hands what the page posts to
 * `onMessage` as text. The frame's load event goes through the same callback, as `pageLoaded`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScriptedPageProps } from './ScriptedPage';

const FRAME = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

export const ScriptedPage = ({ source, onMessage, style }: ScriptedPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent((message: MessageEvent) => {
    // Other frames and scripts can post to this window too, so a message from elsewhere is
    // dropped.
    if (message.source === frame.current?.contentWindow) onMessage?.(String(message.data));
  });
  useEffect(() => {
    const listening = new AbortController();
    // The controller itself serves as the options: its `signal` ties the listener to `abort()`.
    window.addEventListener('message', (message) => hear(message), listening);
    return () => listening.abort();
  }, []);
  const page = 'uri' in source ? { src: source.uri } : { srcDoc: source.html };
  return (
    <View style={[styles.fill, style]}>
      <iframe
        {...page}
        ref={frame}
        title="video"
        allowFullScreen
        style={FRAME}
        onLoad={() => onMessage?.('pageLoaded')}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
