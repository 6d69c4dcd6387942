import { beforeEach, expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { AppStatusManager } from '@/session/AppStatusManager';
import { loadTutorFields, updateTutorInfo } from './ownRecord';

const { ask, showToast, line } = vi.hoisted(() => ({
  ask: vi.fn(),
  showToast: vi.fn(),
  line: { reconnect: () => {} },
}));
vi.mock('@/managers/keepLine', () => ({
  onReconnect: (reconnect: () => void) => Object.assign(line, { reconnect }),
}));
vi.mock('@/net/ask', () => ({ ask }));
vi.mock('@/components/dialogs/showToast', () => ({ showToast }));

beforeEach(() => AppStatusManager.setId(2001));

/**
 * Saves a major while there is no connection. Then the connection is back, and the server stores each major that it
 * gets.
 */
const saveWithoutLine = async (Major: string): Promise<unknown[]> => {
  showToast.mockClear();
  ask.mockResolvedValue({ kind: 'noConnection', neverLeft: true });
  updateTutorInfo({ Major });
  expect(await loadTutorFields(['Major'])).toEqual({ kind: 'noConnection' });
  expect(showToast).toHaveBeenCalledOnce();
  const saved: unknown[] = [];
  ask.mockImplementation(async ({ fields }: ServerRequest) => {
    if (fields.Major) saved.push(fields.Major);
    return { kind: 'done', value: [{ Major: saved.at(-1) }] };
  });
  return saved;
};

it('what found no line is saved before anything newer, and before the profile is read', async () => {
  const saved = await saveWithoutLine('數學');
  updateTutorInfo({ Major: '統計' });
  expect(await loadTutorFields(['Major'])).toEqual({ kind: 'done', value: { Major: '統計' } });
  expect(saved).toEqual(['數學', '統計']);
});

it("does not go out under the next user's login", async () => {
  const saved = await saveWithoutLine('數學');
  AppStatusManager.setId(2005);
  await loadTutorFields(['Major']);
  expect(saved).toEqual([]);
});

it('is saved as soon as the line is back', async () => {
  const saved = await saveWithoutLine('數學');
  await line.reconnect();
  expect(saved).toEqual(['數學']);
});

it('a save that the server never answers is given up, and the profile can be read again', async () => {
  ask.mockImplementation(async ({ fields }: ServerRequest) =>
    fields.Major ? { kind: 'noConnection' } : { kind: 'done', value: [{}] },
  );
  updateTutorInfo({ Major: '數學' });
  const load = async () => (await loadTutorFields(['Major'])).kind;
  expect([await load(), await load(), await load()]).toEqual(['noConnection', 'noConnection', 'done']);
});
