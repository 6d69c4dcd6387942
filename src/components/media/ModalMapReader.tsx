import { type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/Translations';
import { type MapRegion, mapPage } from '@/platform/mapService';
import { type ModalHandle, useModalHandle } from '../layers/useModalHandle';
import { WebPage } from '../page/WebPage';
import { ViewerPage } from './ViewerPage';

export type ModalMapReaderHandle = ModalHandle<[displayRegion: MapRegion]>;

/** Shows a map on the whole screen, with a marker at the place for which it was opened. */
export const ModalMapReader = ({ ref }: { ref?: Ref<ModalMapReaderHandle> }) => {
  const [region, setRegion] = useState<MapRegion>({});
  const [isShow, closeModal] = useModalHandle(ref, setRegion);
  return (
    <ViewerPage isShow={isShow} label={t('Modal.media.map')} onClose={closeModal}>
      <WebPage url={mapPage(region)} style={styles.map} />
    </ViewerPage>
  );
};

const styles = StyleSheet.create({ map: { flex: 1 } });
