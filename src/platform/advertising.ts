import { recordCall } from './outsideCalls';

export const advertising = {
  init: async (): Promise<void> => recordCall('advertising', 'init'),
  /** Loads a full-screen advertisement, and says whether one is ready. A slot without a unit has none. */
  async loadInterstitial(
    unitId: string,
    request: { isPersonalised: boolean; keywords: string[] },
  ): Promise<boolean> {
    recordCall('advertising', 'loadInterstitial', unitId, request);
    return unitId !== '';
  },
};
