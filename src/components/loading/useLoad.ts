import type { Result } from '@/net/results';
import type { LoaderState } from './loader';
import { type LoadOptions, useLoader } from './useLoader';

export interface Load<Value> extends LoaderState<Value> {
  /** Loads again and keeps what is shown meanwhile. */
  reload: () => Promise<void>;
  /** The same, with the spinner of a pull. */
  refresh: () => Promise<void>;
  /** The state once no load is under way, for a step that decides by it. It never comes if the page closes first. */
  settled: () => Promise<LoaderState<Value>>;
  /** Changes what is held. A load under way gets the change too, so making it twice must do no harm. */
  update: (edit: (value: Value) => Value) => void;
}

/** What a page shows of the server: `useLoad(() => ask(requests.getTutorInfo(id)), { key: id })`, for `Loaded`. */
export const useLoad = <Value extends NonNullable<unknown> | null>(
  fetch: () => Promise<Result<Value>>,
  options: LoadOptions = {},
): Load<Value> => {
  const [state, loader] = useLoader<Value>(options, (fresh) => fresh.run('load', fetch));
  const run = async (reason: 'load' | 'pull') => {
    if (options.enabled !== false) await loader.run(reason, fetch);
  };
  const { settled, update } = loader;
  return { ...state, reload: () => run('load'), refresh: () => run('pull'), settled, update };
};
