import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** Asks whether the app may track; the system decides whether the user is asked again. */
export const requestTrackingPermission = async (): Promise<void> => {
  await requestTrackingPermissionsAsync();
};
