import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

export interface Position {
  latitude: number;
  longitude: number;
}

export interface PositionAnswer {
  isPermitted: boolean;
  /** Missing when the phone could not tell where it is. */
  position?: Position;
}

/**
 * Where the phone is. The first time, the system asks the user for permission. The limit, in milliseconds, counts from
 * the permission on.
 */
export const readPosition = async (limit?: number): Promise<PositionAnswer> => {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return { isPermitted: false };
  const timeIsUp = new Promise<undefined>((resolve) => limit && setTimeout(resolve, limit, undefined));
  const position = await Promise.race([getCurrentPositionAsync(), timeIsUp]).catch(() => undefined);
  return { isPermitted: true, position: position?.coords };
};
