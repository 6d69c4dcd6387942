/*
 * Reads and changes the profiles of accounts, students and tutors. A read turns the wanted ids
 * into accounts, picks the full view for the caller's own account and the public view for others,
 * then lets asAsked narrow it to the requested fields. A write checks the request before it
 * touches the account. Some tutor fields belong to the platform: updateTutor refuses them from the
 * request and sets a few itself.
 */
import type { AccountRecord, InterestCounter, ListedTutor, NicknameRow, TutorField } from '@/net/records';
import { EMAIL_TAKEN, NOT_YOU, WRONG_STATE } from '../codes';
import { asAsked, type Fields, idsOf, isGiven, membersOf, numberOf, recordOf, writeMembers } from '../fields';
import { demand, done, forCaller, forStudent, forTutor, type Handler, readerOf } from '../handlers';
import { balanceOf } from '../model/ledger';
import type { Account } from '../seeds/accounts';
import { lastLoginOf, stamp, type World } from '../world';
import { findLogin } from './account';
import { isConfirmed } from './emailLinks';

/**
 * Results follow the order of the ids, and an unknown id simply drops out.
 */
const usersAmong = (world: World, ids: unknown): Account[] =>
  idsOf(ids).flatMap((ID) => world.accounts.filter((account) => account.ID === ID));

/** What anybody may know about an account. */
export const nicknameRow = (world: World, account: Account): NicknameRow => ({
  ID: account.ID,
  Nickname: account.Nickname,
  Icon: account.Icon,
  LastLogin: lastLoginOf(world, account),
  BanInfo: account.BanInfo,
});

/**
 * An account with Social type FB and id 123 is sent as FbID: 123. A type that isn't listed serves
 * as the member's name itself.
 */
const SOCIAL_IDS: Record<string, keyof AccountRecord> = { FB: 'FbID', Google: 'GoogleID', Apple: 'AppleID' };
/**
 * Works as an allowlist: a member added to Account stays unsent until it is named here.
 */
const OWN_MEMBERS = [
  'ID',
  'Nickname',
  'Email',
  'Phone',
  'ShareCode',
  'CreateDate',
  'flag',
  'BlacklistCount',
  'Coupon',
];

const ownAccount = (account: Account): AccountRecord => ({
  ...membersOf(account, OWN_MEMBERS),
  ...membersOf(account.profile, ['WhatsappPhoneno']),
  ...(account.Social && { [SOCIAL_IDS[account.Social.type] ?? account.Social.type]: account.Social.id }),
});

/**
 * Without an ID the caller's own account is meant. An anonymous caller matches no account, so gets
 * the public rows.
 */
const getAccountInfo: Handler = ({ ID, FieldID }, { world, caller }) =>
  done(
    usersAmong(world, ID ?? caller?.ID).map((account) =>
      asAsked(account.ID === caller?.ID ? ownAccount(account) : nicknameRow(world, account), FieldID),
    ),
  );

const isText = (value: unknown): boolean => typeof value === 'string';
const isNumber = (value: unknown): boolean => numberOf(value) !== undefined;
const isFlag = (value: unknown): boolean => typeof value === 'boolean';

const updateAccount = forCaller((user, fields, { world }) => {
  // Picks the named members that are given and refuses the whole request if one has the wrong
  // kind. Values are checked but not converted, so they are stored as sent.
  const membersThat = (isRight: (value: unknown) => boolean, ...names: string[]): Fields => {
    const members = Object.fromEntries(
      Object.entries(membersOf(fields, names)).filter(([, value]) => isGiven(value)),
    );
    demand(Object.values(members).every(isRight), WRONG_STATE);
    return members;
  };
  // These three checks run before the first write, so a bad value can't leave the account half
  // changed.
  const numbers = membersThat(isNumber, 'Status', 'Block', 'BlacklistCount', 'BlockedCID');
  const texts = membersThat(isText, 'Nickname');
  const flags = membersThat(isFlag, 'tutorReceivePush', 'tutorOpenApply');
  // An unchanged address skips the search, which would otherwise find the user and report it as
  // taken.
  if (isGiven(fields.Email) && fields.Email !== user.Email) {
    demand(!findLogin(world, { LoginID: fields.Email, Type: user.Type }), EMAIL_TAKEN);
    user.Email = String(fields.Email);
    // The flag belongs to the address, so it is worked out anew for the new one.
    user.flag.isEmailActivate = isConfirmed(world, user.Email, user.ID);
  }
  Object.assign(user, numbers, texts);
  Object.assign(user.flag, flags);
  // Turning the flag off leaves the earlier date in place.
  if (flags.tutorOpenApply) user.profile.openApplyDate = stamp(world);
  Object.assign(user.profile, membersOf(fields, ['WhatsappPhoneno']));
  return done();
});

/**
 * Answers anybody but the student concerned with an empty list, not an error.
 */
const getStudentInfo: Handler = ({ ID }, context) => {
  const reader = readerOf(context);
  const isOwn = reader?.Type === 'STUDENT' && reader.ID === Number(ID ?? reader.ID);
  return done(isOwn ? [{ ID: reader.ID, ...reader.profile }] : []);
};

/**
 * The ID is taken out of the fields so that it can't be written into the profile.
 */
const updateStudent = forStudent((student, { ID: _own, ...fields }) => {
  writeMembers(student.profile, fields);
  return done();
});

