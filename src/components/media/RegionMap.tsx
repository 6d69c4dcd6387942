import { useEffect, useId, useState } from 'react';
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
  /** True for a small map, which has no space for the note that a drawn map isn't a real one. */
  isPreview?: boolean;
}

/**
 * A map with a marker in its middle. It fills the view around it. Without a connection it shows an invented, drawn
 * map.
 */
export const RegionMap = ({ region, isPreview }: RegionMapProps) => {
  const groundId = useId();
  const url = mapPage(region);
  const [isReached, setIsReached] = useState<boolean>();
  useEffect(() => {
    isReachable(url).then(setIsReached);
  }, [url]);

  if (isReached) return <WebPage url={url} style={styles.map} />;
  return (
    <View role="img" aria-label={t('Modal.media.map')} style={styles.map}>
      {!isPreview && <Ground id={groundId} />}
      <Marker />
      {isReached === false && !isPreview && (
        <ButtonsRow size={Sizes.T6} color={Colors.gray} viewStyles={styles.note} tx="Modal.media.noMap" />
      )}
    </View>
  );
};

/**
 * The drawn map: houses, parks and a river. The pattern needs its own id, since a browser doesn't find one that is
 * shared with a hidden page.
 */
const Ground = ({ id }: { id: string }) => (
  <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
    <Defs>
      <Pattern
        id={id}
        width={BLOCK}
        height={BLOCK}
        patternUnits="userSpaceOnUse"
        patternTransform="rotate(-12)"
      >
        <Path d={PARKS} fill="#CDEBC8" />
        <Path d={HOUSES} fill="#EBE3D3" />
        <Path d={RIVER} stroke="#BFE3F5" strokeWidth={13} fill="none" />
        <Path d={LANES} stroke={Colors.white} strokeWidth={3} fill="none" />
        <Path d={ROADS} stroke={Colors.white} strokeWidth={9} fill="none" />
        <Path d={ROADS} stroke="#FFE3A3" strokeWidth={5} fill="none" />
      </Pattern>
    </Defs>
    <Rect width="100%" height="100%" fill={GROUND} />
    <Rect width="100%" height="100%" fill={`url(#${id})`} />
  </Svg>
);

/** The marker. Its tip is at the place. */
const Marker = () => (
  <View style={styles.marker}>
    <Svg width={MARKER} height={MARKER} viewBox="0 0 24 24">
      <Path d={lines.pin} fill={Colors.SecondaryOrange} fillRule="evenodd" />
    </Svg>
  </View>
);

const GROUND = '#F6F2E8';
const BLOCK = 160;
const ROADS = `M0 40H${BLOCK}M60 0V${BLOCK}`;
const LANES = `M0 100H${BLOCK}M110 40V100M20 100V${BLOCK + 40}M20 0V40`;
const RIVER = `M138 0c-14 50 14 110 0 ${BLOCK}`;
const PARKS = 'M68 48h38v48H68zM26 106h28v48H26z';
const HOUSES =
  'M4 50h20v18H4zM30 50h22v18H30zM4 74h48v20H4zM26 6h26v26H26zM70 6h20v26H70zM96 6h22v26H96zM70 108h48v20H70zM70 134h48v20H70z';
const MARKER = 48;

const styles = StyleSheet.create({
  map: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: GROUND,
  },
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
