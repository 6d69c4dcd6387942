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

/** Where the phone is. The first time, the system asks the user for permission. */
export const readPosition = async (): Promise<PositionAnswer> => {
  const { granted } = await requestForegroundPermissionsAsync();
  if (!granted) return { isPermitted: false };
  const position = await getCurrentPositionAsync().catch(() => undefined);
  return { isPermitted: true, position: position?.coords };
};
