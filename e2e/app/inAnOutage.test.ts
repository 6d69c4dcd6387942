import { expect, it } from 'vitest';
import { SECOND } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import { bringApp, lineOf, openRoute, tab } from '../support/steps';

const journey = startJourneys();
const { timesAsked } = journey;

/** From now on, the platform accepts each login, and ends the line so long after it. */
const endLinesAfter = (delay: number) => {
  journey.server.world.standingOrder = ({ service }) => {
    // A phone asks for the time as soon as its login has ended.
    if (service === 'wallet/getServerTime') setTimeout(journey.cutLine, delay);
    return undefined;
  };
};

it.each([
  { role: 'TUTOR', ID: 2001, page: 'ChatHistory', chats: '對話', delay: 0 },
  { role: 'STUDENT', ID: 1001, page: 'ChatRoomHistory', chats: '我的個案', delay: 0 },
  { role: 'STUDENT', ID: 1001, page: 'LearningPageNew', chats: '我的個案', delay: 250 },
] as const)(
  'a $role on $page leaves a platform alone that drops each line, and is served once it holds one',
  async ({ role, ID, page, chats, delay }) => {
    const phone = await journey.openAs(role, ID);
    await openRoute(phone, page);
    await journey.untilAnswered(phone);
    await bringApp(phone, 'back');
    await bringApp(phone, 'front');
    await journey.untilAnswered(phone);
    await phone.clock.install();
    const timeOfPhone = () => phone.evaluate(() => Date.now());
    const start = await timeOfPhone();
    const logins = timesAsked('simpleLogin');
    endLinesAfter(delay);
    journey.cutLine();
    await passUntil(phone, async () => (await timeOfPhone()) - start > 25 * SECOND);
    expect(timesAsked('simpleLogin') - logins).toBeLessThan(10);

    journey.server.world.standingOrder = undefined;
    await journey.passUntilNewLine(phone);
    const room = journey.scene.room(3001);
    (role === 'TUTOR' ? room.student : room.tutor).says('星期日呢？');
    await tab(phone, chats).getByText('4').waitFor();
  },
);

it('a guest who reads about a course needs no new line for it', async () => {
  const phone = await journey.open({ path: '?route=AfterLoginStudentMain' });
  await phone.clock.install();
  await openRoute(phone, 'StudentLiveTutorialDetailPageV2', { CourseCode: 'MATH01' });
  await expect.poll(() => timesAsked('getRecentLiveCourseBuyer')).toBe(1);
  await journey.takeLineDown(phone);
  await phone.clock.runFor(15 * SECOND);
  expect(await lineOf(phone)).toBe('STATE_WAIT_RECONNECT');
});
