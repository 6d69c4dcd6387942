import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { StoreActions, type StoreState } from '@/net/store';
import { Alerts, type AlertsHandle } from './Alerts';

/** The toast for the whole app. It shows the texts of `showToast()`, which come through the store. */
export const AlertTextReduxWrapper = () => {
  const store = useStore<StoreState>();
  const toast = useRef<AlertsHandle>(null);
  useEffect(() => {
    const show = () => {
      const { toastMessage } = store.getState().message;
      if (!toastMessage) return;
      toast.current?.startAlert(toastMessage);
      store.dispatch(StoreActions.resetToastMessage());
    };
    show();
    return store.subscribe(show);
  }, [store]);
  return <Alerts ref={toast} />;
};
