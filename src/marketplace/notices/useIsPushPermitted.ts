import { useEffect, useState } from 'react';
import { pushToken } from '@/managers/pushToken';
import { onForeground } from '@/platform/appState';

/** False if the app may not show notifications. Checked again each time the user returns to the app. */
export const useIsPushPermitted = (): boolean => {
  const [isPermitted, setIsPermitted] = useState(true);
  useEffect(() => {
    const check = () => pushToken.isEnablePush().then(setIsPermitted);
    check();
    return onForeground(check);
  }, []);
  return isPermitted;
};
