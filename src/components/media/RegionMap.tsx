import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { lines } from '@/img/lines';
import { isReachable } from '@/platform/connection';
import { type MapRegion, mapPage } from '@/platform/mapService';
import { WebPage } from '../page/WebPage';
import { Sizes } from '../Sizes';
import { ButtonsRow } from '../text/ButtonsRow';

interface RegionMapProps {
  region: MapRegion;
  /** Too small for the note on a missing connection. */
  isPreview?: boolean;
}

/** A map with a marker in its middle, as large as its place. Without a connection it is only drawn. */
export const RegionMap = ({ region, isPreview }: RegionMapProps) => {
  const url = mapPage(region);
  const [isReached, setIsReached] = useState<boolean>();
  useEffect(() => {
    isReachable(url).then(setIsReached);
  }, [url]);

  if (isReached) return <WebPage url={url} style={styles.map} />;
  return (
    <View role="img" aria-label={t('Modal.media.map')} style={styles.map}>
      <Ground />
      <Marker />
      {isReached === false && !isPreview && (
        <ButtonsRow size={Sizes.T6} color={Colors.gray} viewStyles={styles.note} tx="Modal.media.noMap" />
      )}
    </View>
  );
};

/** Blocks of houses between pale streets, of no town in particular. */
const Ground = () => (
  <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
    <Defs>
      <Pattern id="blocks" width={BLOCK} height={BLOCK} patternUnits="userSpaceOnUse">
        <Path d={LANES} stroke={Colors.white} strokeWidth={3} fill="none" />
        <Path d={ROADS} stroke={Colors.white} strokeWidth={10} fill="none" />
      </Pattern>
    </Defs>
    <Rect width="100%" height="100%" fill="#EAF1EF" />
    <Rect width="100%" height="100%" fill="url(#blocks)" />
  </Svg>
);

/** Its tip stands on the place. */
const Marker = () => (
  <View style={styles.marker}>
    <Svg width={MARKER} height={MARKER} viewBox="0 0 24 24">
      <Path d={lines.pin} fill={Colors.SecondaryOrange} fillRule="evenodd" />
    </Svg>
  </View>
);

const BLOCK = 160;
const ROADS = `M0 40H${BLOCK}M60 0V${BLOCK}`;
const LANES = `M0 100H${BLOCK}M110 40V100M20 100V${BLOCK + 40}M20 0V40`;
const MARKER = 48;

const styles = StyleSheet.create({
  map: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  marker: { marginBottom: 0.75 * MARKER },
  note: {
    position: 'absolute',
    bottom: 24,
    paddingVertical: 8,
    paddingHorizontal: 14,
    borderRadius: Sizes.selectorRadius,
    backgroundColor: Colors.white,
  },
});
