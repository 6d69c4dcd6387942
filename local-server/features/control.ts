import { type HttpRequest, type HttpRoutes, json, notFound } from '../http';
import type { Account } from '../seeds/accounts';
import { accountOf, type Caller, type NextAnswer, push, type World } from '../world';

type NextOrder = { service: string; silence?: boolean } & Exclude<NextAnswer, 'silence'>;
type PushOrder = { service: string; resMsg?: unknown } & Caller;

const orderOf = <Order>({ body }: HttpRequest): Order => JSON.parse(body.toString());

const ok = json({});

/** What tests and developers do to the platform from outside. The README has an example of each call. */
export const controlRoutes: HttpRoutes = {
  'GET /control/sms': ({ url }, { smsCodes }) => {
    const sent = smsCodes.get(url.searchParams.get('phone') ?? '');
    return sent ? json({ code: sent.code }) : notFound;
  },
  'GET /control/received': (_request, { received }) => json(received),

  'POST /control/cut': ({ url }, world) => {
    world.refuseUntil = Date.now() + Number(url.searchParams.get('seconds')) * 1000;
    for (const connection of world.connections) connection.close();
    return ok;
  },
  'POST /control/next': (request, { nextAnswers }) => {
    const { service, silence, ...answer } = orderOf<NextOrder>(request);
    nextAnswers.set(service, [...(nextAnswers.get(service) ?? []), silence ? 'silence' : answer]);
    return ok;
  },
  'POST /control/version': (request, world) => {
    world.version = orderOf<World['version']>(request);
    return ok;
  },
  'POST /control/remoteConfig': (request, world) => {
    world.remoteConfig = orderOf<World['remoteConfig']>(request);
    return ok;
  },

  'POST /control/push': (request, world) => {
    const { service, resMsg = '', ...to } = orderOf<PushOrder>(request);
    push(world, to, service, resMsg);
    return ok;
  },
  'POST /control/account': (request, world) => {
    const { ID, Type, profile, ...fields } = orderOf<Caller & Partial<Account>>(request);
    const account = accountOf(world, ID, Type);
    if (!account) return notFound;
    Object.assign(account, fields, { profile: { ...account.profile, ...profile } });
    return json(account);
  },
};
