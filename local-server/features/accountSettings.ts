import { done, forCaller, type Handler, refused } from '../handlers';
import { stamp } from '../world';

const WRONG_PASSWORD = -1113;
const SAME_PASSWORD = -9998;
const NO_SUCH_USER = -1104;
const NOT_POSSIBLE = -1132;
const IDENTITY_IN_USE = -1134;

/** The names of these services in a login, where Facebook is "FB". */
const LOGIN_PLATFORMS = new Map<unknown, string>([
  ['Facebook', 'FB'],
  ['Google', 'Google'],
]);

const changePwd = forCaller((account, { oldPwd, newPwd }) => {
  if (account.Pwd === null || oldPwd !== account.Pwd) return refused(WRONG_PASSWORD);
  if (newPwd === oldPwd) return refused(SAME_PASSWORD);
  if (typeof newPwd !== 'string' || newPwd === '') return refused(NOT_POSSIBLE);
  account.Pwd = newPwd;
  return done();
});

const syncAccountSignInMethod = forCaller((account, { Platform, Token: id }, { world }) => {
  const type = LOGIN_PLATFORMS.get(Platform);
  if (!type || typeof id !== 'string' || id === '' || account.Social) return refused(NOT_POSSIBLE);
  if (
    world.accounts.some(
      ({ Type, Social }) => Type === account.Type && Social?.type === type && Social.id === id,
    )
  )
    return refused(IDENTITY_IN_USE);
  account.Social = { type, id };
  return done();
});

/** Nobody can log in to a deleted account. Its records stay, as they do for thirty days on the real platform. */
const deleteAccount = forCaller((account, { Phone }, { world }) => {
  if (!Phone || Phone !== account.Phone) return refused(NO_SUCH_USER);
  Object.assign(account, { DeletedAt: stamp(world), Pwd: null, Social: undefined, LoginToken: undefined });
  return done();
});

/** What the settings pages of both roles change. */
export const accountSettingHandlers: Record<string, Handler> = {
  'account/changePwd': changePwd,
  'account/syncAccountSignInMethod': syncAccountSignInMethod,
  'account/deleteAccount': deleteAccount,
};
