/*
 * Posts cases as one student through the wizard, the copy of an earlier case and the long form,
 * and checks what the local server then holds. The tests share `journey`, whose `scene` prepares
 * or delays the server's answers and whose `server.world` keeps the records. Most of them drive a
 * phone to the page that follows a successful post before they read `newCases`, because only then
 * is the case sure to be there.
 */
import { userOf } from '@local-server/world';
import type { Page, Route } from 'playwright-core';
import { expect, it } from 'vitest';
import { PostedCaseStatus } from '@/net/records';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, openRoute, paramsOf, tap } from '../support/steps';
import { readToast } from '../support/toasts';

const journey = startJourneys();
const { openAs } = journey;

const STUDENT = 1002;
const STREET = '香港旺角彌敦道700號';

const go = async (phone: Page, route: string, params?: object) => {
  await openRoute(phone, route, params);
  await journey.waitForRoute(phone, route);
};

const openHome = async (os: 'android' | 'ios', storage?: Record<string, unknown>) => {
  const phone = await openAs('STUDENT', STUDENT, { path: `?os=${os}`, storage });
  await phone.getByRole('tablist').first().waitFor();
  return phone;
};

/**
 * Cases posted while a test runs get IDs from 4001 on. Those that a test puts there itself with
 * `scene.post` count too.
 */
const newCases = () => journey.server.world.cases.filter(({ ID }) => ID > 4000);

/**
 * The placeholder 請選擇 is part of both names, so this works only on a form where neither subject
 * nor time is chosen.
 */
const fillForm = async (phone: Page) => {
  await tap(phone, '科目 請選擇', '數學', '完成', '上課時間 請選擇', '周六 10:00', '確認');
};

it('a parent posts a case through the wizard, once, although the first reply is lost', async () => {
  userOf(journey.server.world, STUDENT).profile.Year = 'P4';
  journey.scene.case(3002).Status = PostedCaseStatus.expired;
  const phone = await openHome('android');
  await tap(phone, '發出補習請求');
  await journey.waitForRoute(phone, 'CreateCaseV2');
  await tap(phone, '數學', '下一步', '中文', '一對一', '上門補習', '九龍', '旺角');
  await phone.getByLabel('屋苑 或 街道').fill('彌敦');
  await tap(phone, STREET, '下一步', '2堂(推薦)', '1.5小時(推薦)');
  await phone.getByText('$160').last().waitFor();
  await tap(phone, '下一步', '固定', '周一 17:00', '周一 18:00', '下一步', '全職導師 +$60/h');
  await doubleTap(button(phone, '發送請求'));
  // The sex comes from the profile. Waiting for it makes 男 the later choice, which must then
  // survive going back and sending again.
  await phone.getByRole('radio', { name: '女', checked: true }).waitFor();
  await tap(phone, '男', '返回', '發送請求');

  // The server creates the case but its reply is lost, so the phone can't tell that it succeeded.
  // Together with the double tap below, this would show as a second case if the app simply posted
  // again.
  journey.scene.next('case/createCase').actThenCut();
  await doubleTap(button(phone, '確定'));
  await journey.waitForRoute(phone, 'RecomendTutor');
  expect(newCases()).toHaveLength(1);
  // The two tapped hours, Monday 17:00 and 18:00, are joined into one range from 1700 to 1900
  // under key 1.
  expect(newCases()[0]).toMatchObject({
    CaseType: 5,
    Level: 'P4',
    StudentSex: 'M',
    Price: 180,
    Requirement: '全職導師 +$60/h',
    Lang: { math: 'chi' },
    Time: { 1: [[1700, 1900]] },
    Address: ['mong_kok'],
    DetailAddress: STREET,
    AddressCoordinate: { latitude: 22.3193 },
  });
});

it('a copied case is changed on the review: a half-done edit leaves it alone, and no tutor comes along', async () => {
  const { scene } = journey;
  // This case and the next take the first two places in `newCases()`, so the copy that the phone
  // posts is at index 2.
  const maths = scene.post({ TutorIDList: [2001], StudentSex: 'M' }, STUDENT);
  scene.post({ Subject: ['physics', 'chemistry'], TutorialMode1: 3, TutorialMode2: 1 }, STUDENT);
  const phone = await openHome('android');
  await tap(phone, '發出補習請求');
  // The profile says 女 while the copied case says 'M'. Waiting until the request has arrived makes
  // sure that the profile does answer on this page, and the 'M' expected below shows that it
  // changes nothing.
  const girlsProfile = scene.next('student/getStudentInfo').hold();
  await phone.getByRole('button', { name: '中四 | 旺角 | 一對一' }).click();
  await girlsProfile.arrived;
  girlsProfile.release();
  // Going back after the first answer drops the edit, so the old mode and the price of $250 must
  // still be shown. The second round answers everything and is kept.
  await tap(phone, '修改補習方式', '上門補習', '返回');
  await phone.getByText('上門或不上門皆可').waitFor();
  await phone.getByText('$250', { exact: true }).filter({ visible: true }).waitFor();
  await tap(phone, '修改補習方式', '上門補習');
  await phone.getByLabel('屋苑 或 街道').fill('彌敦');
  await tap(phone, STREET, '下一步', '修改每小時學費', '下一步');
  await button(phone, '在地圖上查看').waitFor();
  await tap(phone, '確定');
  await journey.waitForRoute(phone, 'RecomendTutor');
  expect(newCases()[2]).toMatchObject({
    Subject: ['math'],
    Time: scene.case(maths).Time,
    StudentSex: 'M',
    Price: 190,
    TutorIDList: [],
    TutorialMode1: 0,
    DetailAddress: STREET,
    AddressCoordinate: { longitude: 114.1694 },
  });
});

