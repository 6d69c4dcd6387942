import { setting } from '@/config/settings';
import type { Position } from './location';

interface GeocodingReply {
  results?: { formatted_address?: string }[];
}

/** Short, since the user can choose nothing while the app waits for the address. */
const TIME_LIMIT = 10_000;

/** The street address of a position in Chinese, if the geocoding service knows one. */
export const addressAt = async ({ latitude, longitude }: Position): Promise<string | undefined> => {
  const query = new URLSearchParams({
    latlng: `${latitude},${longitude}`,
    key: setting('GOOGLE_API_KEY'),
    language: 'zh-TW',
  });
  try {
    const answer = await fetch(`${setting('GEOCODING_URL')}/maps/api/geocode/json?${query}`, {
      signal: AbortSignal.timeout(TIME_LIMIT),
    });
    const { results }: GeocodingReply = await answer.json();
    return results?.[0]?.formatted_address;
  } catch {
    return undefined;
  }
};
