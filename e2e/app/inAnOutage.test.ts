/*
 * Checks how the app behaves while the platform takes logins but drops each line soon afterwards,
 * and that it doesn't reconnect without need. A standing order on the server cuts the lines, while
 * the phone's clock is moved on second by second and the logins are counted. Once the order is
 * lifted, news made on the server must reach the open page.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { SECOND } from '@/tools/durations';
import { startJourneys } from '../support/journey';
import { bringApp, lineOf, openRoute, tab } from '../support/steps';

const journey = startJourneys();
const { timesAsked } = journey;

/** From now on, the platform accepts each login, and ends the line so long after it. */
const endLinesAfter = (delay: number) => {
  journey.server.world.standingOrder = ({ service }) => {
    // A phone asks for the time as soon as its login has ended.
    if (service === 'wallet/getServerTime') setTimeout(journey.cutLine, delay);
    // The request is only observed here. The cut runs on the test's own timer, so moving the
    // phone's clock doesn't bring it forward.
    return undefined;
  };
};

it.each([
  {
    role: 'TUTOR',
    ID: 2001,
    page: 'ChatHistory',
    endAfter: 0,
    news: (phone: Page) => tab(phone, '對話').getByText('4'),
  },
  {
    role: 'STUDENT',
    ID: 1001,
    page: 'LearningPageNew',
    endAfter: 0,
    news: (phone: Page) => tab(phone, '我的個案').getByText('1'),
  },
  {
    role: 'STUDENT',
    ID: 1001,
    page: 'StudentCaseApplicationsV2',
    endAfter: 250,
    news: (phone: Page) => phone.getByText('自薦導師(3)'),
  },
] as const)(
  'a $role on $page leaves a platform alone that drops each line, and is served once it holds one',
  async ({ role, ID, page, endAfter, news }) => {
    const { scene, server } = journey;
    const caseId = scene.post({}, 1001);
    // Two tutors apply now and 2101 applies after the outage, which makes the three that the
    // applications page has to show.
    for (const TID of [2001, 2005]) scene.apply(caseId, TID);
    const relay = await journey.openRelay();
    const phone = await journey.openAs(role, ID);
    await openRoute(phone, page, { caseId });
    await journey.untilAnswered(phone);
    await bringApp(phone, 'back');
    await bringApp(phone, 'front');
    await journey.untilAnswered(phone);
    await phone.clock.install();
    relay.slowDown(90);
    endLinesAfter(endAfter);
    // Taken before the first cut, so that the logins of opening the app and bringing it to the
    // front don't count.
    const logins = timesAsked('simpleLogin');
    journey.cutLine();
    for (let second = 0; second < 25; second += 1) {
      // Each second begins only when the app is waiting again, so every round meets a line that
      // has already been dropped.
      await expect.poll(() => lineOf(phone)).toBe('STATE_WAIT_RECONNECT');
      await phone.clock.fastForward(SECOND);
    }
    // In 25 seconds an app that tried once a second would make about 25 logins; fewer than ten
    // shows that it waits longer between its tries.
    expect(timesAsked('simpleLogin') - logins).toBeLessThan(10);

    // The order goes first, since it would end the new line as well.
    server.world.standingOrder = undefined;
    await journey.passUntilNewLine(phone);
    const room = scene.room(3001);
    // The message comes from the other side of the room, so it is news for the phone under test.
    (role === 'TUTOR' ? room.student : room.tutor).says('星期日呢？');
    scene.apply(caseId, 2101);
    await news(phone).waitFor();
  },
);

it('a guest who reads about a course needs no new line for it', async () => {
  const phone = await journey.open({ path: '?route=AfterLoginStudentMain' });
  await journey.waitForRoute(phone, 'StudentSubjectHome');
  await phone.clock.install();
  await openRoute(phone, 'StudentLiveTutorialDetailPageV2', { CourseCode: 'MATH01' });
  // The course page must have had its answer before the line goes, or it would have a reason to
  // ask for a new one.
  await expect.poll(() => timesAsked('getRecentLiveCourseBuyer')).toBe(1);
  await journey.takeLineDown(phone);
  await phone.clock.runFor(15 * SECOND);
  expect(await lineOf(phone)).toBe('STATE_WAIT_RECONNECT');
});
