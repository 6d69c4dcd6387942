import '@/app/index';
import { currentRoute, navigate } from '@/managers/navigation';
import { AppStatusManager } from '@/session/AppStatusManager';

/** What the test may do inside the phone's program. */
Object.assign(globalThis, {
  tevrin: { open: navigate, currentRoute, setUserType: AppStatusManager.setUserType },
});
