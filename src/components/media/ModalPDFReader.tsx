/*
 * Shows the PDF whose address comes in through the ref, and puts an error page in place of the
 * viewer when the document can't be displayed. The address and the failure flag are kept here:
 * `PdfView` sets the flag, and each opening replaces the address and clears it. The error page
 * passes the same address to `redirectTo`.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { redirectTo } from '@/platform/links';
import { PdfView } from '@/platform/PdfView';
import { ButtonText } from '../buttons/ButtonText';
import { type ModalHandle, useModalHandle } from '../layers/useModalHandle';
import { EmptyView } from '../loading/LoadViews';
import { ViewerPage } from './ViewerPage';

export type ModalPDFReaderHandle = ModalHandle<[link: string]>;

/** Shows a PDF document on the whole screen. */
export const ModalPDFReader = ({ ref }: { ref?: Ref<ModalPDFReaderHandle> }) => {
  const [link, setLink] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const [isShow, closeModal] = useModalHandle(ref, (address: string) => {
    setLink(address);
    // Without this, a document opened after a failed one would go straight to the error page, as
    // `PdfView` isn't rendered while the flag is set.
    setHasFailed(false);
  });
  return (
    <ViewerPage isShow={isShow} label="PDF" onClose={closeModal}>
      {hasFailed ? <Unreadable link={link} /> : <PdfView url={link} onFailure={() => setHasFailed(true)} />}
    </ViewerPage>
  );
};

/** The phone's browser can ask for a password, and keeps what it can't show. */
const Unreadable = ({ link }: { link: string }) => (
  <View style={styles.page}>
    <EmptyView icon="icon_load_failed" text={t('Kit.documentFailed')} hint={t('Kit.documentHint')}>
      <ButtonText text={t('Kit.openElsewhere')} style={styles.button} onPress={() => redirectTo(link)} />
    </EmptyView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  button: { width: 160 },
});
