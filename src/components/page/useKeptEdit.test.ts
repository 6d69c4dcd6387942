/*
 * Checks what a new start of the app does with an edit that an earlier one left behind. The mocks
 * read the user and the stored drafts from `phone`, so a test sets the scene there, runs
 * `saveLeftEdit`, and looks at what was sent and what is still stored.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { done } from '@/net/results';

const phone = vi.hoisted(() => ({ userId: 7, drafts: [] as unknown[] }));

vi.mock('../dialogs/showToast', () => ({ showToast: () => {} }));
vi.mock('@/session/AppStatusManager', () => ({ AppStatusManager: { getId: () => phone.userId } }));
vi.mock('@/session/AsyncStorageManager', () => ({
  AsyncStorageManager: {
    get: async () => phone.drafts,
    save: async (_: string, drafts: unknown[]) => {
      phone.drafts = drafts;
    },
  },
}));

const before = { Major: '數學', Sex: 'F' };

beforeEach(() => {
  // `useKeptEdit` holds its drafts and opened forms at module level. A fresh module acts as a new
  // start, so each test imports it only after `phone` is filled.
  vi.resetModules();
  const draft = { before: JSON.stringify(before), edited: JSON.stringify({ Major: '統計', Sex: 'M' }) };
  Object.assign(phone, { userId: 7, drafts: [['7 tab', draft]] });
});

// In the second row Sex went from F to X elsewhere, so the draft's M is dropped and only its Major
// is taken.
it.each([
  ['saves what the last start could not', 7, before, [{ Major: '統計', Sex: 'M' }], 0],
  ['keeps what was changed elsewhere', 7, { ...before, Sex: 'X' }, [{ Major: '統計', Sex: 'X' }], 0],
  ['saves nothing that has been saved or replaced', 7, { Major: '化學', Sex: 'X' }, [], 0],
  ["leaves another user's edit alone", 8, before, [], 1],
])('%s', async (_, userId, stored, saved, left) => {
  phone.userId = userId;
  const { saveLeftEdit } = await import('./useKeptEdit');
  const sent: unknown[] = [];
  await saveLeftEdit({
    name: 'tab',
    isRecord: true,
    load: async () => done(stored),
    save(content, _loaded, onEnd) {
      sent.push(content);
      onEnd(true);
    },
  });
  expect(sent).toEqual(saved);
  expect(phone.drafts).toHaveLength(left);
});

it('tries a refused edit only once, and keeps it for its form', async () => {
  const { hasLeftEdits, saveLeftEdit } = await import('./useKeptEdit');
  const form = { name: 'tab', isRecord: true, load: async () => done(before) };
  await saveLeftEdit({ ...form, load: async () => ({ kind: 'noConnection' }), save: () => {} });
  expect(await hasLeftEdits()).toBe(true);
  const save = vi.fn((_content, _loaded, onEnd: (isSaved: boolean) => void) => onEnd(false));
  await saveLeftEdit({ ...form, save });
  await saveLeftEdit({ ...form, save });
  // The refusal marks the draft as given up, so the second call returns before it loads or saves.
  expect(save).toHaveBeenCalledTimes(1);
  expect(await hasLeftEdits()).toBe(false);
  expect(phone.drafts).toHaveLength(1);
});
