import { expect, it, vi } from 'vitest';
import type { ServerRequest } from '@/net/envelope';
import { AppStatusManager } from '@/session/AppStatusManager';
import { loadTutorFields, updateTutorInfo } from './ownRecord';

const { ask, showToast } = vi.hoisted(() => ({ ask: vi.fn(), showToast: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
vi.mock('@/components/dialogs/showToast', () => ({ showToast }));

/** Saves a major while the line is down. Then the line is back, and the server keeps each major that it gets. */
const saveWithoutLine = async (Major: string): Promise<unknown[]> => {
  showToast.mockClear();
  ask.mockResolvedValue({ kind: 'noConnection' });
  updateTutorInfo({ Major });
  expect(await loadTutorFields(['Major'])).toEqual({ kind: 'noConnection' });
  expect(showToast).toHaveBeenCalled();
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
