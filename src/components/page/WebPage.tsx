import { useReducer, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { redirectTo } from '@/platform/links';
import { readAppAddress } from './appAddress';
import { WebPageCover } from './WebPageCover';

export interface WebPageProps {
  url: string;
  /**
   * Called with each address that the page opens, maybe more than once. In a browser the page must post `{ address }`
   * to its parent for that.
   */
  onAddress?: (address: string) => void;
  /**
   * If it returns false, the page can't open the address. In a browser the page must post the address, and not open it
   * itself.
   */
  mayLoad?: (address: string) => boolean;
  /** Called instead of a new start if the phone has ended the page while another app was in front. */
  onEnded?: () => void;
  style?: StyleProp<ViewStyle>;
}

const OF_PAGES = /^(https?|about|blob|data):/i;

/**
 * A web page inside the app. `loadsOrHandsOver` is asked about each address, since the web view by itself opens only
 * apps that this one declares.
 */
export const WebPage = ({ url, onAddress, mayLoad, onEnded, style }: WebPageProps) => {
  /** Starts again from the first address. Loading the failed one again could send a form twice. */
  const [attempt, startAgain] = useReducer((count: number) => count + 1, 0);
  const view = useRef<WebView<object>>(null);
  const handOver = async (text: string): Promise<void> => {
    const app = readAppAddress(text);
    if (!app || (await redirectTo(app.address)) || !app.fallback) return;
    view.current?.injectJavaScript(`location.assign(${JSON.stringify(app.fallback)}); true;`);
  };
  /** Whether the view loads an address. That of another app, as of a payment service, is opened in that app. */
  const loadsOrHandsOver = (address: string): boolean => {
    if (OF_PAGES.test(address)) return true;
    handOver(address);
    return false;
  };
  return (
    <WebView<object>
      key={attempt}
      ref={view}
      source={{ uri: url }}
      style={style}
      originWhitelist={['*']}
      setSupportMultipleWindows={!mayLoad}
      // Else Android tells every page where the phone is, once the app may know it.
      geolocationEnabled={false}
      startInLoadingState
      renderLoading={() => <WebPageCover />}
      renderError={() => <WebPageCover onRetry={startAgain} />}
      onShouldStartLoadWithRequest={(request) => {
        onAddress?.(request.url);
        return (mayLoad ?? loadsOrHandsOver)(request.url);
      }}
      onContentProcessDidTerminate={onEnded ?? startAgain}
      onRenderProcessGone={onEnded ?? startAgain}
      onNavigationStateChange={(state) => onAddress?.(state.url)}
    />
  );
};
