/*
 * Tests paging against a loader, with replies that the test gives by hand. `openList` notes each
 * request in `asked`, so a test can answer requests in any order, lose one or leave it open, and
 * then compare the state and the cursors sent. It returns with the first page loaded, so request 0
 * is used up and a test's own requests start at 1.
 */
import { describe, expect, it, vi } from 'vitest';
import { createLoader } from '@/net/loader';
import { done, type Result } from '@/net/results';
import { AppStatusManager } from '@/session/AppStatusManager';
import { type Pages, pagesOf } from './paging';

/** A list of numbers, two to a page, whose requests the test answers. */
const openList = async (firstPage = [1, 2]) => {
  const asked: { last?: number; answer: (result: Result<number[]>) => void }[] = [];
  const loader = createLoader<Pages<number>>();
  const list = pagesOf(loader, {
    pageSize: 2,
    idOf: (row) => row,
    fetch: ({ last }) => new Promise((answer) => asked.push({ last, answer })),
  });
  const answer = async (request: number, page: number[] | 'lost') => {
    asked[request]?.answer(page === 'lost' ? { kind: 'noConnection' } : done(page));
    // Lets the promises that wait for the reply run, so that the state is up to date when the test
    // looks at it.
    await new Promise((resolve) => setTimeout(resolve));
  };
  list.reload();
  // The default page is full, two rows of two, so the list expects more.
  await answer(0, firstPage);
  return { ...list, loader, answer, state: loader.getState, cursors: () => asked.map(({ last }) => last) };
};

describe('a paged list', () => {
  it('asks for each page once, from its last row, until a short one', async () => {
    const list = await openList();
    list.loadMore();
    // Sends nothing, because the first call is still pending. That is why the cursor 2 appears
    // once below.
    list.loadMore();
    // Row 2 is there already and is merged by its id. The page is full and the rows grow from two
    // to three, so there may be more.
    await list.answer(1, [2, 3]);
    list.loadMore();
    await list.answer(2, [4]);
    list.loadMore();
    expect(list.cursors()).toEqual([undefined, 2, 3]);
    expect(list.state()).toEqual({ value: { rows: [1, 2, 3, 4], hasMore: false } });
  });

  it('ends at a page that brings nothing new', async () => {
    const list = await openList();
    list.loadMore();
    // The page is full, but the number of rows stays at two, which ends the list. Otherwise it
    // would ask for the same page for ever.
    await list.answer(1, [1, 2]);
    expect(list.state().value?.hasMore).toBe(false);
  });

  it('drops a page that arrives after a refresh', async () => {
    const list = await openList();
    list.loadMore();
    list.refresh();
    // Request 2 is the refresh. It is answered before request 1, which it has overtaken.
    await list.answer(2, [8, 9]);
    await list.answer(1, [3, 4]);
    expect(list.state()).toEqual({ value: { rows: [8, 9], hasMore: true } });
  });

  it('keeps its rows when a reply is lost, and loads at the next pull', async () => {
    const list = await openList();
    list.loadMore();
    await list.answer(1, 'lost');
    expect(list.state()).toMatchObject({ value: { rows: [1, 2] }, failed: { reason: 'more' } });
    list.refresh();
    await list.answer(2, [7]);
    expect(list.state()).toEqual({ value: { rows: [7], hasMore: false } });
  });

  it('reloads as far as it was read', async () => {
    const list = await openList();
    list.loadMore();
    await list.answer(1, [3, 4]);
    list.reload();
    // Two rows of the four held before, so the reload asks for another page. Until that is there,
    // the old rows stay in the state.
    await list.answer(2, [0, 1]);
    expect(list.state().value?.rows).toEqual([1, 2, 3, 4]);
    await list.answer(3, [2, 3]);
    expect(list.state()).toEqual({ value: { rows: [0, 1, 2, 3], hasMore: true } });
  });

  it('reloads once more after a load, however often news came during it', async () => {
    const list = await openList();
    list.reload();
    let isSettled = false;
    const settled = list.loader.settled().finally(() => {
      isSettled = true;
    });
    // All of these come while request 1 is open, and together must cause one more request.
    for (let news = 0; news < 30; news++) list.reload();
    await list.answer(1, [3, 4]);
    expect(list.state()).toMatchObject({ value: { rows: [3, 4] }, pending: 'load' });
    expect(isSettled).toBe(false);
    await list.answer(2, [5, 6]);
    expect(await settled).toEqual({ value: { rows: [5, 6], hasMore: true } });
    expect(list.cursors()).toHaveLength(3);
  });

  it('reloads once more after a lost reply too, unless the user has logged out', async () => {
    AppStatusManager.setId(1001);
    const list = await openList();
    list.reload();
    list.reload();
    await list.answer(1, 'lost');
    expect(list.cursors()).toHaveLength(3);
    list.reload();
    // The user logs out while request 2 is open, so its loss must not lead to a fourth request.
    AppStatusManager.setId(null);
    await list.answer(2, 'lost');
    expect(list.cursors()).toHaveLength(3);
    expect(list.state().failed).toBeDefined();
  });

  it('does not bring back a row that was removed while a page was on its way', async () => {
    const list = await openList();
    list.loadMore();
    // Request 1 was sent with the rows 1 and 2 held, so its reply is merged into a list that still
    // has row 1. The removal must be made again on the result.
    list.loader.update((pages) => ({ ...pages, rows: pages.rows.filter((row) => row !== 1) }));
    await list.answer(1, [3]);
    expect(list.state().value?.rows).toEqual([2, 3]);
  });

  it('fails, rather than waits for ever, when its reply cannot be read', async () => {
    vi.spyOn(console, 'error').mockImplementationOnce(() => {});
    const loader = createLoader();
    await loader.run('load', () => Promise.reject(new TypeError('not a list')));
    expect(loader.getState().failed).toBeDefined();
  });
});
