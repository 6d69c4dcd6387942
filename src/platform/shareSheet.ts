import { Share } from 'react-native';
import { recordCall } from './outsideCalls';

/**
 * Opens the system's share sheet, from a page without open layers. What the user does there isn't reported back, and an
 * iPhone doesn't always tell when it closes.
 */
export const openShareSheet = (title: string, message: string): void => {
  recordCall('shareSheet', 'open', title, message);
  Share.share({ title, message }).catch(() => {});
};
