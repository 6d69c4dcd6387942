import { askUntil } from '@/net/askUntil';
import type { Failure } from '@/net/failureText';
import { timeToCatchUp } from '@/net/lastChange';
import type { Result } from '@/net/results';
import { createListeners } from '@/platform/listeners';

/** Why something is loaded: by the app itself, by pulling the list down, or for the next page of a list. */
export type Reason = 'load' | 'pull' | 'more';

export interface LoaderState<Value> {
  /** Undefined until the first success. A later failure doesn't remove it. */
  value?: Value;
  pending?: Reason;
  failed?: { reason: Reason; failure: Failure };
}

/** A change that a reply has told of, and that the platform's records may show only later. */
interface ExpectedChange<Value> {
  isShown: (value: Value) => boolean;
  /** Makes the change in a value that doesn't show it. */
  edit: (value: Value) => Value;
}

/**
 * Keeps the value loaded last. If two loads overlap, only the later one counts. Soon after a change, it loads once more if
 * `catchesUp` then says so.
 */
export const createLoader = <Value>(catchesUp = () => false) => {
  const changes = createListeners();
  let state: LoaderState<Value> = {};
  let turn = 0;
  /** Changes made during a load. They are made again on its reply, which may be older than they are. */
  let edits: ((value: Value) => Value)[] = [];
  let expected: ExpectedChange<Value> | undefined;

  const become = (next: LoaderState<Value>) => {
    state = next;
    changes.notify();
  };

  const withExpected = (value: Value): Value => {
    if (expected?.isShown(value)) expected = undefined;
    return expected ? expected.edit(value) : value;
  };

  const loader = {
    subscribe: changes.subscribe,
    getState: () => state,
    async run(reason: Reason, fetch: (isWanted: () => boolean) => Promise<Result<Value>>): Promise<void> {
      const own = ++turn;
      edits = [];
      become({ value: state.value, pending: reason });
      const isCurrent = (value: Value) =>
        own !== turn || reason === 'more' || (expected?.isShown(value) ?? true);
      const result = await askUntil(() => fetch(() => own === turn), isCurrent).catch(
        (error: unknown): Failure => {
          console.error('A load failed', error);
          return { kind: 'noConnection' };
        },
      );
      if (own !== turn) return;
      if (result.kind === 'done')
        become({ value: edits.reduce((value, edit) => edit(value), withExpected(result.value)) });
      else become({ value: state.value, failed: { reason, failure: result } });
      const rest = timeToCatchUp();
      if (reason !== 'more' && rest > 0)
        setTimeout(() => own === turn && catchesUp() && loader.run('load', fetch), rest);
    },
    /** Resolves with the state as soon as nothing is loading. */
    settled: (): Promise<LoaderState<Value>> =>
      new Promise((resolve) => {
        const look = () => {
          if (state.pending) return;
          stopLooking();
          resolve(state);
        };
        const stopLooking = changes.subscribe(look);
        look();
      }),
    update(edit: (value: Value) => Value): void {
      if (state.pending) edits.push(edit);
      if (state.value !== undefined) become({ ...state, value: edit(state.value) });
    },
    expect(isShown: (value: Value) => boolean, edit: (value: Value) => Value = (value) => value): void {
      expected = { isShown, edit };
      if (state.value !== undefined) become({ ...state, value: withExpected(state.value) });
    },
    /** Drops the result of the load that is under way. */
    stop(): void {
      turn++;
    },
  };
  return loader;
};

export type Loader<Value> = ReturnType<typeof createLoader<Value>>;
