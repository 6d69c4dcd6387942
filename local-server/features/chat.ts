import { done, forCaller, type Handler } from '../handlers';

export const chatHandlers: Record<string, Handler> = {
  'chat/unreadMsg': forCaller((account) => done(account.unread)),
};
