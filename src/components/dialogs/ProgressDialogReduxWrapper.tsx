import { memo, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { StoreState } from '@/net/store';
import { ProgressDialog } from './ProgressDialog';

/**
 * The spinner for the whole app. It blocks touches while the store says that something loads. `memo` keeps it from
 * being drawn again for any other reason, which would bring back a layer that the user has removed by a tap.
 */
export const ProgressDialogReduxWrapper = memo(() => {
  const store = useStore<StoreState>();
  const [progress, setProgress] = useState({ visible: false });
  useEffect(() => {
    let isLoading = false;
    const follow = () => {
      const { type, loading = false } = store.getState().message;
      if (!type || loading === isLoading) return;
      isLoading = loading;
      setProgress({ visible: loading });
    };
    follow();
    return store.subscribe(follow);
  }, [store]);
  return <ProgressDialog {...progress} />;
});
