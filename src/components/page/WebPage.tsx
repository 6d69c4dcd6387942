import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  /** Hears where the page leads, maybe more than once. In a browser the page must post `{ address }` to its parent. */
  onAddress?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A page from the web inside the app. */
export const WebPage = ({ url, onAddress, style }: WebPageProps) => (
  <WebView
    source={{ uri: url }}
    style={style}
    onShouldStartLoadWithRequest={(request) => {
      onAddress?.(request.url);
      return true;
    }}
    onNavigationStateChange={(state) => onAddress?.(state.url)}
  />
);
