import { randomUUID } from 'node:crypto';
import { EMAIL_TAKEN } from '../codes';
import { done, type Handler, refused } from '../handlers';
import { type HttpRoutes, json, notFound } from '../http';
import { findLogin } from './account';

/** Refuses an address that is somebody else's. An activation mail holds a link, which the control door hands out. */
const verifyEmail: Handler = ({ Email, Type, isEmailActivate }, { world, caller }) => {
  const owner = findLogin(world, { LoginID: Email, Type });
  if (owner && owner.ID !== caller?.ID) return refused(EMAIL_TAKEN);
  if (!isEmailActivate) return done();
  world.emailLinks.set(String(Email), randomUUID());
  // The answer to an activation mail holds a further message.
  return Object.assign(done(), { message: done() });
};

export const emailLinkHandlers: Record<string, Handler> = { 'account/verifyEmail': verifyEmail };

export const emailLinkRoutes: HttpRoutes = {
  'GET /control/mail': ({ url }, { emailLinks, host }) => {
    const key = emailLinks.get(url.searchParams.get('email') ?? '');
    return key ? json({ link: `${host}/activateEmail?key=${key}` }) : notFound;
  },
  'GET /activateEmail': ({ url }, { emailLinks, accounts }) => {
    const [address] = [...emailLinks].find(([, key]) => key === url.searchParams.get('key')) ?? [];
    const owners = accounts.filter(({ Email }) => address && Email === address);
    for (const { flag } of owners) flag.isEmailActivate = true;
    return owners.length > 0 ? { type: 'text/plain; charset=utf-8', body: '電郵地址已驗證' } : notFound;
  },
};
