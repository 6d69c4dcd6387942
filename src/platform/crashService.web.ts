/*
 * Hands starts and the messages of errors to `recordCall`, without their stacks.
 */
import { recordCall } from './outsideCalls';

export const crashService = {
  start: (): void => recordCall('crashService', 'start'),
  record: (error: Error): void => recordCall('crashService', 'record', error.message),
};
