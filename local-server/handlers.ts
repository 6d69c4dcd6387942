import type { Id } from '@/net/envelope';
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
  /** Who is logged in on the socket that asks. */
  caller?: Caller;
}

export type Handler = (fields: Fields, context: Context) => Answer;

export const done = (resMsg: unknown = ''): Answer => ({ resCode: 1, resMsg });
export const refused = (resCode: number, resMsg: unknown = ''): Answer => ({ resCode, resMsg });

/** Ends a request with a code, from any depth. A refusal changes nothing, so rules check before they write. */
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

/** The value of some work, or the code with which a rule refuses it. */
export const attempt = <Value>(work: () => Value): { resCode: number; value?: Value } => {
  try {
    return { resCode: 1, value: work() };
  } catch (error) {
    if (error instanceof Refusal) return { resCode: error.resCode };
    throw error;
  }
};

type Work = (account: Account, fields: Fields, context: Context) => Answer;

/** The account logged in on the asking socket; none for a guest. */
export const readerOf = ({ world, caller }: Context): Account | undefined =>
  caller && accountOf(world, caller.ID, caller.Type);

/** A handler that works for the account logged in on the asking socket, and refuses everybody else. */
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

/** As `forCaller`, for one role; an `SID` or `TID` of that role must be the caller's own. */
export const forStudent = forRole('STUDENT', 'SID');
export const forTutor = forRole('TUTOR', 'TID');
