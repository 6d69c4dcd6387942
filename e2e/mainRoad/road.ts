import { expect } from 'vitest';
import { getTutorialPrice } from '@/data/fees';
import type { DeviceOS } from '@/platform/device';
import { DAY } from '@/tools/durations';
import type { startJourneys } from '../support/journey';
import { CHAT_NOTICES_UNSEEN, HOME_NOTICES_UNSEEN } from '../support/phone';
import { say, studentSteps, tap, tutorSteps } from './steps';

const LESSONS_PAID_FIRST = 2;

export const TIME_LIMIT = 300_000;

/** Two new users on two new phones, from the role choice to a rated lesson. No route is opened by name. */
export const walkMainRoad = async (
  journey: ReturnType<typeof startJourneys>,
  os: DeviceOS,
): Promise<void> => {
  const { world } = journey.server;
  const newPhone = () =>
    journey.open({ path: `?os=${os}`, storage: { ...CHAT_NOTICES_UNSEEN, ...HOME_NOTICES_UNSEEN } });
  const [studentPhone, tutorPhone] = [await newPhone(), await newPhone()];
  const [student, tutor] = [studentSteps(studentPhone), tutorSteps(tutorPhone)];

  await Promise.all([
    student.signUp(world).then(os === 'ios' ? student.postByForm : student.postByWizard),
    tutor.signUp(world).then(tutor.completeProfile).then(tutor.bindCard),
  ]);
  const CID = Math.max(...world.cases.map(({ ID }) => ID));
  await tutor.apply(CID);
  await student.pickApplicant(CID);
  await tutor.enterChatroom();
  await say(studentPhone, '你好，想問下星期可以上堂嗎？', tutorPhone);
  await say(tutorPhone, '可以的', studentPhone);
  await say(tutorPhone, '請選一個時間', studentPhone);
  await student.propose(Date.now() + 2 * DAY);
  await tutor.acceptUnderLetter();

  const room = journey.scene.room(CID, journey.scene.case(CID).TutorIDList[0]?.TID);
  const { Price = 0, HourPerLesson = 0 } = room.record();
  const tuition = LESSONS_PAID_FIRST * Price * HourPerLesson;
  await student.payByCard(tuition);
  journey.scene.staff.age({ CID, hours: 10 * 24 });
  await student.rate();

  await expect.poll(room.record).toMatchObject({ Status: 99, ChargeStatus: 1, isAddComment: true });
  const earned = Math.max(0, tuition - getTutorialPrice(room.record()));
  expect([room.student.wallet().balance, room.tutor.wallet().balance]).toEqual([0, earned]);
  await tap(tutorPhone, '返回', '帳戶');
  await tutorPhone.getByText(`餘額: $${earned}`).waitFor();
};
