import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { FailedView, LoadingView } from '../loading/LoadViews';

/** Covers a web page until it has loaded, or tells that it couldn't be loaded. */
export const WebPageCover = ({ onRetry }: { onRetry?: () => void }) => (
  <View style={styles.cover}>
    {onRetry ? <FailedView failure={{ kind: 'noConnection' }} onRetry={onRetry} /> : <LoadingView />}
  </View>
);

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white } });
