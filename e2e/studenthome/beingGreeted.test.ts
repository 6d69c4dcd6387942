/*
 * Checks what meets a student at the home: messages, course popups, posters, the question for a
 * missing grade, banners and the survey. The tests write notices into the server's `version`
 * settings and user records before they open the phone, then close them one by one, because a
 * later notice stays hidden until the earlier one is dealt with. Reloading the page plays the part
 * of a new start of the app.
 */
import { userOf } from '@local-server/world';
import { expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { openRoute, paramsOf } from '../support/steps';
import { readToast } from '../support/toasts';
import { tutorsOn } from './steps';

const journey = startJourneys();
const { openAs, sent } = journey;

/**
 * Replaces the whole popup setting with a single poster. `verifyCode` tells posters apart: once
 * `poster-1` is confirmed it stays away after a reload, while `poster-2` is shown although its
 * content is the same.
 */
const announcePoster = (verifyCode: string) => {
  const itemList = [{ analyticsKey: 'Term', aspectRatio: 1, btn: { label: '知道了' } }];
  journey.server.world.version.PopupConfig = { student: { after: { mode: 0, verifyCode, itemList } } };
};

it('greets with message, course and poster in turn; a confirmed poster stays away until its code changes', async () => {
  announcePoster('poster-1');
  Object.assign(userOf(journey.server.world, 1001), {
    LoginMessage: ['歡迎回來'],
    LoginPopup: [{ Type: 'course', Code: 'MATH01' }],
  });
  const phone = await openAs('STUDENT', 1001);
  const course = phone.getByText('二次方程與函數精讀班');
  const poster = phone.getByText('知道了');
  await phone.getByText('歡迎回來').waitFor();
  // Going to another page and back must not use up the greeting, and neither must a tap on its
  // text; only 確定 moves on to the course.
  await openRoute(phone, 'SearchCase');
  await journey.waitForRoute(phone, 'SearchCase');
  await phone.evaluate(() => tevrin.back());
  await phone.getByText('歡迎回來').click();
  expect(await course.count()).toBe(0);
  await button(phone, '確定').click();
  await course.waitFor();
  expect(await poster.count()).toBe(0);
  // A point near the corner lies outside the popup, so the tap lands on the backdrop itself and
  // closes the course.
  await phone
    .getByTestId('backdrop')
    .last()
    .click({ position: { x: 5, y: 5 } });
  await poster.click();

  await phone.reload();
  // A trial click performs the checks of a click without clicking. It waits until nothing covers
  // the tutor, which gives the dialog count after it a meaning.
  await tutorsOn(phone, '星級導師').first().click({ trial: true });
  expect(await phone.getByRole('dialog').count()).toBe(0);
  announcePoster('poster-2');
  await phone.reload();
  await poster.waitFor();
});

it('asks for a missing grade after the greeting, tells a refused save, and asks again at the next start', async () => {
  announcePoster('poster-1');
  userOf(journey.server.world, 1001).LoginMessage = ['歡迎回來'];
  const { profile } = userOf(journey.server.world, 1001);
  // An empty `Year` is what makes the app ask. `profile` stays the server's own object, so the
  // last check can read the saved `P5` from it.
  Object.assign(profile, { Year: [] });
  journey.scene.next('student/updateStudent').answer(-1);
  const phone = await openAs('STUDENT', 1001);
  const answer = async () => {
    await phone.getByRole('button', { name: '學生級別' }).click();
    await phone.getByRole('dialog').getByText('小五').click();
    await button(phone.getByRole('dialog', { name: '請選擇級別' }), '確認').click();
    await button(phone, '確認').click();
  };
  await expect.poll(() => sent('getStudentInfo')).not.toEqual([]);
  await button(phone, '確定').click();
  await button(phone, '知道了').click();
  await answer();
  await readToast(phone, '系統發生錯誤');
  // The refused save must not leave the question lying over the home.
  await tutorsOn(phone, '星級導師').first().click({ trial: true });
  // After this reload the question comes without a greeting or poster to close first.
  await phone.reload();
  await answer();
  await expect.poll(() => profile).toMatchObject({ Year: ['P5'] });
});

it("leads from banners and from the operators' message, behind which the next message waits", async () => {
  const highlight = { id: 'home', message: '新學期優惠', redirect: 'coupon', value: 'TERM' };
  journey.server.world.version.HighlightMessage = { student: [highlight] };
  // An account created just now has 29 full days and some hours left on the timer.
  userOf(journey.server.world, 1002).CreateDate = Date.now();
  const phone = await openAs('STUDENT', 1002);
  await phone.getByRole('link', { name: '新學期優惠' }).click();
  await journey.waitForRoute(phone, 'StudentCouponPage');
  expect(await paramsOf(phone)).toMatchObject({ CouponCode: 'TERM' });
  await phone.evaluate(() => tevrin.back());
  await button(phone, '關閉').click();
  await phone.getByRole('timer').filter({ hasText: /^29日/ }).waitFor();

  await button(phone, '推廣1').click();
  await journey.waitForRoute(phone, 'StudentPremiumTutorialPoster');
  await button(phone, '返回').click();
  // The same banner is opened twice: the first round closes its dialog, the second follows it to
  // the discount page.
  for (const word of ['關閉', '立即推薦']) {
    await button(phone, '推廣3').click();
    await button(phone.getByRole('dialog'), word).click();
  }
  await journey.waitForRoute(phone, 'StudentDiscountPage');
});

it('shows the survey once in place of the home', async () => {
  // A blank page as the form keeps the test independent of an outside site.
  const phone = await openAs('STUDENT', 1001, {
    storage: { PMF_QUESTION: true },
    settings: { PMF_SURVEY_FORM: 'about:blank' },
  });
  await button(phone, '返回主頁').waitFor();
  await phone.reload();
  await button(phone, '發出補習請求').waitFor();
});
