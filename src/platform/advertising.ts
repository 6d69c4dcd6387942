import { recordCall } from './outsideCalls';

export const advertising = {
  init: async (): Promise<void> => recordCall('advertising', 'init'),
  /** Loads a full-screen advertisement; true if one is ready. An empty `unitId` has none. */
  async loadInterstitial(
    unitId: string,
    request: { isPersonalised: boolean; keywords: string[] },
  ): Promise<boolean> {
    recordCall('advertising', 'loadInterstitial', unitId, request);
    return unitId !== '';
  },
};
