import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { pushToken } from '@/managers/pushToken';

/** False once it is known that the app may not show notifications; asked again on each return from the settings. */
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
