import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { pushToken } from '@/managers/pushToken';

/** False if the app may not show notifications. Checked again each time the user returns to the app. */
export const useIsPushPermitted = (): boolean => {
  const [isPermitted, setIsPermitted] = useState(true);
  useEffect(() => {
    const check = () => pushToken.isEnablePush().then(setIsPermitted);
    check();
    const changes = AppState.addEventListener('change', (state) => state === 'active' && check());
    return () => changes.remove();
  }, []);
  return isPermitted;
};
