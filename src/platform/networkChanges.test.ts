import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ report: (_state: object) => {} }));
vi.mock('expo-network', () => ({
  addNetworkStateListener: (listener: typeof phone.report) => {
    phone.report = listener;
  },
}));

it('tells of another network, and of one that is back, but not of a signal that grows or fades', async () => {
  // Without ".ts" this would load `networkChanges.web.ts`.
  const { onNetworkChange } = await vi.importActual<typeof import('./networkChanges')>('./networkChanges.ts');
  const listener = vi.fn();
  onNetworkChange(listener);
  const callsAfter = (type: string, isConnected = true) => {
    phone.report({ type, isConnected, isInternetReachable: isConnected });
    return listener.mock.calls.length;
  };
  expect(['WIFI', 'WIFI', 'CELLULAR', 'CELLULAR'].map((type) => callsAfter(type))).toEqual([0, 0, 1, 1]);
  expect([callsAfter('NONE', false), callsAfter('CELLULAR'), callsAfter('CELLULAR')]).toEqual([1, 2, 2]);
});
