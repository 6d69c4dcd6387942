/*
 * Checks that the messages in TARGETS lead to the right page, for the intended user, a guest and a
 * user of the other role. A target names the route, the texts to see and where the way back leads;
 * arrives checks the first two and the tests check the last. Messages either start the app,
 * through startedBy, or reach it while it runs, through follow. In loops over many targets, the
 * phone is kept and brought to a known page between messages where the next check depends on it.
 */
import type { Page } from 'playwright-core';
import { beforeEach, describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { dialog, routeOf } from '../support/steps';
import { readToast } from '../support/toasts';
import { follow, HOME, nameOf, notification, pressBack, sees, startedAt, startedBy, USER } from './steps';
import { TARGETS, type Target } from './targets';

const journey = startJourneys();

const ROLES = ['TUTOR', 'STUDENT'] as const;
/**
 * Puts the message's name first, as it.each fills %s in the title from the first value of a row.
 */
const named = (targets: Target[]) => targets.map((target) => [nameOf(target.message), target] as const);
/**
 * Links are plain strings and notifications are objects, so the type alone separates them.
 */
const isLink = ({ message }: Target) => typeof message === 'string';

/**
 * The order matters: the route comes first, then a greeting dialog is closed if the target has
 * one, and only then are the texts looked for.
 */
const arrives = async (
  phone: Page,
  { route, shows, greeting }: Pick<Target, 'route' | 'shows' | 'greeting'>,
) => {
  await journey.waitForRoute(phone, route);
  if (greeting) {
    await button(dialog(phone), greeting).click();
    await dialog(phone).waitFor({ state: 'detached' });
  }
  await sees(phone, ...shows);
};

/**
 * A notification for a page that does not exist leads to the role's home, which gives a common
 * starting point between targets.
 */
const goHome = async (phone: Page, role: Target['role']) => {
  await follow(phone, notification('NoSuchPage'));
  await journey.waitForRoute(phone, HOME[role]);
};

beforeEach(() => {
  // Runs before each test, so that the student has already applied for this course when a target
  // needs it.
  journey.scene.as(USER.STUDENT).does('case/applyTutorCourse', { Code: 'FREE01' });
});

describe('the user whom it is meant for', () => {
  it.each(named(TARGETS))('starts the app on Android with %s', async (_name, target) => {
    // The back key leads where the arrow does unless the target says otherwise. With neither
    // given, the test ends after the arrival.
    const { role, message, arrow, backKey = arrow } = target;
    const phone = await journey.openAs(role, USER[role], startedBy(message, role));
    await arrives(phone, target);
    // Starting from a message must not log the user in a second time.
    expect(journey.timesAsked('simpleLogin')).toBe(1);
    if (!backKey) return;
    await pressBack(phone);
    await journey.waitForRoute(phone, backKey);
  });

  // Goes through all targets of a role in one running app, which is why the time limit is raised
  // to 300,000 ms, or five minutes.
  it.each(ROLES)(
    'follows each in the running app on an iPhone, as %s',
    async (role) => {
      const phone = await journey.openAs(role, USER[role], { path: '?os=ios', tab: HOME[role] });
      for (const target of TARGETS.filter((each) => each.role === role)) {
        await follow(phone, target.message);
        await arrives(phone, target);
        if (target.arrow) {
          await button(phone, '返回').click();
          await journey.waitForRoute(phone, target.arrow);
        }
        await goHome(phone, role);
      }
    },
    300_000,
  );

  it('is led to the page although notifications were refused at the start, and allowed only later', async () => {
    const phone = await journey.openAs('STUDENT', USER.STUDENT, { path: '?refuse=notifications' });
    await journey.waitForRoute(phone, HOME.STUDENT);
    await follow(phone, notification('StudentCaseApplications', { caseId: 3003 }));
    await journey.waitForRoute(phone, 'StudentCaseApplications');
  });

  const newCase = notification('StudentCreateCase', { subject: 'physics' });

  it('is asked for a new case in the wizard on Android, and leaves it for home', async () => {
    const phone = await journey.openAs('STUDENT', USER.STUDENT, startedBy(newCase));
    await arrives(phone, { route: 'CreateCaseV2', shows: ['progressbar'] });
    await pressBack(phone);
    // The wizard asks before it is left, even when nothing has been entered by the user.
    await button(dialog(phone), '離開').click();
    await journey.waitForRoute(phone, HOME.STUDENT);
  });

  it('finds the form on an iPhone, the newer applicants’ page and the courses’ tab where these are in use', async () => {
    const phone = await journey.openAs('STUDENT', USER.STUDENT, {
      ...startedBy(newCase),
      path: '?os=ios&liveCourses',
      storage: { defaultFirebaseConfig: { show_new_student_case_application: true } },
    });
    await arrives(phone, { route: 'CreateCase', shows: ['科目 物理'] });
    await follow(phone, notification('StudentCreateCase', { subject: 'math' }));
    // The form for physics is still open, so the second notification asks first. After that the
    // same form must show the other subject.
    await button(dialog(phone), '前往查看').click();
    await arrives(phone, { route: 'CreateCase', shows: ['科目 數學'] });
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, HOME.STUDENT);

    await follow(phone, notification('StudentCaseApplications', { caseId: 3003 }));
    await arrives(phone, { route: 'StudentCaseApplicationsV2', greeting: '確定', shows: ['補習請求(3003)'] });
    await pressBack(phone);
    await journey.waitForRoute(phone, 'ChatRoomHistory');

    // The second tag arrives while the list is already open. For math the chip 數學 must be checked,
    // so the page has to take over the new tag.
    for (const [tag, chip] of [
      ['english_overall', '英文'],
      ['math', '數學'],
    ] as const) {
      await follow(phone, { page: 'StudentLiveTutorialListPage', tag });
      await arrives(phone, { route: 'StudentLiveTutorialListPage', shows: [`radio "${chip}" [checked]`] });
    }
  });
});

