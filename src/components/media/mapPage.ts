import { setting } from '@/config/settings';
import type { CaseRecord } from '@/net/records';

/** A place, and how many degrees around it are shown. */
export type MapRegion = CaseRecord['AddressCoordinate'];

const NEARBY = 0.01;

/** The web page with the map of a region and a marker in its middle; empty when the build has no map service. */
export const mapPage = ({
  latitude = 0,
  longitude = 0,
  latitudeDelta = NEARBY,
  longitudeDelta = NEARBY,
}: MapRegion): string => {
  const service = setting('MAP_URL');
  if (!service) return '';
  const box = [
    longitude - longitudeDelta / 2,
    latitude - latitudeDelta / 2,
    longitude + longitudeDelta / 2,
    latitude + latitudeDelta / 2,
  ];
  return `${service}?bbox=${box.join(',')}&layer=mapnik&marker=${latitude},${longitude}`;
};