it('the copy of a case that lacks the sex of its child takes that of the profile, or asks, on an iPhone too', async () => {
  // The record is changed in place after posting, so the server itself now holds a case without a
  // sex.
  Object.assign(journey.scene.case(journey.scene.post({}, STUDENT)), { StudentSex: null });
  const phone = await openHome('ios');
  await tap(phone, '發出補習請求');
  const girlsProfile = journey.scene.next('student/getStudentInfo').hold();
  await phone.getByRole('button', { name: '中四 | 旺角 | 一對一' }).click();
  await girlsProfile.arrived;
  // The profile is still held here, so there is nothing to fill in and the page has to ask.
  // Released earlier, it would answer the question before the tap.
  await tap(phone, '確定');
  await answer(phone, '請選擇學生姓別');
  girlsProfile.release();
  await phone.getByRole('radio', { name: '女', checked: true }).waitFor();
  await tap(phone, '確定');
  await journey.waitForRoute(phone, 'RecomendTutor');
  expect(newCases().at(-1)).toMatchObject({ StudentSex: 'F' });
});

it('the form posts to invited tutors what it last showed, and not the address of the student before', async () => {
  // The stored address belongs to student 1001, but 1002 is logged in. The posted case must have
  // `sha_tin` and no street.
  const stranger = { SID: 1001, Address: ['central'], DetailAddress: '別人的家', AddressCoordinate: {} };
  const phone = await openHome('ios', { STUDENT_ADDRESS_INFO: stranger });
  await go(phone, 'CreateCase', { TID: [2001, 2005] });
  await tap(phone, '直接聯繫導師');
  await readToast(phone, '請選擇科目');
  await fillForm(phone);
  await tap(phone, '其他要求', '嚴格', '確認', '直接聯繫導師', '返回', '嚴格,');
  // The requirement was already shown on the review once. Emptying it must reach the server as
  // null, neither as the old text nor as an empty string.
  await phone.getByLabel('按此可輸入其他要求').fill('');
  await tap(phone, '確認', '直接聯繫導師');
  // With this answer the app goes on to `CreateCaseSuccess`, where the other tests end on
  // `RecomendTutor`.
  journey.scene.next('tutor/getSimilarTutor').answer(2);
  await tap(phone, '確定');
  await journey.waitForRoute(phone, 'CreateCaseSuccess');
  expect(newCases()).toMatchObject([
    {
      Requirement: null,
      Address: ['sha_tin'],
      DetailAddress: '',
      TutorIDList: [{ TID: 2001 }, { TID: 2005 }],
    },
  ]);
  await tap(phone, '開始對話');
  await journey.waitForRoute(phone, 'Chatroom');
  expect(await paramsOf(phone)).toMatchObject({ caseId: 4001, TID: 2001 });
});

it('tutors who were just marked are invited by the next form, and by no later one, unless they applied for another case', async () => {
  const phone = await openHome('ios');
  // Picks the first tutor in the list that isn't marked yet.
  const mark = () => phone.getByRole('checkbox', { name: '收藏導師', checked: false }).first().click();
  await go(phone, 'SearchCase', { passSubjectId: 'math' });
  await mark();
  await tap(phone, '返回');
  await go(phone, 'SearchCase', { passSubjectId: 'math' });
  await mark();
  await go(phone, 'TutorInfo', { ID: 2005, shopping: true });
  await tap(phone, '收藏', '返回');
  await go(phone, 'TutorInfo', { ID: 2006, caseSelection: true });
  await tap(phone, '收藏', '返回');
  await go(phone, 'CreateCase');
  await tap(phone, '科目 請選擇', '數學', '完成', '直接聯繫導師');
  await readToast(phone, '請選擇上課時間');
  await tap(phone, '上課時間 請選擇', '周六 10:00', '確認', '直接聯繫導師', '確定');
  await journey.waitForRoute(phone, 'RecomendTutor');
  const invited = newCases()[0]?.TutorIDList.map(({ TID }) => TID);
  // Two tutors were marked in the search lists, yet only one number may stand before 2005. Tutor
  // 2006 was marked with `caseSelection`, as an applicant, and must be missing.
  expect(invited).toEqual([expect.any(Number), 2005]);
  await openRoute(phone, 'SearchCase', { passSubjectId: 'math' });
  await go(phone, 'CreateCase');
  // With invited tutors the button reads 直接聯繫導師. This label shows that none were carried over.
  await button(phone, '發送請求').waitFor();
});

