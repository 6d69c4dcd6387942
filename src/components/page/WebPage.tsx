import { useReducer } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { redirectTo } from '@/platform/links';
import { WebPageCover } from './WebPageCover';

export interface WebPageProps {
  url: string;
  /** Hears where the page leads, maybe more than once. In a browser the page must post `{ address }` to its parent. */
  onAddress?: (address: string) => void;
  /** Keeps the page from following any other address. In a browser the page must post it, and not follow it itself. */
  mayLoad?: (address: string) => boolean;
  style?: StyleProp<ViewStyle>;
}

const OF_PAGES = /^(https?|about|blob|data):/i;

/** A payment page hands over to the payment's own app by an address of that app. */
const loadsOrHandsOver = (address: string): boolean => {
  if (OF_PAGES.test(address)) return true;
  redirectTo(address);
  return false;
};

/**
 * A page from the web inside the app. It asks about every address: by itself the web view opens only apps that this one
 * declares.
 */
export const WebPage = ({ url, onAddress, mayLoad, style }: WebPageProps) => {
  /** From the first address: loading the failed one again could send a form twice. */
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
      onNavigationStateChange={(state) => onAddress?.(state.url)}
    />
  );
};
