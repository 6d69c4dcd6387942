import { setting } from '@/config/settings';
import type { MapRegion } from './mapService';

export interface PlaceSuggestion {
  place_id: string;
  description: string;
}

interface Point {
  lat: number;
  lng: number;
}

interface Geometry {
  location: Point;
  viewport: { northeast: Point; southwest: Point };
}

/** In milliseconds. The whole screen is locked until the details are there. */
const TIME_LIMITS = { autocomplete: 10_000, details: 3000 };

const askService = async <Reply>(
  service: keyof typeof TIME_LIMITS,
  values: Record<string, string>,
): Promise<Reply> => {
  const query = new URLSearchParams({ ...values, key: setting('GOOGLE_API_KEY'), language: 'zh-HK' });
  const answer = await fetch(`${setting('GEOCODING_URL')}/maps/api/place/${service}/json?${query}`, {
    signal: AbortSignal.timeout(TIME_LIMITS[service]),
  });
  return answer.json();
};

const getCoordinates = ({ location, viewport: { northeast, southwest } }: Geometry): MapRegion => ({
  latitude: location.lat,
  longitude: location.lng,
  latitudeDelta: Math.abs(northeast.lat - southwest.lat),
  longitudeDelta: Math.abs(northeast.lng - southwest.lng),
});

/** Places in Hong Kong that fit what was typed; an empty list if the service fails. */
export const suggestPlaces = (input: string): Promise<PlaceSuggestion[]> =>
  askService<{ predictions?: PlaceSuggestion[] }>('autocomplete', { input, components: 'country:HK' })
    .then(({ predictions }) => predictions ?? [])
    .catch(() => []);

/** Where a suggested place lies; an empty object if the service doesn't tell. */
export const regionOfPlace = ({ place_id }: PlaceSuggestion): Promise<MapRegion> =>
  askService<{ result: { geometry: Geometry } }>('details', { place_id, fields: 'geometry' })
    .then(({ result }) => getCoordinates(result.geometry))
    .catch(() => ({}));
