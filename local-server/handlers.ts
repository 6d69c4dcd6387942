import type { Id } from '@/net/envelope';
import type { Account } from './seeds/accounts';
import { accountOf, type Caller, type Connection, type World } from './world';

export interface Answer {
  resCode: number;
  resMsg?: unknown;
  TransactionID?: Id;
}

export type Fields = Record<string, unknown>;

export interface Context {
  world: World;
  connection: Connection;
  /** Who is logged in on the socket that asks. */
  caller?: Caller;
}

export type Handler = (fields: Fields, context: Context) => Answer;

export const done = (resMsg: unknown = ''): Answer => ({ resCode: 1, resMsg });
export const refused = (resCode: number): Answer => ({ resCode, resMsg: '' });

const NOT_LOGGED_IN = -1114;
export const NOT_YOU = -1203;

/** A handler that works for the account logged in on the asking socket, and refuses everybody else. */
export const forCaller =
  (work: (account: Account, fields: Fields, context: Context) => Answer): Handler =>
  (fields, context) => {
    const account = context.caller && accountOf(context.world, context.caller.ID, context.caller.Type);
    return account ? work(account, fields, context) : refused(NOT_LOGGED_IN);
  };
