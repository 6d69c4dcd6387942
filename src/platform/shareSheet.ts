import { Share } from 'react-native';
import { recordCall } from './outsideCalls';
import { whileSystemScreen } from './systemScreen';

/** Opens the system's share sheet. What the user does there isn't reported back. */
export const openShareSheet = (title: string, message: string): void => {
  recordCall('shareSheet', 'open', title, message);
  whileSystemScreen(() => Share.share({ title, message })).catch(() => {});
};
