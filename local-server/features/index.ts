import type { Handler } from '../handlers';
import { accountHandlers } from './account';
import { chatHandlers } from './chat';
import { fileHandlers } from './files';
import { signUpHandlers } from './signUp';

/** The services that the server answers, by app and name. */
export const handlers: Record<string, Handler> = {
  ...accountHandlers,
  ...chatHandlers,
  ...signUpHandlers,
  ...fileHandlers,
};
