/*
 * Passes the request for tracking permission to `recordCall`, without a system dialog.
 */
import { recordCall } from './outsideCalls';

export const requestTrackingPermission = async (): Promise<void> =>
  recordCall('tracking', 'requestPermission');
