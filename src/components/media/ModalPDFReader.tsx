import { type Ref, useImperativeHandle, useState } from 'react';
import { PdfView } from '@/platform/PdfView';
import { ViewerPage } from './ViewerPage';

export interface ModalPDFReaderHandle {
  openModal(link: string): void;
  closeModal(): void;
}

/** Shows a PDF document over the screen. */
export const ModalPDFReader = ({ ref }: { ref?: Ref<ModalPDFReaderHandle> }) => {
  const [isShow, setIsShow] = useState(false);
  const [link, setLink] = useState('');
  const closeModal = () => setIsShow(false);
  useImperativeHandle(ref, () => ({
    openModal(address) {
      setLink(address);
      setIsShow(true);
    },
    closeModal,
  }));
  return (
    <ViewerPage isShow={isShow} label="PDF" onClose={closeModal}>
      <PdfView url={link} />
    </ViewerPage>
  );
};
