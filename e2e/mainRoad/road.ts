/*
 * Plays a student and a tutor against each other on one local server and then compares the
 * server's records with what the phones were told to do. Sign-up runs on both phones at once;
 * after that the steps alternate, since each needs what the other side has just done. The counts
 * at the end are taken against those at the start, so a change that was made twice after a cut
 * shows up as a surplus.
 */
import { expect } from 'vitest';
import { feeDiscountOf } from '@/data/feeDiscounts';
import { getTutorialPrice } from '@/data/fees';
import type { DeviceOS } from '@/platform/device';
import { DAY } from '@/tools/durations';
import type { startJourneys } from '../support/journey';
import { CHAT_NOTICES_UNSEEN, HOME_NOTICES_UNSEEN } from '../support/phone';
import { breakingLine, type Cut, soundLine } from './line';
import { INTRO, studentSteps, tutorSteps } from './steps';

const LESSONS_PAID_FIRST = 2;

export const TIME_LIMIT = 600_000;

/**
 * Leads two new users on two new phones from the role choice to a rated lesson, by taps only. With `cut`, the line
 * breaks at each change on the way.
 */
export const walkMainRoad = async (
  journey: ReturnType<typeof startJourneys>,
  os: DeviceOS,
  cut?: Cut,
): Promise<void> => {
  const { world } = journey.server;
  const seeded = { accounts: world.accounts.length, cases: world.cases.length };
  const newPhone = () =>
    journey.open({ path: `?os=${os}`, storage: { ...CHAT_NOTICES_UNSEEN, ...HOME_NOTICES_UNSEEN } });
  const [studentPhone, tutorPhone] = [await newPhone(), await newPhone()];
  // Built once both phones are open, as a breaking line starts to cut requests as soon as it
  // exists.
  const line = cut ? breakingLine(world, cut) : soundLine;
  for (const phone of [studentPhone, tutorPhone]) await line.connect(phone);
  const [student, tutor] = [studentSteps(studentPhone, line), tutorSteps(tutorPhone, line)];

  await Promise.all([
    student.signUp(world).then(os === 'ios' ? student.postByForm : student.postByWizard),
    tutor.signUp(world).then(tutor.completeProfile).then(tutor.bindCard),
  ]);
  // The case just posted is taken to have the highest ID, so this must wait for the student's part
  // above.
  const CID = Math.max(...world.cases.map(({ ID }) => ID));
  await tutor.apply(CID);
  await student.pickApplicant(CID);
  await tutor.enterChatroom();
  await student.say('你好，想問下星期可以上堂嗎？', tutorPhone);
  await tutor.say('可以的', studentPhone);
  await tutor.say('請選一個時間', studentPhone);
  await student.sendFiles(tutorPhone);
  await student.propose(Date.now() + 2 * DAY);
  await tutor.acceptUnderLetter();

  const room = journey.scene.room(CID, journey.scene.case(CID).TutorIDList[0]?.TID);
  const { Price = 0, HourPerLesson = 0 } = room.record();
  // At a price of 250 and 1.5 hours a lesson, this is 2 * 250 * 1.5 = 750.
  const tuition = LESSONS_PAID_FIRST * Price * HourPerLesson;
  await student.payByCard(tuition);
  // Ages the case by 240 hours, well past the lesson that was proposed for 48 hours ahead.
  journey.scene.staff.age({ CID, hours: 10 * 24 });
  await student.rate();

  // Polled, because the steps wait for what the phones show and not for this record. The wallets
  // are compared right after it.
  await expect.poll(room.record).toMatchObject({ Status: 99, ChargeStatus: 1, isAddComment: true });
  // With a tuition of 800, a price of 600 and a discount of 100, the tutor gets 300. A price above
  // both together gives 0, not a debt.
  const earned = Math.max(0, tuition - getTutorialPrice(room.record()) + feeDiscountOf(room.record()));
  expect([room.student.wallet().balance, room.tutor.wallet().balance]).toEqual([0, earned]);
  await Promise.all([student.readWallet(0, tuition), tutor.readWallet(earned)]);
  await line.check();

  expect(room.student.account).toMatchObject({ Nickname: '陳太', Status: 6, profile: { Year: ['F4'] } });
  expect(room.tutor.account).toMatchObject({
    Nickname: 'Miss Lee',
    Status: 6,
    profile: { English_first: 'Amy', Major: '數學', selfIntros: [{ intro: INTRO }], CompletedProfile: true },
  });
  const notified = world.pushTokens.map(({ SID, TID }) => SID ?? TID);
  // Other entries may be in the list too, as a phone may register more than once.
  expect(notified).toEqual(expect.arrayContaining([room.ids.SID, room.ids.TID]));
  const { messages, boxes } = room.record();
  // The six messages are one text from the student, two from the tutor, and the photo, PDF and
  // recording.
  expect({
    accounts: world.accounts.length - seeded.accounts,
    cases: world.cases.length - seeded.cases,
    applications: journey.scene.case(CID).TutorIDList.length,
    messages: messages.length,
    timesChosen: boxes.filter(({ Type }) => Type === 'SystemMessageTick').length,
    proposals: boxes.filter(({ Type }) => Type === 'StudentFirstConfirm').length,
    charges: room.student.wallet().rows.flatMap(({ Action, Amount }) => (Action === 'DP' ? Amount : [])),
    ratings: world.comments.flatMap((comment) => (comment.CID === CID ? comment.Message : [])),
  }).toEqual({
    accounts: 2,
    cases: 1,
    applications: 1,
    messages: 6,
    timesChosen: 1,
    proposals: 1,
    charges: [tuition],
    ratings: ['講解清楚'],
  });
};
