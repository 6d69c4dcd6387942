import { StyleSheet, View } from 'react-native';
import type { WebPageProps } from './WebPage';

const FRAME = { width: '100%', height: '100%', border: 0 } as const;

export const WebPage = ({ url, style }: WebPageProps) => (
  <View style={[styles.page, style]}>
    <iframe src={url} title={url} style={FRAME} />
  </View>
);

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: 'white' },
});
