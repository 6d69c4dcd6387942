/*
 * Checks what the user is told when a change gets no reply. The faked `ask` gives `outcome` to the
 * change and `found` to each later question, and `askChecked` turns the two into a result.
 */
import { expect, it, vi } from 'vitest';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Outcome } from './ask';
import { askChecked } from './askChecked';
import { failureText } from './failureText';
import { requests } from './requests';
import { done } from './results';

const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('./ask', () => ({ ask }));
// Without a user, `askAfterLoss` would give up before asking the witness.
vi.spyOn(AppStatusManager, 'getId').mockReturnValue(1001);

const LOST: Outcome<never> = { kind: 'noConnection' };
const NEVER_LEFT: Outcome<never> = { kind: 'noConnection', neverLeft: true };

it.each([
  ['is found', LOST, done('made'), 'done'],
  ['is not found', LOST, done(''), '未能確認剛才的操作是否完成'],
  ['can not be looked up', LOST, LOST, '未能確認剛才的操作是否完成'],
  ['never left', NEVER_LEFT, LOST, '未能連接伺服器'],
])('a change without a reply that %s', async (_, outcome, found, told) => {
  ask.mockReset().mockResolvedValue(found).mockResolvedValueOnce(outcome);
  // `Boolean` is the test for arrival: 'made' passes, and the empty text doesn't.
  const result = await askChecked(requests.getCoupon('A'), requests.getServerTime(), Boolean);
  expect(result.kind === 'done' ? 'done' : failureText(result)).toContain(told);
});
