import { hasLeftEdits } from '@/components/page/useKeptEdit';
import { onReconnect } from '@/managers/keepLine';
import { ownValues } from '@/session/ownValues';
import { isTutor } from '@/session/role';
import { StorageKeys } from '@/session/storageKeys';

const saveLeftEdits = async (): Promise<void> => {
  if (!(await hasLeftEdits())) return;
  if (isTutor()) {
    const { saveLeftProfile } = await import('@/pages/tutorprofile/saveLeftProfile');
    return saveLeftProfile();
  }
  const { saveLeftProfile } = await import('@/pages/studentaccount/settings/useProfileEditor');
  return saveLeftProfile();
};

const checkLeftPayments = async (): Promise<void> => {
  if (!(await ownValues.get<unknown[]>(StorageKeys.webPayments))?.length) return;
  const { leftWebPayments } = await import('@/pages/studentwallet/payment/methods/leftWebPayments');
  return leftWebPayments.checkAgain();
};

let latest: Promise<unknown> = Promise.resolve();

/** One run after another: two side by side would both do the same. */
const finishInOrder = (): void => {
  latest = latest.then(saveLeftEdits, saveLeftEdits);
};

/**
 * Finishes what an earlier start of the app has left undone: it asks for payments whose outcome that didn't learn, and
 * saves edits as soon as there is a line. The function returned ends that.
 */
export const watchLeftWork = (): (() => void) => {
  checkLeftPayments();
  finishInOrder();
  return onReconnect(finishInOrder);
};
