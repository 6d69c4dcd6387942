import { setting } from '@/config/settings';
import { recordCall } from './outsideCalls';

type Values = Record<string, unknown>;

/** The remote-configuration service. It returns the values that the platform has set. */
export const remoteConfig = {
  async fetch(defaults: Values): Promise<Values> {
    recordCall('remoteConfig', 'fetch', defaults);
    const address = setting('REMOTE_CONFIG_URL');
    if (!address) return {};
    const answer = await fetch(address);
    return answer.ok ? ((await answer.json()) as Values) : {};
  },
};
