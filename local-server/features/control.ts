/*
 * Lets tests and developers steer the running server over HTTP: read what it received, order
 * faults or replies, push messages, edit accounts and act as staff. The routes work directly on
 * the shared world, so an order shows in what the app's requests meet next. Orders arrive as JSON,
 * and `orderOf` only parses them without checking their shape. Staff actions go through
 * `staffOrder`, which turns a refusal into an HTTP answer.
 */
import { withoutMembers } from '../fields';
import { Refusal } from '../handlers';
import { type HttpHandler, type HttpRequest, type HttpRoutes, json, notFound } from '../http';
import { TransactionStatus } from '../model/records';
import { orderNext, release } from '../nextReply';
import type { Account } from '../seeds/accounts';
import { staffOf } from '../staff';
import { accountOf, type Caller, push, type World } from '../world';

/**
 * The order counts: if a request sets several faults, the first in this list wins, so `silence`
 * goes before `hold`.
 */
const FAULTS = ['silence', 'cut', 'actThenCut', 'hold'] as const;

type NextOrder = { service: string; resCode: number; resMsg?: unknown } & Record<
  (typeof FAULTS)[number],
  boolean
>;
type PushOrder = { service: string; resMsg?: unknown } & Caller;

const orderOf = <Order>({ body }: HttpRequest): Order => JSON.parse(body.toString());

const ok = json({});

/** Names of fields that could be used to log in, such as passwords and tokens. */
const SECRET = /pwd|token|^(otp|randomCode|UUID|Social)$/i;

/**
 * `pwd` and `token` match anywhere in a name, the others only as the whole name: `accessToken` is
 * removed, `otpCount` stays.
 */
const withoutSecrets = (value: unknown) => withoutMembers(value, (name) => SECRET.test(name));

const staffOrder =
  (name: keyof ReturnType<typeof staffOf>): HttpHandler =>
  (request, world) => {
    try {
      staffOf(world)[name](orderOf(request));
      return ok;
    } catch (error) {
      // A refusal is an expected outcome and answers 409 with its code. Other errors, such as a
      // body that isn't JSON, go on to the caller.
      if (error instanceof Refusal) return json({ resCode: error.resCode }, 409);
      throw error;
    }
  };

/** Requests by which tests and developers control the server. The README has an example of each. */
export const controlRoutes: HttpRoutes = {
  'GET /control/sms': ({ url }, { smsCodes }) => {
    const sent = smsCodes.get(url.searchParams.get('phone') ?? '');
    return sent ? json({ code: sent.code }) : notFound;
  },
  'GET /control/received': (_request, { received }) => json(withoutSecrets(received)),
  'GET /control/waiting': (_request, { transactions, salaries }) =>
    json(
      withoutSecrets(
        [...transactions, ...salaries].filter(({ Status }) => Status === TransactionStatus.waiting),
      ),
    ),

  'POST /control/cut': ({ url }, world) => {
    // Set before the connections are closed, so that a client which reconnects at once already
    // meets the new limit. `seconds=5` means 5000 ms from now; without the parameter the
    // connections are just closed.
    world.refuseUntil = Date.now() + Number(url.searchParams.get('seconds')) * 1000;
    for (const connection of world.connections) connection.close();
    return ok;
  },
  'POST /control/next': (request, world) => {
    const order = orderOf<NextOrder>(request);
    const { service, resCode, resMsg = '' } = order;
    orderNext(world, service, FAULTS.find((fault) => order[fault]) ?? { resCode, resMsg });
    return ok;
  },
  'POST /control/release': (request, world) => {
    release(world, orderOf<NextOrder>(request).service);
    return ok;
  },
  'POST /control/version': (request, world) => {
    world.version = orderOf<World['version']>(request);
    return ok;
  },

  'POST /control/push': (request, world) => {
    // What remains after taking out the service and message names the receiver.
    const { service, resMsg = '', ...to } = orderOf<PushOrder>(request);
    push(world, to, service, resMsg);
    return ok;
  },
  'POST /control/account': (request, world) => {
    const { ID, Type, profile, ...fields } = orderOf<Caller & Partial<Account>>(request);
    const account = accountOf(world, ID, Type);
    if (!account) return notFound;
    // `ID` and `Type` only find the account and aren't written. `profile` is merged one level
    // deep, so members that the order doesn't mention survive; other fields are replaced whole.
    Object.assign(account, fields, { profile: { ...account.profile, ...profile } });
    return json(withoutSecrets(account));
  },

  'POST /control/media': staffOrder('media'),
  'POST /control/age': staffOrder('age'),
  // The same for the browser's address bar. Other sites can ask for this address too, as that of a picture.
  'GET /control/age': ({ url, headers }, world) => {
    // Browsers set this header themselves. A request without it, as from a command line, passes.
    if (headers['sec-fetch-site'] === 'cross-site') return { status: 403 };
    const CID = Number(url.searchParams.get('CID'));
    const hours = Number(url.searchParams.get('hours'));
    // Rebuilds the body that the POST route expects, so both ways run the same action.
    return staffOrder('age')({ url, headers, body: Buffer.from(JSON.stringify({ CID, hours })) }, world);
  },
  'POST /control/transaction': staffOrder('transaction'),
  'POST /control/certificate': staffOrder('certificate'),
  'POST /control/case': staffOrder('case'),
  'POST /control/notice': staffOrder('notice'),
  'POST /control/grant': staffOrder('grant'),
  'POST /control/many': staffOrder('many'),
};
