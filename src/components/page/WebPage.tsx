import { useReducer } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { redirectTo } from '@/platform/links';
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

/** Whether the web view loads an address. An address of another app, as of a payment service, is opened in that app. */
const loadsOrHandsOver = (address: string): boolean => {
  if (OF_PAGES.test(address)) return true;
  redirectTo(address);
  return false;
};

/**
 * A web page inside the app. `loadsOrHandsOver` is asked about each address, since the web view by itself opens only
 * apps that this one declares.
 */
export const WebPage = ({ url, onAddress, mayLoad, onEnded, style }: WebPageProps) => {
  /** Starts again from the first address. Loading the failed one again could send a form twice. */
  const [attempt, startAgain] = useReducer((count: number) => count + 1, 0);
  return (
    <WebView
      key={attempt}
      source={{ uri: url }}
      style={style}
      originWhitelist={['*']}
      setSupportMultipleWindows={!mayLoad}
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
