import { getTrackingPermissionsAsync, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { isSetUp } from '@/config/providers';

/**
 * Asks the user whether Facebook may be told what they do; no other service tracks people. The system decides whether
 * it asks again.
 */
export const requestTrackingPermission = async (): Promise<void> => {
  if (isSetUp('Facebook')) await requestTrackingPermissionsAsync();
};

/** Whether Facebook may be told. Only iPhones ask; elsewhere it is always true. */
export const mayTrack = async (): Promise<boolean> => (await getTrackingPermissionsAsync()).granted;
