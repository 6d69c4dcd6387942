import type { ReactNode } from 'react';
import { t } from '@/i18n/Translations';
import { FailedStrip, FailedView, LoadingView } from './LoadViews';
import type { Load } from './useLoad';

interface LoadedProps<Value> {
  load: Load<Value>;
  /** Stands in place of a list without rows, such as an `EmptyView`. */
  empty?: ReactNode;
  children: (value: Value) => ReactNode;
}

/** Shows a load's value once it is there; until then that it is loading, or that it failed and can be tried again. */
export const Loaded = <Value,>({ load: { value, failed, reload }, empty, children }: LoadedProps<Value>) => {
  if (value === undefined)
    return failed ? <FailedView failure={failed.failure} onRetry={reload} /> : <LoadingView />;
  return (
    <>
      {failed && <FailedStrip text={t('Kit.refreshFailed')} onRetry={reload} />}
      {empty && Array.isArray(value) && value.length === 0 ? empty : children(value)}
    </>
  );
};
