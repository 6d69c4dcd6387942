import { type Id, SUCCESS } from '@/net/envelope';
import type { UserType } from '@/session/types';
import { NOT_LOGGED_IN, NOT_YOU } from './codes';
import type { Fields } from './fields';
import type { Account } from './seeds/accounts';
import { accountOf, type Caller, type Connection, type World } from './world';

export interface Answer {
  resCode: number;
  resMsg?: unknown;
  TransactionID?: Id;
}

export interface Context {
  world: World;
  connection: Connection;
  /** The user who is logged in on this connection. */
  caller?: Caller;
}

export type Handler = (fields: Fields, context: Context) => Answer;

export const done = (resMsg: unknown = ''): Answer => ({ resCode: SUCCESS, resMsg });
export const refused = (resCode: number, resMsg: unknown = ''): Answer => ({ resCode, resMsg });

/** Thrown to refuse a request with a code. Check all rules before changing anything, as changes aren't undone. */
export class Refusal extends Error {
  constructor(
    readonly resCode: number,
    readonly resMsg?: unknown,
  ) {
    super(`refused with ${resCode}`);
  }
}

export function demand(condition: unknown, elseCode: number, elseMsg?: unknown): asserts condition {
  if (!condition) throw new Refusal(elseCode, elseMsg);
}

/** Runs some work. Returns its value, or the code if it was refused. */
export const attempt = <Value>(work: () => Value): { resCode: number; value?: Value } => {
  try {
    return { resCode: SUCCESS, value: work() };
  } catch (error) {
    if (error instanceof Refusal) return { resCode: error.resCode };
    throw error;
  }
};

type Work = (account: Account, fields: Fields, context: Context) => Answer;

/** The account that is logged in on this connection; undefined for a guest. */
export const readerOf = ({ world, caller }: Context): Account | undefined =>
  caller && accountOf(world, caller.ID, caller.Type);

/** Makes a handler for logged-in users. Guests are refused. */
export const forCaller =
  (work: Work): Handler =>
  (fields, context) => {
    const account = readerOf(context);
    return account ? work(account, fields, context) : refused(NOT_LOGGED_IN);
  };

const forRole = (Type: UserType, ownField: string) => (work: Work) =>
  forCaller((account, fields, context) =>
    account.Type === Type && Number(fields[ownField] ?? account.ID) === account.ID
      ? work(account, fields, context)
      : refused(NOT_YOU),
  );

/** Like `forCaller`, but only for one role. An `SID` or `TID` of that role in the request must be the caller's own. */
export const forStudent = forRole('STUDENT', 'SID');
export const forTutor = forRole('TUTOR', 'TID');
