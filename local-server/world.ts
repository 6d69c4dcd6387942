import { EventEmitter } from 'node:events';
import type { MessageID, ReplyEnvelope } from '@/net/envelope';
import type { CaseRecord, StudentCommentRecord } from '@/net/records';
import type { UserType } from '@/session/types';
import type { Room, Salary, Transaction } from './model/records';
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

export interface Connection {
  caller?: Caller;
  send(frame: object): void;
  close(): void;
}

export interface PushToken {
  token: string;
  Platform: string;
  SID?: number;
  TID?: number;
}

/**
 * What a control call asks of the next request of a service. With an answer, silence or a cut line the server
 * doesn't act; else it acts, and then breaks the line before the reply or holds the reply back.
 */
export type NextAnswer = { resCode: number; resMsg?: unknown } | 'silence' | 'cut' | 'actThenCut' | 'hold';

/** A request as it comes over a socket. */
export interface Arrival {
  service: string;
  fields: Record<string, unknown>;
  caller?: Caller;
}

/** Everything the platform's servers know. Each server starts with a world of its own, seeded afresh. */
export const createWorld = () => ({
  accounts: seedAccounts(),
  nextAccountId: 5001,
  cases: [] as CaseRecord[],
  nextCaseId: 3001,
  rooms: [] as Room[],
  /** Applications and invitations that a user has not looked at. */
  unseen: [] as { userId: number; CID: number }[],
  comments: [] as StudentCommentRecord[],
  transactions: [] as Transaction[],
  salaries: [] as Salary[],
  /** Of transactions and salary records. */
  nextPaymentId: 7001,
  coupons: seedCoupons(),
  posts: seedPosts(),
  ...seedCourses(),
  lastPostId: 9100,
  /** What users have sent through the feedback form. */
  feedback: [] as Record<string, unknown>[],
  rewards: seedRewards(),
  lastStamp: 0,
  /** The month whose refusals the tutors have. */
  month: '',
  smsCodes: new Map<string, { code: string; verified: boolean; tries: number }>(),
  /** The last activation mail to each address. */
  emailLinks: new Map<string, { key: string; askedBy?: number; isOpened: boolean }>(),
  challenges: new Map<string, string>(),
  connections: new Set<Connection>(),
  pushTokens: [] as PushToken[],
  files: new Map<string, { type: string; bytes: Buffer }>(),
  /** Files that may be written once, by the key that their address carries. */
  uploadKeys: new Map<string, string>(),
  /** Where this server is reached. */
  host: '',
  version: {} as Record<string, unknown>,
  isGeocodingDown: false,
  remoteConfig: {} as Record<string, unknown>,
  nextAnswers: new Map<string, NextAnswer[]>(),
  /** Decides about each request for which `nextAnswers` holds nothing. */
  standingOrder: undefined as ((request: Arrival) => NextAnswer | undefined) | undefined,
  heldReplies: [] as { service: string; connection: Connection; reply: object }[],
  /** Emits the name of a service when its reply is held. */
  holds: new EventEmitter(),
  /** Services that nobody answers, and whatever was thrown. Each fails a journey. */
  faults: [] as string[],
  /** Every request that arrived, so that a journey can read what the app sent. */
  received: [] as { MID: MessageID; fields: Record<string, unknown>; at: number }[],
  /** Addresses at which the version check was asked. */
  fetched: [] as string[],
  /** No socket may open before this time. */
  refuseUntil: 0,
  /** Sockets that were refused so far. */
  refusals: 0,
});

export type World = ReturnType<typeof createWorld>;

export const accountOf = (world: World, ID: unknown, Type: unknown): Account | undefined =>
  world.accounts.find((account) => account.ID === Number(ID) && account.Type === Type);

/** Sends a push to every socket on which this user is logged in. */
export const push = (world: World, to: Caller, service: string, resMsg: unknown): void => {
  const frame: ReplyEnvelope = { MID: { app: 'push', service }, message: { resCode: 1, resMsg } };
  for (const connection of world.connections)
    if (connection.caller?.ID === to.ID && connection.caller.Type === to.Type) connection.send(frame);
};

/** The time, but never the same twice: lists take it for their cursor. */
export const stamp = (world: World): number => {
  world.lastStamp = Math.max(Date.now(), world.lastStamp + 1);
  return world.lastStamp;
};

/** An account by its id alone, which no student shares with a tutor. */
export const userOf = (world: World, ID: unknown): Account => {
  const account = world.accounts.find((other) => other.ID === Number(ID));
  if (!account) throw new Error(`The server knows no user ${ID}`);
  return account;
};

/** Now, for a user who is here. */
export const lastLoginOf = (world: World, { ID, LastLogin }: Account): number =>
  [...world.connections].some(({ caller }) => caller?.ID === ID)
    ? Math.max(Date.now(), world.lastStamp)
    : LastLogin;
