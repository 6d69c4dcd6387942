/*
 * Runs the store against a fake phone whose storage can be switched to full, and reads through
 * both `get` and `getMany`, since each must prefer a remembered refusal to what the phone holds.
 */
import { expect, it, vi } from 'vitest';
import { keyValueStore } from './keyValueStore';

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factory uses this object.
 */
const phone = vi.hoisted(() => ({ stored: new Map<string, string>(), isFull: false }));

vi.mock('@react-native-async-storage/async-storage', () => {
  const change = async (work: () => void) => {
    if (phone.isFull) throw new Error('The storage is full');
    work();
  };
  const getItem = async (key: string) => phone.stored.get(key) ?? null;
  return {
    default: {
      getItem,
      multiGet: (keys: string[]) => Promise.all(keys.map(async (key) => [key, await getItem(key)])),
      setItem: (key: string, text: string) => change(() => phone.stored.set(key, text)),
      removeItem: (key: string) => change(() => phone.stored.delete(key)),
    },
  };
});

it('remembers what a full phone refuses to store or to delete, until the phone stores something newer', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const read = async () => [await keyValueStore.get('a'), await keyValueStore.getMany(['a', 'b'])];
  await keyValueStore.set('a', 'old');
  phone.isFull = true;
  await keyValueStore.set('b', 'new');
  await keyValueStore.remove('a');
  // The phone itself still holds 'old' for a and nothing for b, so both answers come from the
  // remembered refusals.
  expect(await read()).toEqual([null, { a: null, b: 'new' }]);
  phone.isFull = false;
  await keyValueStore.set('a', 'newer');
  // This deletion succeeds and must also forget the remembered 'new', or b would come back.
  await keyValueStore.remove('b');
  expect(await read()).toEqual(['newer', { a: 'newer', b: null }]);
});
