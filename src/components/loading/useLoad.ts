import type { Loader, LoaderState } from '@/net/loader';
import type { Result } from '@/net/results';
import { type LoadOptions, useLoader } from './useLoader';

export interface Load<Value> extends LoaderState<Value> {
  /** Loads again. The old value is shown meanwhile. */
  reload: () => Promise<void>;
  /** Like `reload`, with the spinner of a list that was pulled down. */
  refresh: () => Promise<void>;
  /** Resolves with the state as soon as nothing is loading. If the page closes before, it never resolves. */
  settled: () => Promise<LoaderState<Value>>;
  /** Changes the value. If a load is under way, the change is made on its reply too, so it must do no harm twice. */
  update: (edit: (value: Value) => Value) => void;
}

/**
 * Loads what a page shows: `useLoad(() => ask(requests.getTutorInfo(id)), { key: id })`. Show it with `Loaded`. A reload
 * gets the old value.
 */
export const useLoad = <Value extends NonNullable<unknown> | null>(
  fetch: (old?: Value) => Promise<Result<Value>>,
  options: LoadOptions = {},
): Load<Value> => {
  const start = (of: Loader<Value>, reason: 'load' | 'pull') =>
    of.run(reason, () => fetch(of.getState().value));
  const [state, loader] = useLoader<Value>(options, (fresh) => start(fresh, 'load'));
  const run = async (reason: 'load' | 'pull') => {
    if (options.enabled !== false) await start(loader, reason);
  };
  const { settled, update } = loader;
  return { ...state, reload: () => run('load'), refresh: () => run('pull'), settled, update };
};
