import type { StyleProp, ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface WebPageProps {
  url: string;
  style?: StyleProp<ViewStyle>;
}

/** A page from the web inside the app. */
export const WebPage = ({ url, style }: WebPageProps) => <WebView source={{ uri: url }} style={style} />;
