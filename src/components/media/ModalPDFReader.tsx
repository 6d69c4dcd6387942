import { type Ref, useState } from 'react';
import { PdfView } from '@/platform/PdfView';
import { type ModalHandle, useModalHandle } from '../layers/useModalHandle';
import { ViewerPage } from './ViewerPage';

export type ModalPDFReaderHandle = ModalHandle<[link: string]>;

/** Shows a PDF document on the whole screen. */
export const ModalPDFReader = ({ ref }: { ref?: Ref<ModalPDFReaderHandle> }) => {
  const [link, setLink] = useState('');
  const [isShow, closeModal] = useModalHandle(ref, setLink);
  return (
    <ViewerPage isShow={isShow} label="PDF" onClose={closeModal}>
      <PdfView url={link} />
    </ViewerPage>
  );
};
