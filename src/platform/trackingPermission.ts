import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { isSetUp } from '@/config/providers';

/** Asks whether Facebook may hear of the user; nothing else tracks people. The system decides whether it asks again. */
export const requestTrackingPermission = async (): Promise<void> => {
  if (isSetUp('Facebook')) await requestTrackingPermissionsAsync();
};

/** Only iPhones ask. */
export const mayTrack = async (): Promise<boolean> => (await getTrackingPermissionsAsync()).granted;
