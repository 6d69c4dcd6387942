import { type Ref, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { setting } from '@/config/settings';

export interface ScriptedPageHandle {
  run(script: string): void;
}

export interface ScriptedPageProps {
  /** Runs scripts in the page. Empty in a browser, which allows no scripts in another site's page. */
  ref?: Ref<ScriptedPageHandle>;
  source: { uri: string } | { html: string };
  /** Called with each text that the page posts, and with "pageLoaded" after each load. */
  onMessage?: (text: string) => void;
  scalesPageToFit?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A page that plays a video: it runs scripts, does not scroll, and may fill the screen. */
export const ScriptedPage = ({ ref, source, onMessage, ...page }: ScriptedPageProps) => {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ run: (script) => view.current?.injectJavaScript(script) }));
  return (
    <WebView<object>
      {...page}
      ref={view}
      // Video services refuse a page that has no address.
      source={'html' in source ? { ...source, baseUrl: setting('WEB_HOST') } : source}
      // Else Android tells every page where the phone is, once the app may know it.
      geolocationEnabled={false}
      allowsFullscreenVideo
      allowsInlineMediaPlayback
      bounces={false}
      scrollEnabled={false}
      setBuiltInZoomControls={false}
      injectedJavaScript={onMessage && 'window.ReactNativeWebView.postMessage("pageLoaded"); true;'}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      onError={({ nativeEvent }) => console.warn('A video page could not be loaded', nativeEvent.description)}
    />
  );
};
