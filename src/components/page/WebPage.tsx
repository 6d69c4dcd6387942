import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  /** Hears where the page leads, maybe more than once. In a browser the page must post `{ address }` to its parent. */
  onAddress?: (address: string) => void;
  /** Keeps the page from following any other address. In a browser the page must post it, and not follow it itself. */
  mayLoad?: (address: string) => boolean;
  style?: StyleProp<ViewStyle>;
}

/** Else the web view hands other schemes and new windows to other apps without asking. */
const EVERY_LINK_ASKS = { originWhitelist: ['*'], setSupportMultipleWindows: false };

/** A page from the web inside the app. */
export const WebPage = ({ url, onAddress, mayLoad, style }: WebPageProps) => (
  <WebView
    source={{ uri: url }}
    style={style}
    {...(mayLoad && EVERY_LINK_ASKS)}
    onShouldStartLoadWithRequest={(request) => {
      onAddress?.(request.url);
      return mayLoad?.(request.url) ?? true;
    }}
    onNavigationStateChange={(state) => onAddress?.(state.url)}
  />
);
