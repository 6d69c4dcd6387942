/*
 * Logs users in and out. A login by password or social identity stores a new `LoginToken` and the
 * sent `UUID` on the account. Later the client can log in without a password: `requestSimpleLogin`
 * hands out a one-time code, which `simpleLogin` wants back together with the token. Both ways end
 * in `enter`, which ties the account to the connection; `logout` unties it and drops the token.
 */
import { randomUUID } from 'node:crypto';
import type { LoginReply } from '@/net/records';
import { encryptAES } from '@/tools/ciphers';
import { type Fields, textOf } from '../fields';
import { type Answer, done, forCaller, type Handler, refused } from '../handlers';
import type { Account } from '../seeds/accounts';
import type { Connection, World } from '../world';

const WRONG_LOGIN = -1113;
const EMAIL_OF_ANOTHER = -1115;
const NOT_ACCEPTED = -1120;
const LOGGED_IN_ELSEWHERE = -1118;
const NO_ACCOUNT_YET = 2;

/**
 * The role must match as well, so the same address can belong to a student and to a tutor.
 */
export const findLogin = (world: World, { LoginID, Type }: Fields): Account | undefined => {
  const login = textOf(LoginID);
  return login
    ? world.accounts.find(
        (account) => account.Type === Type && (account.Email === login || account.Phone === login),
      )
    : undefined;
};

/** Logs the user in on this connection, and out on all others. */
export const enter = (world: World, connection: Connection, account: Account): void => {
  const { ID, Type } = account;
  account.LastLogin = Date.now();
  // A user is identified by `ID` and `Type` together. The other connections aren't closed here:
  // they lose their caller and are told so.
  for (const other of world.connections) {
    if (other === connection || other.caller?.ID !== ID || other.caller.Type !== Type) continue;
    other.caller = undefined;
    other.send({
      MID: { app: 'account', service: 'error' },
      message: { resCode: LOGGED_IN_ELSEWHERE, resMsg: '' },
    });
  }
  connection.caller = { ID, Type };
};

const loginReply = (account: Account): LoginReply => ({
  ID: account.ID,
  Nickname: account.Nickname,
  Icon: account.Icon,
  isFGLogin: Boolean(account.Social),
  LoginMessage: account.LoginMessage,
  LoginPopup: account.LoginPopup,
  flag: account.flag,
  BanInfo: account.BanInfo ?? null,
  FreshchatID: account.FreshchatID ?? '',
  Status: account.Status,
  Block: account.Block ?? 0,
});

/** The answer to a login with a social identity that has no account: its e-mail address, for the sign-up. */
const inviteToSignUp = (world: World, { LoginID, Email, Type }: Fields): Answer => {
  const email = Email ?? `${LoginID}@social.example`;
  return findLogin(world, { LoginID: email, Type })
    ? refused(EMAIL_OF_ANOTHER)
    : { resCode: NO_ACCOUNT_YET, resMsg: { email } };
};

const login: Handler = (fields, { world, connection }) => {
  const account = fields.Platform
    ? world.accounts.find(
        ({ Type, Social }) =>
          Type === fields.Type && Social?.type === fields.Platform && Social?.id === fields.LoginID,
      )
    : findLogin(world, fields);
  if (!account) return fields.Platform ? inviteToSignUp(world, fields) : refused(WRONG_LOGIN);
  // An account whose `Pwd` is null, as after its deletion, refuses any password, even a null that
  // was sent.
  if (!fields.Platform && (account.Pwd === null || account.Pwd !== fields.Pwd)) return refused(WRONG_LOGIN);
  // Each full login replaces the token, so `simpleLogin` no longer accepts the one from an earlier
  // login.
  account.LoginToken = randomUUID();
  account.UUID = textOf(fields.UUID);
  enter(world, connection, account);
  return done({ ...loginReply(account), LoginToken: account.LoginToken, email: account.Email });
};

const tokenLoginKey = ({ LoginID, Type }: Fields) => `${Type}:${LoginID}`;

const requestSimpleLogin: Handler = (fields, { world }) => {
  const account = findLogin(world, fields);
  if (!account?.LoginToken || !account.UUID) return refused(NOT_ACCEPTED);
  const code = randomUUID();
  // The key holds the login as it was sent. A code requested with the e-mail address isn't found
  // if the phone number is sent with it later. A second request replaces the first code.
  world.challenges.set(tokenLoginKey(fields), code);
  return done(encryptAES(code, account.UUID));
};

const simpleLogin: Handler = (fields, { world, connection }) => {
  const account = findLogin(world, fields);
  const code = world.challenges.get(tokenLoginKey(fields));
  // The code is removed before the checks, so it serves for one try, even a failed one.
  world.challenges.delete(tokenLoginKey(fields));
  if (!account || !code || code !== fields.randomCode || account.LoginToken !== fields.LoginToken)
    return refused(NOT_ACCEPTED);
  enter(world, connection, account);
  return done(loginReply(account));
};

const logout = forCaller((account, _fields, { connection }) => {
  account.LoginToken = undefined;
  connection.caller = undefined;
  return done();
});

export const accountHandlers: Record<string, Handler> = {
  'account/login': login,
  'account/requestSimpleLogin': requestSimpleLogin,
  'account/simpleLogin': simpleLogin,
  'account/logout': logout,
  'account/resetLoginSuccessMessage': forCaller((account) => {
    Object.assign(account, { LoginMessage: [], LoginPopup: [] });
    return done();
  }),
};
