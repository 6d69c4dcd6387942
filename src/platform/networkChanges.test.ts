/*
 * Plays a phone's network reports to `onNetworkChange` and counts the calls of its listener.
 * `listenOn` sets the starting state and subscribes; the function it returns sends one report and
 * gives the count so far.
 */
import { expect, it, vi } from 'vitest';

const OFFLINE = { type: 'NONE', isConnected: false, isInternetReachable: false };

/**
 * Hoisted because `vi.mock` moves above the other statements, and its factory needs this object.
 */
const phone = vi.hoisted(() => ({ report: (_state: object) => {}, state: {} }));
vi.mock('expo-network', () => ({
  addNetworkStateListener: (listener: typeof phone.report) => {
    phone.report = listener;
    return { remove: () => {} };
  },
  getNetworkStateAsync: async () => phone.state,
}));

/** Listens on a phone in this state. Returns how often the listener was called after a report. */
const listenOn = async (state: object) => {
  phone.state = state;
  // Without ".ts" this would load `networkChanges.web.ts`.
  const { onNetworkChange } = await vi.importActual<typeof import('./networkChanges')>('./networkChanges.ts');
  const listener = vi.fn();
  onNetworkChange(listener);
  // Lets the starting state arrive before the first report; otherwise that report would count as
  // the first one and call nobody.
  await Promise.resolve();
  return (type: string, isInternetReachable = true) => {
    phone.report({ type, isConnected: type !== 'NONE', isInternetReachable });
    return listener.mock.calls.length;
  };
};

it('tells of another network, and of one that is back, but not of a signal that grows or fades', async () => {
  const callsAfter = await listenOn({ type: 'WIFI', isConnected: true, isInternetReachable: true });
  expect(['WIFI', 'WIFI', 'CELLULAR', 'CELLULAR'].map((type) => callsAfter(type))).toEqual([0, 0, 1, 1]);
  // The count goes on from 1. NONE is another type but not connected, so it calls nobody, yet it
  // makes the next CELLULAR new again.
  expect([callsAfter('NONE', false), callsAfter('CELLULAR'), callsAfter('CELLULAR')]).toEqual([1, 2, 2]);
});

it('tells a phone that started without a network of its first one, but not again once that reaches the internet', async () => {
  const callsAfter = await listenOn(OFFLINE);
  expect([callsAfter('WIFI', false), callsAfter('WIFI')]).toEqual([1, 1]);
});
