import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/config/Colors';
import { t } from '@/i18n/Translations';
import { lines } from '@/img/lines';
import { NamedPicture } from '@/img/NamedPicture';
import { isReachable } from '@/platform/connection';
import { type MapRegion, mapPage } from '@/platform/mapService';
import { WebPage } from '../page/WebPage';

/**
 * A small map with a marker in its middle. It fills the view around it. Until the map service answers, the marker
 * stands on plain ground.
 */
export const RegionMap = ({ region }: { region: MapRegion }) => {
  const url = mapPage(region);
  const [isReached, setIsReached] = useState(false);
  useEffect(() => {
    isReachable(url).then(setIsReached);
  }, [url]);

  if (isReached) return <WebPage url={url} style={styles.map} />;
  return (
    <NamedPicture aria-label={t('Modal.media.map')} style={styles.map}>
      <Marker />
    </NamedPicture>
  );
};

/** The marker. Its tip is at the place. */
const Marker = () => (
  <View style={styles.marker}>
    <Svg width={MARKER} height={MARKER} viewBox="0 0 24 24">
      <Path d={lines.pin} fill={Colors.SecondaryOrange} fillRule="evenodd" />
    </Svg>
  </View>
);

const MARKER = 48;

const styles = StyleSheet.create({
  map: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#F6F2E8',
  },
  marker: { marginBottom: 0.75 * MARKER },
});
