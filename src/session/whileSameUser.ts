import { AppStatusManager } from './AppStatusManager';

/**
 * `await whileSameUser(pickVideo())` continues only if the user who began is logged in then. Whatever waits for
 * something outside the app may last longer than a session, and what follows would be done for the phone's next user.
 */
export const whileSameUser = async <Answer>(wait: Promise<Answer>): Promise<Answer> => {
  const userId = AppStatusManager.getId();
  await wait.catch(() => {});
  return AppStatusManager.getId() === userId ? wait : new Promise(() => {});
};
