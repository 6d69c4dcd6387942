import { type Ref, useImperativeHandle, useState } from 'react';
import { t } from '@/i18n/Translations';
import type { MapRegion } from '@/platform/mapService';
import { RegionMap } from './RegionMap';
import { ViewerPage } from './ViewerPage';

export interface ModalMapReaderHandle {
  openModal(displayRegion: MapRegion): void;
  closeModal(): void;
}

/** Shows a map over the screen, with a marker where it was opened. */
export const ModalMapReader = ({ ref }: { ref?: Ref<ModalMapReaderHandle> }) => {
  const [isShow, setIsShow] = useState(false);
  const [region, setRegion] = useState<MapRegion>({});
  const closeModal = () => setIsShow(false);
  useImperativeHandle(ref, () => ({
    openModal(displayRegion) {
      setRegion(displayRegion);
      setIsShow(true);
    },
    closeModal,
  }));
  return (
    <ViewerPage isShow={isShow} label={t('Modal.media.map')} onClose={closeModal}>
      <RegionMap region={region} />
    </ViewerPage>
  );
};
