/*
 * Plays lost, refused and successful replies to `createOnce` and checks that a case isn't posted
 * twice. The unanswered try lives in the module and outlasts a single call, so the order of the
 * calls within a test matters, and a test should leave no try behind for the next.
 */
import { expect, it, vi } from 'vitest';
import type { CaseDraft } from '@/net/records';
import { setServerTime } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import { startingCase } from '@/session/CaseDataManager';
import { createOnce, EARLIER_TRY_POSTED } from './createOnce';

/**
 * `vi.mock` is moved above the imports, so the mock it uses must be hoisted as well.
 */
const { ask } = vi.hoisted(() => ({ ask: vi.fn() }));
vi.mock('@/net/ask', () => ({ ask }));
vi.spyOn(AppStatusManager, 'getId').mockReturnValue(1001);

const maths: CaseDraft = { ...startingCase(), Subject: ['math'], Address: ['central'] };
/**
 * Differs in `Address` alone, which isn't among the fields compared with the server's list, but
 * does count when two drafts are compared.
 */
const elsewhere: CaseDraft = { ...maths, Address: ['sha_tin'] };

const LOST = { kind: 'noConnection' };
const BUSY = { kind: 'refused', code: -1 };
const done = (value: unknown) => ({ kind: 'done', value });
/** Years behind the phone's clock. */
const serverTime = Date.UTC(2020, 0);
/**
 * The two replies that a search for the posted case needs, in this order: the latest cases, then
 * the server's time. `age` is how long ago the case was created.
 */
const listed = (age = 0) => [
  done([{ ...maths, ID: 4001, CreateTime: serverTime - age }]),
  done({ serverTime }),
];

/** Posts a case while the server gives exactly these replies. */
const confirm = async (record: CaseDraft, ...replies: object[]) => {
  // Also drops replies that are still queued, and sets the count of calls back to zero.
  ask.mockReset();
  for (const reply of replies) ask.mockResolvedValueOnce(reply);
  const result = await createOnce(record);
  // A missing or an extra request fails here, even if the result is right.
  expect(ask).toHaveBeenCalledTimes(replies.length);
  return result;
};

it('a case that has arrived without a reply is posted', async () => {
  expect(await confirm(maths, LOST, ...listed())).toEqual(done(4001));
});

it('nothing goes out again before the list has been read, and an older case there is another one', async () => {
  // The first loss is the posting, the other two fall on the search for it. The try stays
  // unanswered.
  expect(await confirm(maths, LOST, LOST, LOST)).toEqual({ ...LOST, mayStand: true });
  expect(await confirm(maths, BUSY)).toEqual(BUSY);
  // An hour is far more than the try's age plus 5 seconds, so the listed case doesn't count and a
  // new one is posted.
  expect(await confirm(maths, ...listed(3_600_000), done({ ID: 4002 }))).toEqual(done(4002));
});

it('the first try stands in for the same answers, but not for changed ones', async () => {
  await confirm(maths, LOST, LOST, LOST);
  expect(await confirm(maths, ...listed())).toEqual(done(4001));
  await confirm(maths, LOST, LOST, LOST);
  expect(await confirm(elsewhere, ...listed())).toEqual(done(EARLIER_TRY_POSTED));
  // One reply is enough: the call before has settled the earlier try.
  expect(await confirm(elsewhere, done(4002))).toEqual(done(4002));
});

it('a try is as old as it is, although the server told its time for the first time after it', async () => {
  // Not awaited yet: the watch of the try starts before the server's time is set in the next line.
  const posting = confirm(maths, LOST, ...listed());
  setServerTime(serverTime);
  expect(await posting).toEqual(done(4001));
});
