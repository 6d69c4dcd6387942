/*
 * Answers the requests of a registration: a code is made for a phone number, checked, and then
 * required before an account is created for that number. The steps share `world.smsCodes`, keyed
 * by the phone number as text: `sendCode` writes an entry, `verifyOTP` marks it and
 * `createAccount` reads the mark. So the order is generate, verify, create, and a step taken too
 * early gets NOT_VERIFIED. The password and survey handlers don't use this state.
 */
import { randomInt, randomUUID } from 'node:crypto';
import type { UserType } from '@/session/types';
import { EMAIL_TAKEN } from '../codes';
import { textOf } from '../fields';
import { type Answer, attempt, done, forCaller, type Handler, refused } from '../handlers';
import { enterCode } from '../model/coupons';
import { type Account, account, BLOCKED_PHONE, CAST_FLAGS } from '../seeds/accounts';
import type { World } from '../world';
import { enter, findLogin } from './account';
import { isConfirmed } from './emailLinks';

const NOT_VERIFIED = -1001;
const WRONG_CODE = -1004;
const PHONE_TAKEN = -1007;
const TOO_MANY_TRIES = -1009;
const PHONE_BLOCKED = -1010;
const HANDSET_TAKEN = -1011;
const NO_SUCH_USER = -1104;
const SOCIAL_LOGIN_ONLY = -1105;

const MOST_TRIES = 5;

/**
 * A new code replaces the old one and clears `verified`, but the count of wrong tries is carried
 * over. Without that, asking for another code would give five fresh tries.
 */
const sendCode = (world: World, phone: string): Answer => {
  const tries = world.smsCodes.get(phone)?.tries ?? 0;
  if (tries >= MOST_TRIES) return refused(TOO_MANY_TRIES);
  // The upper bound of `randomInt` is exclusive, so the code lies between 1000 and 9999 and has
  // four digits.
  const code = String(randomInt(1000, 10_000));
  world.smsCodes.set(phone, { code, verified: false, tries });
  return done();
};

const generateOTP: Handler = ({ phone, Type, UUID }, { world }) => {
  if (phone === BLOCKED_PHONE) return refused(PHONE_BLOCKED);
  if (findLogin(world, { LoginID: phone, Type })) return refused(PHONE_TAKEN);
  // The handset is compared within one `Type`, so the same handset can hold a tutor and a student
  // account.
  const hasAccount = world.accounts.some((other) => other.Type === Type && other.RegisteredOn === UUID);
  return hasAccount ? refused(HANDSET_TAKEN) : sendCode(world, String(phone));
};

const resendOTP: Handler = ({ phone }, { world }) =>
  world.smsCodes.has(String(phone)) ? sendCode(world, String(phone)) : refused(NOT_VERIFIED);

const verifyOTP: Handler = ({ otp, phone }, { world }) => {
  const sent = world.smsCodes.get(String(phone));
  if (!sent) return refused(NOT_VERIFIED);
  // The comparison is strict and the code is stored as text, so a numeric `otp` doesn't match.
  // After five wrong tries even the right code fails, and a wrong code entered after the right one
  // takes the mark away again.
  sent.verified = sent.tries < MOST_TRIES && sent.code === otp;
  if (sent.verified) return done();
  sent.tries += 1;
  return refused(WRONG_CODE);
};

/**
 * Creates an account. The request doesn't prove that the phone number is the user's, but the server knows for which
 * numbers the right code was entered.
 */
const createAccount: Handler = (fields, { world, connection }) => {
  const Type = fields.Type as UserType;
  const [Phone, Email] = [textOf(fields.Phone), textOf(fields.Email)];
  if (findLogin(world, { LoginID: Email, Type })) return refused(EMAIL_TAKEN);
  if (findLogin(world, { LoginID: Phone, Type })) return refused(PHONE_TAKEN);
  if (!world.smsCodes.get(Phone)?.verified) return refused(NOT_VERIFIED);
  const ID = world.nextAccountId;
  world.nextAccountId += 1;
  const created: Account = account({
    ID,
    Type,
    Phone,
    Nickname: String(fields.Nickname || `${Type === 'TUTOR' ? '導師' : '學生'}${ID}`),
    Email,
    Pwd: fields.Pwd as string | null,
    Social: (fields.Platform as Account['Social'] | null) ?? undefined,
    Status: 0,
    LoginToken: randomUUID(),
    UUID: String(fields.UUID),
    RegisteredOn: String(fields.UUID),
    CreateDate: Date.now(),
    flag: { ...CAST_FLAGS, isEmailActivate: isConfirmed(world, String(fields.Email)) },
    profile: { WhatsappPhoneno: fields.WhatsappPhoneno },
  });
  world.accounts.push(created);
  enter(world, connection, created);
  const { Nickname, LoginToken } = created;
  // A code that can't be used doesn't refuse the account.
  if (fields.CouponCode) attempt(() => enterCode(world, created, fields.CouponCode));
  return done({ ID, Nickname, LoginToken, flag: { ManualAccount: false } });
};

const forgetPwd: Handler = (fields, { world }) => {
  const user = findLogin(world, fields);
  if (!user) return refused(NO_SUCH_USER);
  // Null stands for an account without a password, which `createAccount` stores when the request
  // sends null.
  return user.Pwd === null ? refused(SOCIAL_LOGIN_ONLY) : done();
};

const updateAccountSurvey = forCaller((user, answer) => {
  user.survey.push(answer);
  return done();
});

export const signUpHandlers: Record<string, Handler> = {
  'sms/generateOTP': generateOTP,
  'sms/resendOTP': resendOTP,
  'sms/verifyOTP': verifyOTP,
  'account/createAccount': createAccount,
  'account/forgetPwd': forgetPwd,
  'account/updateAccountSurvey': updateAccountSurvey,
};
