import { recordCall } from './outsideCalls';

export const advertising = {
  init: async (): Promise<void> => recordCall('advertising', 'init'),
};
