import {
  enableNetworkProviderAsync,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
}

export interface PositionAnswer {
  isPermitted: boolean;
  /** Missing when the phone could not tell where it is. */
  position?: Position;
}

const findPosition = async (limit?: number) => {
  // Android may ask the user here to switch the location on. The time until the answer doesn't count.
  await enableNetworkProviderAsync();
  const timeIsUp = new Promise<undefined>((resolve) => limit && setTimeout(resolve, limit, undefined));
  return Promise.race([getCurrentPositionAsync(), timeIsUp]);
};

/**
 * Where the phone is. The first time, the system asks the user for permission. The limit, in milliseconds, counts from
 * the user's last answer to the system.
 */
export const readPosition = async (limit?: number): Promise<PositionAnswer> => {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return { isPermitted: false };
  const position = await findPosition(limit).catch(() => undefined);
  return { isPermitted: true, position: position?.coords };
};
