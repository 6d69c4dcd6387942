import { type Ref, useState } from 'react';
import { t } from '@/i18n/Translations';
import type { MapRegion } from '@/platform/mapService';
import { type ModalHandle, useModalHandle } from '../layers/useModalHandle';
import { RegionMap } from './RegionMap';
import { ViewerPage } from './ViewerPage';

export type ModalMapReaderHandle = ModalHandle<[displayRegion: MapRegion]>;

/** Shows a map on the whole screen, with a marker at the place for which it was opened. */
export const ModalMapReader = ({ ref }: { ref?: Ref<ModalMapReaderHandle> }) => {
  const [region, setRegion] = useState<MapRegion>({});
  const [isShow, closeModal] = useModalHandle(ref, setRegion);
  return (
    <ViewerPage isShow={isShow} label={t('Modal.media.map')} onClose={closeModal}>
      <RegionMap region={region} />
    </ViewerPage>
  );
};
