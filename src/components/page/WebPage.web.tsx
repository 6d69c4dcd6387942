import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './WebPage';

const FRAME = { width: '100%', height: '100%', border: 0 } as const;

export const WebPage = ({ url, onAddress, mayLoad, style }: WebPageProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow || typeof data?.address !== 'string') return;
    onAddress?.(data.address);
    if (mayLoad?.(data.address)) frame.current.src = data.address;
  });
  useEffect(() => {
    const listener = (message: MessageEvent) => hear(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <View style={[styles.page, style]}>
      <iframe ref={frame} src={url} title={url} style={FRAME} />
    </View>
  );
};

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: 'white' },
});
