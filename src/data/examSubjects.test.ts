/*
 * Checks that the exam subjects come from built-in lists until a complete server reply replaces
 * them, and that a failed refresh leaves the last good lists in place. The getters are taken from
 * the module once, so they have to see each later replacement. Since the tests share the module's
 * lists, the built-in ones are put back after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { examSubjectData } from './examSubjects';

const { getHKDSESubjectData, getHKALESubjectData, preLoadDataFromServer, init } = examSubjectData;

const lists = { HKDSESubject: [{ id: 'math', name: 'Maths' }], HKALESubject: [{ id: 'm2', name: 'Pure' }] };

const refreshWith = (answer: () => Promise<Response>) => {
  vi.stubGlobal('fetch', answer);
  // The promise hands over its own resolve as the callback, so it settles with the success flag.
  return new Promise<boolean>(preLoadDataFromServer);
};

afterEach(() => {
  vi.unstubAllGlobals();
  init();
});

it('starts with built-in lists and takes the server’s instead', async () => {
  expect(getHKDSESubjectData('math')).toBe('數學');
  expect(getHKDSESubjectData('Integrated_Science')).toBe('Integrated_Science');

  expect(await refreshWith(async () => Response.json(lists))).toBe(true);
  expect(getHKDSESubjectData()).toEqual(lists.HKDSESubject);
  expect(getHKALESubjectData('m2')).toBe('Pure');

  init();
  expect(getHKDSESubjectData('math')).toBe('數學');
});

it.each<[string, () => Promise<Response>]>([
  ['an error status', async () => Response.json({ HKDSESubject: [], HKALESubject: [] }, { status: 500 })],
  ['a page in place of data', async () => new Response('<html></html>')],
  ['only one list', async () => Response.json({ HKDSESubject: [] })],
  ['no connection', () => Promise.reject(new TypeError('Network request failed'))],
  [
    'no request at all',
    () => {
      // This throws before any promise exists; the refresh must still report false.
      throw new TypeError('Invalid URL');
    },
  ],
])('keeps its lists after %s', async (_, answer) => {
  await refreshWith(async () => Response.json(lists));
  expect(await refreshWith(answer)).toBe(false);
  // The list loaded just before survives: 'Maths', not the built-in '數學'.
  expect(getHKDSESubjectData('math')).toBe('Maths');
  expect(getHKALESubjectData('m2')).toBe('Pure');
});
