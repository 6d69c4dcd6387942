import { recordCall } from './outsideCalls';

export const notifications = {
  isPermitted: async (): Promise<boolean> => true,
  requestPermission: async (): Promise<boolean> => {
    recordCall('notifications', 'requestPermission');
    return true;
  },
  getToken: async (): Promise<string> => 'browser-push-token',
};
