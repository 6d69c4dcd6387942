/*
 * Stands in for a geocoding service with a fixed table of addresses. A position leads to its
 * nearest address, and a text to suggestions whose `place_id` is a row number of the table, which
 * the details route then turns into a position. The three lookups share one switch in the world
 * that makes them fail.
 */
import { type HttpRoutes, json } from '../http';

/** Street addresses with their positions, written as the geocoding service writes them. */
const ADDRESSES: [latitude: number, longitude: number, address: string][] = [
  [22.2819, 114.1582, '香港中環皇后大道中99號'],
  [22.2866, 114.1916, '香港北角英皇道500號'],
  [22.2479, 114.1568, '香港香港仔湖北街1號'],
  [22.2772, 114.1717, '香港灣仔莊士敦道128號'],
  [22.3193, 114.1694, '香港旺角彌敦道700號'],
  [22.3303, 114.1622, '香港深水埗欽州街37號'],
  [22.3125, 114.2252, '香港觀塘觀塘道418號'],
  [22.342, 114.1938, '香港黃大仙正德街103號'],
  [22.3827, 114.1883, '香港沙田正街18號'],
  [22.4513, 114.1644, '香港大埔安慈路9號'],
  [22.3721, 114.1133, '香港荃灣青山公路398號'],
  [22.4445, 114.0222, '香港元朗教育路1號'],
];

/** How many degrees a place's map shows on each side. */
const AROUND = 0.002;

/**
 * Finds the nearest known address for a position, and the addresses that contain a text. Tests can make both fail
 * through `/control`.
 */
export const geocodingRoutes: HttpRoutes = {
  'GET /maps/api/geocode/json': ({ url }, world) => {
    if (world.isGeocodingDown) return json({ status: 'UNKNOWN_ERROR' }, 500);
    // `22.32,114.17` becomes two numbers. Without `latlng` both are 0, and the search still gives
    // an address.
    const [latitude = 0, longitude = 0] = (url.searchParams.get('latlng') ?? '').split(',').map(Number);
    const distance = ([north, east]: (typeof ADDRESSES)[number]) =>
      Math.hypot(north - latitude, east - longitude);
    // Distances are in plain degrees and serve just for ordering: 22.32,114.17 is about 0.0009
    // from the fifth row, which wins. The sorting must work on a copy, because `place_id` depends
    // on the order of `ADDRESSES`.
    const [nearest] = ADDRESSES.toSorted((one, other) => distance(one) - distance(other));
    return json({ status: 'OK', results: nearest ? [{ formatted_address: nearest[2] }] : [] });
  },
  'GET /maps/api/place/autocomplete/json': ({ url }, world) => {
    if (world.isGeocodingDown) return json({ status: 'UNKNOWN_ERROR' }, 500);
    // The row number is taken before filtering, so it still fits the whole table: a search for 旺角
    // gives `4`, not `0`. An empty input matches every row, and the first five are sent.
    const predictions = ADDRESSES.map(([, , description], index) => ({
      description,
      place_id: String(index),
    }))
      .filter(({ description }) => description.includes(url.searchParams.get('input') ?? ''))
      .slice(0, 5);
    return json({ status: 'OK', predictions });
  },
  'GET /maps/api/place/details/json': ({ url }, world) => {
    // A number past the table, such as 12, finds no place and gets the same error as a service
    // that is down.
    const place = ADDRESSES[Number(url.searchParams.get('place_id'))];
    if (world.isGeocodingDown || !place) return json({ status: 'UNKNOWN_ERROR' }, 500);
    const point = (shift: number) => ({ lat: place[0] + shift, lng: place[1] + shift });
    // For the first row the corners are 22.2839,114.1602 and 22.2799,114.1562.
    const viewport = { northeast: point(AROUND), southwest: point(-AROUND) };
    return json({ status: 'OK', result: { geometry: { location: point(0), viewport } } });
  },
  'POST /control/geocoding': ({ url }, world) => {
    // Any value but `true`, or none, brings the service back.
    world.isGeocodingDown = url.searchParams.get('down') === 'true';
    return json({});
  },
};
