import type { ReactNode } from 'react';
import { t } from '@/i18n/Translations';
import { FailedStrip, FailedView, LoadingView } from './LoadViews';
import type { Load } from './useLoad';

interface LoadedProps<Value> {
  load: Load<Value>;
  /** Shown instead of an empty list, such as an `EmptyView`. */
  empty?: ReactNode;
  children: (value: Value) => ReactNode;
}

/**
 * Shows the value of a load. Until it is there, shows that it is loading, or that it failed, with a button to try
 * again.
 */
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
