import { EventEmitter } from 'node:events';
import { type Id, type MessageID, SUCCESS } from '@/net/envelope';
import type { CaseRecord, StudentCommentRecord } from '@/net/records';
import type { UserType } from '@/session/types';
import type { Registration, Room, Salary, Transaction } from './model/records';
import { type Account, seedAccounts } from './seeds/accounts';
import { seedCoupons } from './seeds/coupons';
import { seedCourses } from './seeds/courses';
import { seedPosts } from './seeds/posts';
import { seedRewards } from './seeds/rewards';

/** The logged-in user of a socket. */
export interface Caller {
  ID: number;
  Type: UserType;
}

/** A reply or a push. */
export interface SentFrame {
  MID: MessageID;
  message: { resCode: number; resMsg?: unknown; TransactionID?: Id };
  UniqueID?: unknown;
}

export interface Connection {
  caller?: Caller;
  send(frame: SentFrame): void;
  close(): void;
}

export interface PushToken {
  token: string;
  Platform: string;
  SID?: number;
  TID?: number;
}

/**
 * What shall happen to the next request of a service, as ordered through `/control`. With a code, "silence" or "cut"
 * the server does nothing; with the other two it does what is asked, and then breaks the line or holds the reply back.
 */
export type NextAnswer = { resCode: number; resMsg?: unknown } | 'silence' | 'cut' | 'actThenCut' | 'hold';

/** A request as it comes over a socket. */
export interface Arrival {
  service: string;
  fields: Record<string, unknown>;
  caller?: Caller;
}

/** Everything that the server knows. Each server that is started has its own, newly seeded world. */
export const createWorld = () => ({
  accounts: seedAccounts(),
  cases: [] as CaseRecord[],
  rooms: [] as Room[],
  /** Applications that the student hasn't looked at yet. */
  unseen: [] as { CID: number; TID: number }[],
  comments: [] as StudentCommentRecord[],
  transactions: [] as Transaction[],
  salaries: [] as Salary[],
  posts: seedPosts(),
  courseRegistrations: [] as Registration[],
  rewards: seedRewards(),
  nextAccountId: 5001,
  nextCaseId: 3001,
  /** The next id for transactions and salary records. */
  nextPaymentId: 7001,
  coupons: seedCoupons(),
  ...seedCourses(),
  lastPostId: 9100,
  /** What users have sent by the feedback form. */
  feedback: [] as Record<string, unknown>[],
  lastStamp: 0,
  smsCodes: new Map<string, { code: string; verified: boolean; tries: number }>(),
  /** The last activation mail to each address. */
  emailLinks: new Map<string, { key: string; askedBy?: number; isOpened: boolean }>(),
  challenges: new Map<string, string>(),
  connections: new Set<Connection>(),
  pushTokens: [] as PushToken[],
  files: new Map<string, { type: string; bytes: Buffer }>(),
  /** Files that can still be uploaded, by the key in their address. */
  uploadKeys: new Map<string, string>(),
  /** This server's address. */
  host: '',
  version: {} as Record<string, unknown>,
  isGeocodingDown: false,
  nextAnswers: new Map<string, NextAnswer[]>(),
  /** Decides about each request for which `nextAnswers` holds nothing. */
  standingOrder: undefined as ((request: Arrival) => NextAnswer | undefined) | undefined,
  heldReplies: [] as { service: string; connection: Connection; reply: SentFrame }[],
  /** Emits the name of a service when its reply is held back. */
  holds: new EventEmitter(),
  /** Requests without a handler, and errors that were thrown. Any of these lets a journey fail. */
  faults: [] as string[],
  /** All requests that have arrived. Journeys read here what the app has sent. */
  received: [] as { MID: MessageID; fields: Record<string, unknown>; at: number }[],
  /** The addresses of all version checks so far. */
  fetched: [] as string[],
  /** Until this time the server refuses all sockets. */
  refuseUntil: 0,
  /** How many sockets were refused so far. */
  refusals: 0,
});

export type World = ReturnType<typeof createWorld>;

export const accountOf = (world: World, ID: unknown, Type: unknown): Account | undefined =>
  world.accounts.find((account) => account.ID === Number(ID) && account.Type === Type);

/** Sends a push to all connections on which this user is logged in. */
export const push = (world: World, to: Caller, service: string, resMsg: unknown): void => {
  const frame: SentFrame = { MID: { app: 'push', service }, message: { resCode: SUCCESS, resMsg } };
  for (const connection of world.connections)
    if (connection.caller?.ID === to.ID && connection.caller.Type === to.Type) connection.send(frame);
};

/** The present time, but never the same one twice, since lists continue after the time of their last row. */
export const stamp = (world: World): number => {
  world.lastStamp = Math.max(Date.now(), world.lastStamp + 1);
  return world.lastStamp;
};

/** Finds an account by its id alone. A student and a tutor never have the same id. */
export const userOf = (world: World, ID: unknown): Account => {
  const account = world.accounts.find((other) => other.ID === Number(ID));
  if (!account) throw new Error(`The server knows no user ${ID}`);
  return account;
};

/** When the user was last online: now, if they are connected. */
export const lastLoginOf = (world: World, { ID, LastLogin }: Account): number =>
  [...world.connections].some(({ caller }) => caller?.ID === ID)
    ? Math.max(Date.now(), world.lastStamp)
    : LastLogin;
