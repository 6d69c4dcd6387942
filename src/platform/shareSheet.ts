import { Share } from 'react-native';
import { recordCall } from './outsideCalls';
import { whileSystemScreen } from './systemScreen';

/** Opens the system's share sheet. Nobody waits for what the user does there. */
export const openShareSheet = (title: string, message: string): void => {
  recordCall('shareSheet', 'open', title, message);
  whileSystemScreen(() => Share.share({ title, message })).catch(() => {});
};