describe('a guest', () => {
  it.each(named(TARGETS.filter(isLink)))('starts the app with %s', async (_name, target) => {
    const phone = await journey.open(startedBy(target.message));
    // Where guest is set, guests end up on that route instead of the target's own, and its texts
    // are not looked for.
    if (target.guest) return journey.waitForRoute(phone, target.guest);
    await arrives(phone, target);
    if (!target.arrow) return;
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, target.arrow);
  });

  it.each([
    ['type=registertutor', 'LoginOrRegisterPage', '導師'],
    ['type=registerstudent', 'LoginOrRegisterPage', '學生'],
    ['type=constructor&a=1', 'StartPage', '我是導師'],
    ['coupon=20OFF', 'StartPage', '我是導師'],
    [notification('Chatroom', { caseId: 3001, TID: 2001 }), 'StartPage', '我是導師'],
  ])('starts the app with %s at %s', async (message, route, text) =>
    arrives(await journey.open(startedBy(message)), { route, shows: [text] }),
  );

  it.each(ROLES)(
    'who looks around as %s follows the links that need no login, and no notification',
    async (role) => {
      const links = TARGETS.filter((target) => isLink(target) && target.role === role);
      // The first link decides as which role the guest looks around: caseProfile for a tutor,
      // notes for a student.
      const phone = await journey.open(startedBy(role === 'TUTOR' ? 'type=caseProfile' : 'type=notes'));
      await journey.waitForRoute(phone, HOME[role]);
      // Targets on the home page are skipped: the guest starts there, so arriving would prove
      // nothing.
      for (const target of links.filter(({ route }) => route !== HOME[role])) {
        const before = await routeOf(phone);
        await follow(phone, target.message);
        // In the running app, a link that needs a login leaves the guest where they were, so the
        // route is compared with the one noted just before.
        if (target.guest?.endsWith('LoginPage')) expect(await routeOf(phone)).toBe(before);
        else await arrives(phone, { ...target, shows: target.guest ? [] : target.shows });
      }
      // Comes last because it takes the guest to the start page, away from the pages the links
      // were followed from.
      await follow(phone, { ...notification('StudentCouponInput'), userType: role });
      await journey.waitForRoute(phone, 'StartPage');
    },
  );
});

