/*
 * Checks how saves and loads of the tutor's own record share one queue. `ask` is replaced by a
 * fake that parks each request in `waiting`, and `answer` ends the parked request, so a test
 * decides when and how each one finishes. Saves are started without waiting, as the order in which
 * they leave is what is tested.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { Outcome } from '@/net/ask';
import type { ServerRequest } from '@/net/envelope';
import { AppStatusManager } from '@/session/AppStatusManager';
import { loadTutorFields, updateTutorInfo } from './ownRecord';

/**
 * `vi.mock` is moved above the imports, so its factories can only use variables that `vi.hoisted`
 * creates even earlier.
 */
const { ask, tellLater } = vi.hoisted(() => ({ ask: vi.fn(), tellLater: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
vi.mock('@/components/dialogs/tellLateFailure', () => ({ tellLater }));

const NO_LINE = { kind: 'noConnection', neverLeft: true };

/** What the server holds. Each request waits until `answer` lets it end. */
let major: unknown;
let waiting: { fields: Record<string, unknown>; end: (outcome: unknown) => void }[] = [];

/**
 * Waiting for exactly one request also proves that two are never out at once. Without an outcome
 * the request succeeds, and a `Major` in it becomes what the server holds.
 */
const answer = async (outcome?: Partial<Outcome<unknown>>): Promise<void> => {
  await vi.waitFor(() => expect(waiting).toHaveLength(1));
  const [{ fields, end }] = waiting.splice(0) as [(typeof waiting)[0]];
  if (!outcome && fields.Major) major = fields.Major;
  end(outcome ?? { kind: 'done', value: [{ Major: major }] });
};

beforeEach(() => {
  AppStatusManager.setId(2001);
  waiting = [];
  tellLater.mockClear();
  ask.mockImplementation(({ fields }: ServerRequest) => new Promise((end) => waiting.push({ fields, end })));
});

it('an earlier save that is repeated never undoes a later one, and a form waits for both', async () => {
  updateTutorInfo({ Major: '數學' });
  updateTutorInfo({ Major: '統計' });
  const form = loadTutorFields(['Major']);
  // This failure lacks `neverLeft`, so the first save may have arrived and is sent again before
  // the second gets its turn. That makes three more answers, and the load reads 統計.
  await answer({ kind: 'noConnection' });
  for (const _ of ['the first again', 'the second', 'the load']) await answer();
  expect(await form).toEqual({ kind: 'done', value: { Major: '統計' } });
  expect(tellLater).not.toHaveBeenCalled();
});

it('without a line, all that wait fail together, each save with a word; then the next one goes out', async () => {
  const saves = [updateTutorInfo({ Major: '化學' }), updateTutorInfo({ Major: '物理' })];
  const form = loadTutorFields(['Major']);
  // One answer is enough for all three: with `neverLeft`, those still in the queue fail without
  // being sent.
  await answer(NO_LINE as Outcome<unknown>);
  expect(await Promise.all(saves)).toEqual([false, false]);
  expect(await form).toEqual(NO_LINE);
  expect(tellLater).toHaveBeenCalledTimes(2);
  const next = updateTutorInfo({ Major: '生物' });
  await answer();
  expect(await next).toBe(true);
});

it("nothing goes out under the next user's login, nor is anything told there", async () => {
  updateTutorInfo({ Major: '化學' });
  const second = updateTutorInfo({ Major: '物理' });
  await vi.waitFor(() => expect(waiting).toHaveLength(1));
  // The second save is still queued when the user changes, so it ends as false without a request.
  AppStatusManager.setId(2005);
  await answer();
  expect(await second).toBe(false);
  AppStatusManager.setId(null);
  expect(await updateTutorInfo({ Major: '生物' })).toBe(false);
  expect(waiting).toEqual([]);
  expect(tellLater).not.toHaveBeenCalled();
});
