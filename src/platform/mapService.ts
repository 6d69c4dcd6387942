import { setting } from '@/config/settings';

/** A place, and how many degrees of the map around it are shown. */
export type MapRegion = Partial<
  Record<'latitude' | 'longitude' | 'latitudeDelta' | 'longitudeDelta', number>
>;

const NEARBY = 0.01;

/** The web page of the outside map service that shows a region, with a marker in its middle. */
export const mapPage = ({
  latitude = 0,
  longitude = 0,
  latitudeDelta = NEARBY,
  longitudeDelta = NEARBY,
}: MapRegion): string => {
  const corners = [
    longitude - longitudeDelta / 2,
    latitude - latitudeDelta / 2,
    longitude + longitudeDelta / 2,
    latitude + latitudeDelta / 2,
  ];
  return `${setting('MAP_PAGE')}?bbox=${corners.join(',')}&layer=mapnik&marker=${latitude},${longitude}`;
};
