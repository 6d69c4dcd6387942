import { createListeners } from '@/platform/listeners';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { Failure } from './failureText';
import type { Result } from './results';

/** Why something is loaded: by the app itself, by pulling the list down, or for the next page of a list. */
export type Reason = 'load' | 'pull' | 'more';

export interface LoaderState<Value> {
  /** Undefined until the first success. A later failure doesn't remove it. */
  value?: Value;
  pending?: Reason;
  failed?: { reason: Reason; failure: Failure };
}

type Fetch<Value> = (isWanted: () => boolean) => Promise<Result<Value>>;

/**
 * Keeps the value loaded last. Of the loads that the app asks for while another one is under way, only the last follows
 * it. Pulling down doesn't wait: then the load under way no longer counts.
 */
export const createLoader = <Value>() => {
  const changes = createListeners();
  let state: LoaderState<Value> = {};
  let turn = 0;
  /** Changes made during a load. They are made again on its reply, which may be older than they are. */
  let edits: ((value: Value) => Value)[] = [];
  let underWay: Promise<void> | undefined;
  let waiting: Fetch<Value> | undefined;

  const become = (next: LoaderState<Value>) => {
    state = next;
    changes.notify();
  };

  const start = async (reason: Reason, fetch: Fetch<Value>): Promise<void> => {
    const own = ++turn;
    const userId = AppStatusManager.getId();
    edits = [];
    waiting = undefined;
    become({ value: state.value, pending: reason });
    const result = await fetch(() => own === turn).catch((error: unknown): Failure => {
      console.error('A load failed', error);
      return { kind: 'noConnection' };
    });
    if (own !== turn) return;
    state =
      result.kind === 'done'
        ? { value: edits.reduce((value, edit) => edit(value), result.value) }
        : { value: state.value, failed: { reason, failure: result } };
    underWay = undefined;
    // A logout ends loads too, and after it none may open a new line.
    if (waiting && AppStatusManager.getId() === userId) return run('load', waiting);
    changes.notify();
  };

  const run = (reason: Reason, fetch: Fetch<Value>): Promise<void> => {
    if (reason === 'load' && underWay) waiting = fetch;
    else underWay = start(reason, fetch);
    return underWay;
  };

  return {
    subscribe: changes.subscribe,
    getState: () => state,
    run,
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
      underWay = undefined;
    },
  };
};

export type Loader<Value> = ReturnType<typeof createLoader<Value>>;