it('a school year that comes late is no grade for the piano', async () => {
  const phone = await openHome('ios');
  const profile = journey.scene.next('student/getStudentInfo').hold();
  await go(phone, 'CreateCase');
  await profile.arrived;
  await tap(phone, '科目 請選擇', '樂器', '鋼琴', '完成');
  profile.release();
  // The area comes from the profile, so once 沙田 is there the late reply has been handled. Without
  // this wait, the check of the grade could pass too early.
  await button(phone, '補習地區 沙田').waitFor();
  await button(phone, '級數 請選擇').waitFor();
});

it('an own subject that is too long stays in its field, to be shortened by the parent', async () => {
  const phone = await openHome('ios');
  await go(phone, 'CreateCase');
  await tap(phone, '科目 請選擇', '自行輸入');
  const field = phone.getByRole('dialog', { name: '其他' }).getByRole('textbox');
  // These are 11 characters, one more than allowed. The second text also has 11, but its last is a
  // space, and the 10 that remain are accepted.
  await field.fill('小提琴五級考試連樂理班');
  await tap(phone, '確認');
  await phone.getByText('最多10字').waitFor();
  await field.fill('小提琴五級考試連樂理 ');
  await tap(phone, '確認', '完成');
  await button(phone, '科目 小提琴五級考試連樂理').waitFor();
});

it('a case confirmed while the line is down is posted once; the next form starts with its address, which only a home visit tells', async () => {
  const phone = await openHome('ios');
  await go(phone, 'CreateCase');
  await fillForm(phone);
  await tap(phone, '上門補習', '屋苑 或 街道');
  await phone.getByLabel('例:麗港城5座').fill('沙田第一城');
  await tap(phone, '確認', '發送請求');
  // Both taps fall while the line is down, and the list of one case below proves that they led to
  // a single post.
  await journey.withoutLine(phone, () => doubleTap(button(phone, '確定')));
  await journey.waitForRoute(phone, 'RecomendTutor');
  expect(newCases()).toMatchObject([{ Subject: ['math'], DetailAddress: '沙田第一城' }]);
  await openRoute(phone, 'AfterLoginStudentMain');
  await go(phone, 'CreateCase');
  await button(phone, '沙田第一城').waitFor();

  await fillForm(phone);
  // The form starts with the earlier address, but without a home visit it must not be sent.
  await tap(phone, '不上門補習', '發送請求', '確定');
  await journey.waitForRoute(phone, 'RecomendTutor');
  expect(newCases()[1]).toMatchObject({ TutorialMode1: 1, DetailAddress: '' });
});

it('the daily limit closes the wizard, the form and the list of earlier cases', async () => {
  const phone = await openHome('android');
  for (const open of [
    () => go(phone, 'CreateCaseV2'),
    () => go(phone, 'CreateCase'),
    () => tap(phone, '發出補習請求'),
  ]) {
    // The refusal is set for the next request only, so each round needs its own.
    journey.scene.next('case/getCanCreateCase').answer(-1321);
    await open();
    await phone.getByText('已超過今日新個案限制，請明天再開新個案').waitFor();
    await button(phone.getByRole('dialog'), '返回').click();
    // The next round must start from a tab's first page: the last way in is a button on the home
    // page.
    await phone.waitForFunction(() => /^(Student|Subject)/.test(tevrin.currentRoute() ?? ''));
  }
});

it('the current location answers the area, unless it is refused or the question was left', async () => {
  const phone = await openHome('android');
  await go(phone, 'CreateCaseV2');
  await tap(phone, '數學', '下一步', '中文', '一對一', '不上門補習');
  await phone.context().grantPermissions([]);
  await tap(phone, '目前位置');
  await phone.getByText('未有定位權限').waitFor();
  await tap(phone, '確定', '港島', '返回');

  await phone.context().grantPermissions(['geolocation']);
  await phone.context().setGeolocation({ latitude: 22.3193, longitude: 114.1694 });
  // Catches the first lookup and keeps it open, so that the user can leave the question before the
  // answer comes. Later lookups pass.
  const lookup = new Promise<Route>((hold) => phone.route('**/geocode/**', hold, { times: 1 }));
  await tap(phone, '目前位置');
  const held = await lookup;
  await tap(phone, '返回');
  // The wait is set up before the request goes on, or its end could be missed.
  await Promise.all([phone.waitForEvent('requestfinished'), held.continue()]);
  // The late answer must not have moved the wizard, so the earlier question is still there to be
  // tapped. Asked again and not left, the location leads to the next question.
  await tap(phone, '不上門補習', '九龍', '返回', '目前位置');
  await phone.getByRole('heading', { name: '每星期上幾堂？' }).waitFor();
});
