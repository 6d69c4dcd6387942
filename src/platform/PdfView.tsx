import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';
import { Colors } from '@/config/Colors';

export interface PdfViewProps {
  url: string;
}

/**
 * A PDF document inside the app. Phones can only draw a file on their disk, so it is downloaded and deleted when the
 * view closes.
 */
export const PdfView = ({ url }: PdfViewProps) => {
  const [loaded, setLoaded] = useState<{ url: string; uri?: string }>();
  useEffect(() => {
    const file = new File(Paths.cache, `${randomUUID()}.pdf`);
    let isShown = true;
    const download = File.downloadFileAsync(url, file).then(
      () => isShown && setLoaded({ url, uri: file.uri }),
      () => isShown && setLoaded({ url }),
    );
    return () => {
      isShown = false;
      download.then(() => file.exists && file.delete());
    };
  }, [url]);
  if (loaded?.url !== url) return <ActivityIndicator style={styles.view} color={Colors.white} />;
  return loaded.uri ? <PdfRendererView source={loaded.uri} style={styles.view} /> : null;
};

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: Colors.transparent } });
