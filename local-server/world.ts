import type { MessageID, ReplyEnvelope } from '@/net/envelope';
import type { UserType } from '@/session/types';
import { type Account, seedAccounts } from './seeds/accounts';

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

/** What a control call asks of the next request of a service. */
export type NextAnswer = { resCode: number; resMsg?: unknown } | 'silence';

/** Everything the platform's servers know. Each server starts with a world of its own, seeded afresh. */
export const createWorld = () => ({
  accounts: seedAccounts(),
  nextAccountId: 5001,
  smsCodes: new Map<string, { code: string; verified: boolean; tries: number }>(),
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
