import { Share } from 'react-native';
import { recordCall } from './outsideCalls';

/** Opens the system's share sheet. Nobody waits for what the user does there. */
export const openShareSheet = (title: string, message: string): void => {
  recordCall('shareSheet', 'open', title, message);
  Share.share({ title, message }).catch(() => {});
};
