import type { Failure } from '@/net/failureText';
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

/** Keeps the value loaded last. If two loads overlap, only the later one counts. */
export const createLoader = <Value>() => {
  const changes = createListeners();
  let state: LoaderState<Value> = {};
  let turn = 0;
  /** Changes made during a load. They are made again on its reply, which may be older than they are. */
  let edits: ((value: Value) => Value)[] = [];

  const become = (next: LoaderState<Value>) => {
    state = next;
    changes.notify();
  };

  return {
    subscribe: changes.subscribe,
    getState: () => state,
    async run(reason: Reason, fetch: (isWanted: () => boolean) => Promise<Result<Value>>): Promise<void> {
      const own = ++turn;
      edits = [];
      become({ value: state.value, pending: reason });
      const result = await fetch(() => own === turn).catch((error: unknown): Failure => {
        console.error('A load failed', error);
        return { kind: 'noConnection' };
      });
      if (own !== turn) return;
      if (result.kind === 'done') become({ value: edits.reduce((value, edit) => edit(value), result.value) });
      else become({ value: state.value, failed: { reason, failure: result } });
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
    /** Drops the result of the load that is under way. */
    stop(): void {
      turn++;
    },
  };
};

export type Loader<Value> = ReturnType<typeof createLoader<Value>>;
