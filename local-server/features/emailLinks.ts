import { randomUUID } from 'node:crypto';
import { EMAIL_TAKEN } from '../codes';
import { done, type Handler, refused } from '../handlers';
import { type HttpRoutes, json, notFound } from '../http';
import type { World } from '../world';
import { findLogin } from './account';

/** True if the address has been confirmed, by a link that this user asked for. A guest has no `userId`. */
export const isConfirmed = ({ emailLinks }: World, address: string, userId?: number): boolean => {
  const link = emailLinks.get(address);
  return Boolean(link?.isOpened) && link?.askedBy === userId;
};

/**
 * Refuses an address that belongs to another account. If asked, sends an activation mail: its link can be read under
 * `/control/mail`.
 */
const verifyEmail: Handler = ({ Email, Type, isEmailActivate }, { world, caller }) => {
  const owner = findLogin(world, { LoginID: Email, Type });
  if (owner && owner.ID !== caller?.ID) return refused(EMAIL_TAKEN);
  if (!isEmailActivate) return done();
  world.emailLinks.set(String(Email), { key: randomUUID(), askedBy: caller?.ID, isOpened: false });
  // Only the reply to a request for an activation mail has a second message inside.
  return Object.assign(done(), { message: done() });
};

export const emailLinkHandlers: Record<string, Handler> = { 'account/verifyEmail': verifyEmail };

export const emailLinkRoutes: HttpRoutes = {
  'GET /control/mail': ({ url }, { emailLinks, host }) => {
    const link = emailLinks.get(url.searchParams.get('email') ?? '');
    return link ? json({ link: `${host}/activateEmail?key=${link.key}` }) : notFound;
  },
  'GET /activateEmail': ({ url }, { emailLinks, accounts }) => {
    const [address, link] = [...emailLinks].find(([, { key }]) => key === url.searchParams.get('key')) ?? [];
    if (!link) return notFound;
    link.isOpened = true;
    for (const { flag } of accounts.filter(({ Email }) => Email === address)) flag.isEmailActivate = true;
    return { type: 'text/plain; charset=utf-8', body: '電郵地址已驗證' };
  },
};
