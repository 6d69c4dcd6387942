import { memo, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { StoreState } from '@/net/store';
import { ProgressDialog } from './ProgressDialog';

/**
 * The app's own spinner: takes the touches while the store says that something loads. It is drawn again by the
 * store alone, so that nothing else brings back a layer that a tap removed.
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
