import { fetchAndActivate, getAll, getRemoteConfig } from '@react-native-firebase/remote-config';
import { isSetUp } from '@/config/providers';

/** The remote-configuration service. It returns the values that the operator has set, as texts. */
export const remoteConfig = {
  async fetch(): Promise<Record<string, string>> {
    if (!isSetUp('Firebase')) return {};
    const service = getRemoteConfig();
    await fetchAndActivate(service);
    return Object.fromEntries(Object.entries(getAll(service)).map(([key, value]) => [key, value.asString()]));
  },
};
