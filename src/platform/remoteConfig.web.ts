/** Browsers have no remote configuration: the built-in values hold there, or the stored ones. */
export const remoteConfig = {
  fetch: async (): Promise<Record<string, string>> => ({}),
};
