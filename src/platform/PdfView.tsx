import { randomUUID } from 'expo-crypto';
import { File, Paths } from 'expo-file-system';
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import PdfRendererView from 'react-native-pdf-renderer';
import { Colors } from '@/config/Colors';
import { mayBeLocked } from './pdfLock';

export interface PdfViewProps {
  url: string;
  /** Called when the document can't be loaded or drawn, or may need a password. */
  onFailure: () => void;
}

/** Downloads a document. Phones can only draw a file on their disk. */
const download = async (url: string, file: File): Promise<void> => {
  await File.downloadFileAsync(url, file);
  if (mayBeLocked(await file.bytes())) throw new Error('The document may need a password');
};

/** A PDF document inside the app. Its file is deleted when the view closes. */
export const PdfView = ({ url, onFailure }: PdfViewProps) => {
  const [loaded, setLoaded] = useState<{ url: string; uri: string }>();
  const fail = useEffectEvent(onFailure);
  useEffect(() => {
    const file = new File(Paths.cache, `${randomUUID()}.pdf`);
    let isShown = true;
    const ready = download(url, file).then(
      () => isShown && setLoaded({ url, uri: file.uri }),
      (error) => {
        console.warn('A document could not be opened', error);
        if (isShown) fail();
      },
    );
    return () => {
      isShown = false;
      ready.then(() => file.exists && file.delete());
    };
  }, [url]);
  if (loaded?.url !== url) return <ActivityIndicator style={styles.view} color={Colors.white} />;
  return <PdfRendererView source={loaded.uri} style={styles.view} onError={onFailure} />;
};

const styles = StyleSheet.create({ view: { flex: 1, backgroundColor: Colors.transparent } });
