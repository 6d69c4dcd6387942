/*
 * Records the request in place of opening a settings page.
 */
import { recordCall } from './outsideCalls';

export const openAppSettings = (): void => recordCall('device', 'openAppSettings');
