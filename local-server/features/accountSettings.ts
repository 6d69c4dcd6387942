import { CaseType } from '@/data/caseKinds';
import { ApplicationType, CaseStatus, PostedCaseStatus, type TutorApplicationEntry } from '@/net/records';
import { done, forCaller, type Handler, refused } from '../handlers';
import { lapseRenewal } from '../model/agreements';
import { addBox, notify } from '../model/boxes';
import { entryOf, isTutor, roomsOfUser } from '../model/lookup';
import { isLive, isTeaching, lessonsOfTerms } from '../model/records';
import { leaveRoom, setCaseStatus, setEntryType } from '../model/rooms';
import type { Account } from '../seeds/accounts';
import { stamp, type World } from '../world';
import { cancelByStudent } from './cancelling';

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

/** True if the student can pick this tutor now, or as soon as lessons with another tutor end. */
const isInReserve = ({ Type }: TutorApplicationEntry): boolean =>
  Type < ApplicationType.chatting || Type === ApplicationType.otherTutorChosen;

const CALL_FIRST = '上課前請先致電確認，或聯絡客服。';
const CANCEL = '請在對話中取消補習，未上課堂的學費會退回你的錢包，或聯絡客服。';

/** Tells the other side of lessons that are still to come or to be paid out. */
const tellOfDeletion = (world: World, user: Account): void => {
  for (const room of roomsOfUser(world, user).filter(isTeaching)) {
    const isPaidOut = room.terms.every(({ isSettled }) => isSettled);
    if (isPaidOut && !lessonsOfTerms(room).some(({ Time }) => Time > Date.now())) continue;
    const isRefundable = !isPaidOut && room.CaseType !== CaseType.ordinary;
    const Message = isTutor(user)
      ? `導師已刪除帳戶，未必能夠上課。${isRefundable ? CANCEL : CALL_FIRST}`
      : `學生已刪除帳戶。${CALL_FIRST}`;
    addBox(world, room, 'SystemMessage', {
      Message,
      isStudentShow: isTutor(user),
      isTutorShow: !isTutor(user),
    });
    notify(world, room, Message, user);
  }
};

/**
 * Ends everything in which others would wait for this user in vain. Lessons that are matched go on: the user was asked
 * to complete them first.
 */
const endUnmatched = (world: World, user: Account): void => {
  for (const room of roomsOfUser(world, user).filter(
    (one) => isLive(one) && one.Status !== CaseStatus.matched,
  ))
    if (isTeaching(room)) lapseRenewal(world, room, '續課已取消，本期課堂維持不變。');
    else if (isTutor(user)) leaveRoom(world, room, CaseStatus.cancelledByTutor, '');
    else cancelByStudent(world, room, '');
  for (const record of world.cases) {
    const entry = entryOf(record, user.ID);
    if (entry && isInReserve(entry)) setEntryType(world, entry, ApplicationType.refusedByTutor);
    if (record.SID === user.ID && record.Status === PostedCaseStatus.open)
      setCaseStatus(world, record, PostedCaseStatus.deleted);
  }
};

/** Nobody can log in to a deleted account. Its records stay, as they do for thirty days on the real platform. */
const deleteAccount = forCaller((account, { Phone }, { world }) => {
  if (!Phone || Phone !== account.Phone) return refused(NO_SUCH_USER);
  endUnmatched(world, account);
  tellOfDeletion(world, account);
  Object.assign(account, { DeletedAt: stamp(world), Pwd: null, Social: undefined, LoginToken: undefined });
  return done();
});

/** What the settings pages of both roles change. */
export const accountSettingHandlers: Record<string, Handler> = {
  'account/changePwd': changePwd,
  'account/syncAccountSignInMethod': syncAccountSignInMethod,
  'account/deleteAccount': deleteAccount,
};