/**
 * isBindOrDeposit is worked out at each read, from a card or a balance above 0.
 */
const ownTutor = (world: World, tutor: Account): ListedTutor => ({
  ...tutor.profile,
  ID: tutor.ID,
  isBindOrDeposit: Boolean(tutor.card) || balanceOf(world, tutor) > 0,
});

/**
 * Works as a blocklist: a private field added to the tutor's profile is public until it is named
 * here.
 */
const NOT_FOR_OTHERS = ['English_first', 'English_last', 'WhatsappPhoneno', 'SignInInfo', 'CaseRejectQuote'];

/**
 * Copies the record and drops names at its top level only, so nested records such as CertDetail
 * need a call of their own.
 */
const without = (record: unknown, names: string[]) =>
  Object.fromEntries(Object.entries(recordOf(record)).filter(([name]) => !names.includes(name)));

/** What anybody may read about a tutor. All lists of tutors use it. */
export const publicTutor = (tutor: Account): ListedTutor => {
  const { CertDetail, PremiumTutor } = tutor.profile;
  return {
    ...without(tutor.profile, NOT_FOR_OTHERS),
    ID: tutor.ID,
    CertDetail:
      CertDetail &&
      Object.fromEntries(Object.entries(CertDetail).map(([key, entry]) => [key, without(entry, ['photo'])])),
    PremiumTutor: PremiumTutor && without(PremiumTutor, ['ZoomID', 'ZoomPWD']),
  };
};

const tutorsAmong = (world: World, ids: unknown) =>
  usersAmong(world, ids).filter(({ Type }) => Type === 'TUTOR');

const getTutorInfo: Handler = ({ ID, FieldID }, { world, caller }) =>
  done(
    tutorsAmong(world, ID ?? caller?.ID).map((tutor) =>
      asAsked(tutor.ID === caller?.ID ? ownTutor(world, tutor) : publicTutor(tutor), FieldID),
    ),
  );

/**
 * Serves twice: as the counters a request may raise by one, and as fields that updateTutor won't
 * let a tutor set.
 */
const INTEREST_COUNTERS = ['TotalFavourite', 'TotalSelected', 'TotalMatched'] satisfies InterestCounter[];

/** Fields of a tutor's record that the tutor can't change. */
const KEPT_BY_PLATFORM: (TutorField | `PremiumTutor.${string}`)[] = [
  ...INTEREST_COUNTERS,
  ...(['Rank', 'RankCount', 'ResponseTime', 'interestedValue', 'TotalLessonNum', 'expected_salary'] as const),
  ...(['Tag', 'LastUpdate', 'CertDetail', 'VideoDetail', 'AudioDetail', 'RenewalRate', 'Priority'] as const),
  ...(['CaseRejectQuote', 'SignInInfo', 'isBindOrDeposit'] as const),
  'PremiumTutor.VideoDetail',
  'PremiumTutor.customedTutorTitle',
];

/**
 * Compares in both directions, so a kept field protects its parts and its parents. PremiumTutor is
 * refused because it would overwrite PremiumTutor.VideoDetail, while PremiumTutor.ZoomID passes.
 * The added dots stop a name from matching one that merely begins alike, such as Tag and Tags.
 */
const isKeptByPlatform = (name: string): boolean =>
  KEPT_BY_PLATFORM.some((kept) => `${name}.`.startsWith(`${kept}.`) || kept.startsWith(`${name}.`));

const updateTutor = forTutor((tutor, { TID: _own, ...fields }, { world }) => {
  // LastUpdate is itself a kept field, so it is added only after this check.
  demand(!fields.isPremiumTutor && !Object.keys(fields).some(isKeptByPlatform), NOT_YOU);
  writeMembers(tutor.profile, { ...fields, LastUpdate: stamp(world) });
  // Read after the write, so new prices count: 200 and 350 give 200. With no price the old value
  // stays, as Math.min of nothing is Infinity.
  const prices = Object.values(tutor.profile.PriceSetting ?? {}).flatMap((price) => price?.individual || []);
  if (prices.length > 0) tutor.profile.expected_salary = Math.min(...prices);
  return done();
});

const addTutorMultipleNumbers: Handler = ({ TID, Type }, { world }) => {
  // Type must name a listed counter, so a request can't raise another field of the profile.
  const counter = INTEREST_COUNTERS.find((name) => name === Type);
  demand(counter, WRONG_STATE);
  for (const { profile } of tutorsAmong(world, TID)) profile[counter] = (profile[counter] ?? 0) + 1;
  return done();
};

/** Reading and changing profiles. */
export const profileHandlers: Record<string, Handler> = {
  'account/getNickname': ({ UID }, { world }) =>
    done(usersAmong(world, UID).map((user) => nicknameRow(world, user))),
  'account/getAccountInfo': getAccountInfo,
  'account/updateAccount': updateAccount,
  'student/getStudentInfo': getStudentInfo,
  'student/updateStudent': updateStudent,
  'tutor/getTutorInfo': getTutorInfo,
  'tutor/getCert': forTutor(({ profile }) => done([{ CertDetail: profile.CertDetail ?? {} }])),
  'tutor/updateTutor': updateTutor,
  'tutor/addTutorMultipleNumbers': addTutorMultipleNumbers,
};
