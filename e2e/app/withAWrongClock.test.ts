/*
 * Checks that what users see follows the platform's time and not that of their phone. In one group
 * of tests the phone's clock is wrong from the start, through a parameter in the path. In the
 * other, time passes while the app is in the background: the test's own clock is moved, the data
 * is changed, the phone's clock is set to match, and only then does the app come to the front.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { UserType } from '@/session/types';
import { DAY, HOUR } from '@/tools/durations';
import { conversation, openRoom, phoneIn } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { bringApp, dialog, openRoute, tab, tap } from '../support/steps';

const journey = startJourneys();

/**
 * The offset is in milliseconds and may be negative. With -2 * DAY the phone believes it is two
 * days ago, while the server keeps the real time.
 */
const pathWith = (ahead: number) => `?liveCourses&now=${new Date(Date.now() + ahead).toISOString()}`;

const openWith = (ahead: number, role: UserType, ID: number) =>
  journey.openAs(role, ID, { path: pathWith(ahead) });

// Setting the system time replaces Date in the test process. Without this, the moved date would
// still hold in the next test.
afterEach(() => void vi.useRealTimers());

// Ten minutes behind, then more than a year behind and more than a year ahead.
it.each([-HOUR / 6, -400 * DAY, 400 * DAY])(
  'a tutor misses nothing that is new, with a clock %i ms ahead',
  async (off) => {
    const { scene } = journey;
    const CID = scene.post({ CaseType: 0, Subject: ['physics'] }, 1101);
    const phone = await openWith(off, 'TUTOR', 2001);
    const fresh = phone.getByText(/^物理/).first();
    await phone.getByText('剛剛').first().waitFor();
    await fresh.waitFor();
    await phone.getByText('早鳥優惠', { exact: true }).first().waitFor();
    await openRoute(phone, 'SimilarCasePage', { location: ['mong_kok'], reply: {} });
    await phone.getByText('你可能有興趣的補習').waitFor();
    await phone.getByText('物理').last().waitFor();
    scene.apply(CID);
    await button(phone, '返回').last().click();
    await tab(phone, '課堂').click();
    // The second entry is awaited, so a single application in the list is not enough.
    await phone.getByText('等待學生選擇').nth(1).waitFor();
  },
);

it.each([
  ['15 days ahead', 15 * DAY],
  ['2 days behind', -2 * DAY],
])('a student whose clock is %s loses neither a lesson nor money', async (_, off) => {
  const { scene } = journey;
  // The rooms are prepared before the phone opens and stand at different stages, since each stage
  // offers the student other steps that depend on time.
  const proposed = scene.roomAt('tutorProposed', { SID: 1002 });
  const paid = scene.roomAt('matched', { SID: 1002 });
  const ordinary = scene.roomAt('matched', { SID: 1002, CaseType: 0 });
  scene.as(1002).does('case/applyTutorCourse', { Code: 'PHY01' });
  const phone = await openWith(off, 'STUDENT', 1002);

  await openRoom(phone, 'STUDENT', proposed);
  await conversation(phone).getByRole('button', { name: '接受' }).click();
  await dialog(phone, '接受補習安排').waitFor();
  await openRoom(phone, 'STUDENT', paid);
  await tap(phone, '其他功能', '取消補習');
  await phone.getByRole('radio', { name: '0堂' }).waitFor();
  await openRoom(phone, 'STUDENT', ordinary);
  await tap(phone, '其他功能');
  await button(phone, '取消補習').waitFor();

  await openRoute(phone, 'StudentLiveTutorialDetailPageV2', { CourseCode: 'MATH01' });
  await button(phone, '立即報讀').last().waitFor();
  await openRoute(phone, 'StudentLiveTutorialCartPage');
  await phone.getByRole('button', { name: /^取消力學/ }).waitFor();
});

it('a guest whose clock is far ahead sees the courses on offer', async () => {
  const phone = await journey.open({ path: pathWith(400 * DAY) });
  await phone.getByText('我是學生或家長').click();
  await phone.getByText('我是訪客').click();
  await phone.getByText('直播課程推薦').waitFor();
});

it('time to pay is left although the clock was set past the deadline', async () => {
  const { scene } = journey;
  const student = await phoneIn(journey, 'STUDENT', scene.roomAt('accepted'));
  await bringApp(student, 'back');
  // Replaces Date.now in the page with a function that gives one fixed time, three days ahead. The
  // deadline seems to have passed, and the phone's own clock no longer moves.
  await student.evaluate((time) => void Object.assign(Date, { now: () => time }), Date.now() + 3 * DAY);
  const remaining = student.getByRole('timer').last();
  await journey.withoutLine(student, async () => {
    await bringApp(student, 'front');
    // Matches a text without any digit from 1 to 9, such as 00:00. While the line is down, the
    // phone has only its wrong clock to go by.
    await expect.poll(() => remaining.innerText()).toMatch(/^[0\D]*$/);
  });
  // A digit other than zero means that time is left. It can come only after the line is back and
  // the phone has learned the platform's time.
  await expect.poll(() => remaining.innerText()).toMatch(/[1-9]/);
});

it('after a night the case list is new', async () => {
  const tutor = await journey.openAs('TUTOR', 2001);
  await tutor.getByText('剛剛').first().waitFor();
  await bringApp(tutor, 'back');

  // The server's clock moves before the case is posted, so the case belongs to the new day.
  // Date.now then returns the moved time, and the phone is set to the same moment.
  vi.setSystemTime(Date.now() + DAY);
  journey.scene.post({ Subject: ['physics'] }, 1101);
  await tutor.evaluate((time) => tevrin.setClock(time), Date.now());
  await bringApp(tutor, 'front');
  await tutor.getByText('物理').first().waitFor();
});

it('after two nights the check-in page shows the new day', async () => {
  journey.scene.as(2005).does('wallet/dailyCheckin');
  const tutor = await journey.openAs('TUTOR', 2005);
  await openRoute(tutor, 'TutorDailyCheckinPage');
  const daysDone = tutor.getByRole('img', { name: '已簽到' });
  // The check-in must be seen before the days pass, or the zero at the end could come from a page
  // that hadn't loaded.
  await daysDone.first().waitFor();
  await bringApp(tutor, 'back');
  vi.setSystemTime(Date.now() + 2 * DAY);
  await tutor.evaluate((time) => tevrin.setClock(time), Date.now());
  await bringApp(tutor, 'front');
  await expect.poll(() => daysDone.count()).toBe(0);
});

it.each([
  ['TUTOR', 2005, 'AccountSummary', '餘額: $300', '餘額: $800'],
  ['STUDENT', 1002, 'StudentAccountSummary', '可用餘額: $0', '可用餘額: $500'],
] as const)(
  'a %s who left the account tab open reads the new balance on the next day',
  async (role, ID, tab, old, balance) => {
    const phone = await journey.openAs(role, ID, { tab });
    await phone.getByText(old, { exact: true }).waitFor();
    await bringApp(phone, 'back');
    vi.setSystemTime(Date.now() + DAY);
    // Granted after the day has changed and while the app is in the background. The 500 turns 300
    // into 800 for the tutor and 0 into 500 for the student.
    journey.scene.staff.grant({ ID, money: 500 });
    await phone.evaluate((time) => tevrin.setClock(time), Date.now());
    await bringApp(phone, 'front');
    await phone.getByText(balance, { exact: true }).waitFor();
  },
);