it('a guest who is invited to sign up in the running app does so for that role', async () => {
  // The guest has started as a student, so the page for signing up must follow the link's role and
  // not the current one.
  const phone = await journey.open(startedBy('type=notes'));
  await journey.waitForRoute(phone, HOME.STUDENT);
  await follow(phone, 'type=registertutor');
  await arrives(phone, { route: 'LoginOrRegisterPage', shows: ['導師'] });
});

describe('a user of the other role', () => {
  it.each([
    ['TUTOR', 'AccountSummary'],
    ['STUDENT', 'StudentAccountSummary'],
  ] as const)('as %s stays at a link, and is led home by a notification', async (role, account) => {
    const phone = await journey.openAs(role, USER[role], { tab: account });
    const others = TARGETS.filter((target) => target.role !== role && target.route !== 'StudentCouponPage');
    for (const { message } of others.filter(isLink)) {
      await follow(phone, message);
      // The toast names the role the link is meant for, the opposite of the user's own.
      await readToast(phone, `以${role === 'TUTOR' ? '學生' : '導師'}身份登入`);
    }
    // Checked once after all the links: the route would differ if one of them had led away.
    expect(await routeOf(phone)).toBe(account);
    for (const { message } of others.filter((target) => !isLink(target))) {
      // Back to the account page before each notification. Without this the user would still be at
      // home from the last one, and the wait for home would pass at once.
      await phone.getByRole('tab', { name: '帳戶' }).click();
      await journey.waitForRoute(phone, account);
      await follow(phone, message);
      await journey.waitForRoute(phone, HOME[role]);
    }
  });

  it.each([
    ['STUDENT', 'type=caseProfile&id=3101', 'CaseInfo'],
    ['STUDENT', 'type=chatroomtutor&cid=3001&sid=1001&tid=2001', 'TutorLoginPage'],
    ['TUTOR', 'type=chatroom&cid=3001&tid=2001', 'StudentLoginPage'],
  ] as const)('as %s is a guest for a link that starts the app: %s', async (role, link, route) => {
    await journey.waitForRoute(await journey.openAs(role, USER[role], startedBy(link)), route);
    // The saved login belongs to the other role, so the app must not use it here: no service with
    // login in its name is called.
    expect(journey.asked().filter((service) => /login/i.test(service))).toEqual([]);
  });

  it.each([
    ['TUTOR', 'type=premiumTutor', 'StudentPremiumTutorialPoster'],
    ['TUTOR', 'type=tutorProfile&id=2005', 'TutorInfo'],
    ['STUDENT', 'type=caseProfile&id=3101', 'CaseInfo'],
  ] as const)('as %s looks at %s without losing the saved login', async (role, link, route) => {
    const phone = await journey.openAs(role, USER[role], startedBy(link));
    await journey.waitForRoute(phone, route);
    // Opens the app again at its root, without the link. Reaching the role's home shows that the
    // login was still stored.
    await phone.goto(new URL('/', phone.url()).href);
    await journey.waitForRoute(phone, HOME[role]);
  });
});

it.each(ROLES)('what a %s shares opens on a friend’s phone', async (role) => {
  const phone = await journey.openAs(role, USER[role], { tab: HOME[role] });
  const shareable = /caseProfile|tutorProfile|courseDetail|courseTutor|postsDetail/;
  // Only targets whose name matches one of these kinds are tried, as their pages have a share
  // button.
  for (const target of TARGETS.filter((each) => each.role === role && shareable.test(nameOf(each.message)))) {
    await follow(phone, target.message);
    await arrives(phone, target);
    await button(phone, '分享').click();
    // Calls pile up over the loop, so findLast picks the share that was just made.
    const shared = await phone.evaluate(() =>
      tevrin.calls.findLast(({ service }) => service === 'shareSheet'),
    );
    // Takes the link out of the shared text, from http or https up to the next white space.
    const [link = ''] = /https?:\S+/.exec(String(shared?.args[1])) ?? [];
    const friend = await journey.open(startedAt(link));
    // The friend must see the same route and texts as the one who shared, so the target serves for
    // both phones.
    await arrives(friend, target);
    await friend.close();
  }
});
