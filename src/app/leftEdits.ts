import { hasLeftEdits } from '@/components/page/useKeptEdit';
import { onReconnect } from '@/managers/keepLine';
import { isTutor } from '@/session/role';

const saveLeftEdits = async (): Promise<void> => {
  if (!(await hasLeftEdits())) return;
  if (isTutor()) {
    const { saveLeftProfile } = await import('@/pages/tutorprofile/saveLeftProfile');
    return saveLeftProfile();
  }
  const { saveLeftProfile } = await import('@/pages/studentaccount/settings/useProfileEditor');
  return saveLeftProfile();
};

let latest = Promise.resolve();

/** One run after another: two that load side by side would both save the same. */
const saveInOrder = (): void => {
  latest = latest.then(saveLeftEdits, saveLeftEdits);
};

/**
 * Saves what an earlier start of the app could not save for lack of a line, as soon as there is one. The function
 * returned ends that.
 */
export const watchLeftEdits = (): (() => void) => {
  saveInOrder();
  return onReconnect(saveInOrder);
};
