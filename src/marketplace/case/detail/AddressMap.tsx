/*
 * Shows a map preview that acts as one button. `RegionMap` draws the region, and a transparent
 * button stretched over it takes the taps and hands the same region to the `ModalMapReader`, which
 * is opened through its ref.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { ModalMapReader, type ModalMapReaderHandle } from '@/components/media/ModalMapReader';
import { RegionMap } from '@/components/media/RegionMap';
import { Sizes } from '@/components/Sizes';
import { t } from '@/i18n/Translations';
import type { MapRegion } from '@/platform/mapService';

/** A small map around the address of the lessons; a tap opens it. Nothing if the case has no address. */
export const AddressMap = ({ region }: { region?: MapRegion }) => {
  // Must come before the early return: hooks have to run in every render, also while the region is
  // still missing.
  const reader = useRef<ModalMapReaderHandle>(null);
  // A region without a latitude counts as no address, and so does a latitude of 0.
  if (!region?.latitude) return null;
  return (
    <View style={styles.map}>
      <RegionMap region={region} />
      <Buttons
        aria-label={t('Tab2_Tutor.CaseDetail.showMap')}
        viewStyles={StyleSheet.absoluteFill}
        style={styles.cover}
        onPress={() => reader.current?.openModal(region)}
      />
      <ModalMapReader ref={reader} />
    </View>
  );
};

/**
 * `overflow: 'hidden'` cuts the map to the rounded corners.
 */
const styles = StyleSheet.create({
  map: { height: 80, marginTop: 20, borderRadius: Sizes.selectorRadius, overflow: 'hidden' },
  cover: { flex: 1 },
});
