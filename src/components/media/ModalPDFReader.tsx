import { type Ref, useImperativeHandle, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { redirectTo } from '@/platform/links';
import { WebPage } from '../page/WebPage';
import { ViewerPage } from './ViewerPage';

export interface ModalPDFReaderHandle {
  openModal(link: string): void;
  closeModal(): void;
}

/** Web pages on Android show no PDF, so the phone's own reader takes the document there. */
const opensOutside = Platform.OS === 'android';

/** Shows a PDF document over the screen. */
export const ModalPDFReader = ({ ref }: { ref?: Ref<ModalPDFReaderHandle> }) => {
  const [isShow, setIsShow] = useState(false);
  const [link, setLink] = useState('');
  const closeModal = () => setIsShow(false);
  useImperativeHandle(ref, () => ({
    openModal(address) {
      if (opensOutside) return redirectTo(address);
      setLink(address);
      setIsShow(true);
    },
    closeModal,
  }));
  return (
    <ViewerPage isShow={isShow} label="PDF" onClose={closeModal}>
      <WebPage url={link} style={styles.page} />
    </ViewerPage>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
