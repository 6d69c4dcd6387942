import { hasLeftEdits } from '@/components/page/useKeptEdit';
import { onReconnect } from '@/managers/keepLine';
import { isTutor } from '@/session/role';

const saveLeftEdits = async (): Promise<void> => {
  if (!(await hasLeftEdits())) return;
  const { saveLeftProfile } = await (isTutor()
    ? import('@/pages/tutorprofile/saveLeftProfile')
    : import('@/pages/studentaccount/settings/useProfileEditor'));
  await saveLeftProfile();
};

/**
 * Saves what an earlier start of the app could not save for lack of a line, as soon as there is one. The function
 * returned ends that.
 */
export const watchLeftEdits = (): (() => void) => {
  saveLeftEdits();
  return onReconnect(saveLeftEdits);
};
