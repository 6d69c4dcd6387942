/*
 * Tests single taps that send something while the phone has no line. Each entry of `STEPS`
 * prepares a scene and returns the tap still to be made, and the one test body runs it twice. The
 * first time the line stays down until the phone tells of the failure, and nothing may have been
 * sent. The second time the line returns while the phone is still waiting, and the request must
 * arrive once. The page's clock is under the test's control, so the waits needn't take real time.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { DAY } from '@/tools/durations';
import { buttonWith, openOnOwnTab } from '../applications/steps';
import { phoneIn, write } from '../chatroom/rooms';
import { typeCard } from '../studentwallet/steps';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import { button } from '../support/phone';
import { dialog, openRoute, routeOf, tap } from '../support/steps';
import { spinners, TOLD } from './line';

const journey = startJourneys();

interface Step {
  phone: Page;
  send(): Promise<unknown>;
  /** The second try, if it isn't the same tap. Nothing is typed again but a card, which the app never stores. */
  sendAgain?(): Promise<unknown>;
  /** What the phone shows after the success. */
  shown: string | RegExp;
  /** What the single request must contain. */
  fields?: object;
}

/** The steps, by the service that they call. Each function brings a phone to the point where one tap is left. */
const STEPS: Record<string, () => Promise<Step>> = {
  async createCase() {
    const phone = await journey.openAs('STUDENT', 1002, { path: '?os=ios', tab: 'StudentSubjectHome' });
    await openRoute(phone, 'CreateCase');
    await tap(phone, '科目 請選擇', '數學', '完成', '上課時間 請選擇', '周六 10:00', '確認', '發送請求');
    return { phone, send: () => tap(phone, '確定'), shown: /^查看(我的個案|請求)$/ };
  },
  async tutorApply() {
    const CID = journey.scene.post();
    const phone = await journey.openAs('TUTOR', 2001);
    await phone.getByTestId(`case-${CID}`).click();
    await tap(phone, '提交申請');
    await button(phone, '立即對話').waitFor();
    return {
      phone,
      send: () => tap(phone, '發送申請'),
      shown: '成功發送請求',
      fields: { CID },
    };
  },
  async caseMatch() {
    const phone = await openOnOwnTab(journey, 'STUDENT', 1001);
    await buttonWith(phone, '[3003]').click();
    await buttonWith(phone, '查看檔案').filter({ hasText: 'Miss Wong' }).click();
    // Waits until the button is ready but sends nothing, as the real tap belongs to `send`.
    await button(phone, '聯絡導師').click({ trial: true });
    return { phone, send: () => tap(phone, '聯絡導師'), shown: '選定時間' };
  },
  async addChatMessage() {
    const phone = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('talking'));
    const Message = '星期六得唔得？';
    // The message is already in the conversation after the first try, so writing it again would
    // make a second one.
    const sendAgain = () => tap(phone, '重新傳送');
    return { phone, send: () => write(phone, Message), sendAgain, shown: Message, fields: { Message } };
  },
  async updateMatchCase() {
    const room = journey.scene.roomAt('talking');
    // The lesson time is set straight on the server, because 確認補習 comes after the choice of a
    // time.
    room.student.does('case/updateMatchCaseLessonTime', { LessonDateTime: [{ Time: Date.now() + 2 * DAY }] });
    const phone = await phoneIn(journey, 'STUDENT', room);
    await tap(phone, '確認補習');
    await tap(dialog(phone, '確認補習'), '確認補習');
    // The first try ends with the dialog closed to its last question, so the second has to confirm
    // there once more.
    const sendAgain = () => tap(phone, '確認補習', '確定');
    return { phone, send: () => tap(phone, '確定'), sendAgain, shown: '知道了' };
  },
  async studentConfirmMCaseShortTerm() {
    const phone = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('tutorProposed'));
    return { phone, send: () => tap(phone, '✓ 接受', '確定'), shown: '繳交學費限期尚餘' };
  },
  async addStudentTransaction() {
    const phone = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('accepted', { SID: 1002 }));
    await tap(phone, '繳交學費');
    await button(phone, '信用卡').waitFor();
    return { phone, send: async () => (await typeCard(phone)).click(), shown: '已支付$750' };
  },
  async addStudentComment() {
    const phone = await openOnOwnTab(journey, 'STUDENT', 1001);
    // The button to unfold lies outside the case's own button, so the search starts two elements
    // further up.
    await tap(buttonWith(phone, '[3007]').locator('../..'), '展開對話');
    await tap(phone, /評價導師/);
    for (const count of await phone.getByRole('radiogroup').all())
      await count.getByRole('radio').last().click();
    await phone.getByRole('textbox').fill('講解清楚');
    return {
      phone,
      send: () => tap(phone, '提交'),
      shown: '領取獎學金',
      fields: { Message: '講解清楚' },
    };
  },
};

/** True once a dialog, a toast or the message itself tells that the line is missing. */
const isTold = async (phone: Page): Promise<boolean> => {
  const words = Object.values(TOLD);
  // This function runs inside the page, where the test's variables don't exist, so the words are
  // passed in as an argument.
  const byToast = await phone.evaluate(
    (texts) => unreadToasts.some((toast) => texts.some((text) => toast.includes(text))),
    words,
  );
  return byToast || (await phone.getByText(TOLD.noLine).or(button(phone, '重新傳送')).count()) > 0;
};

const bringLineBack = async (phone: Page) => {
  // Lines must be allowed first, or the wait below would never see a new one.
  journey.allowLines();
  await journey.passUntilNewLine(phone);
};

it.each(Object.entries(STEPS))(
  '%s is told as failed when the line stays down, loses nothing, and goes out once when it returns in time',
  async (service, reach) => {
    // With the default `fields` of {}, the last check only counts the requests.
    const { phone, send, sendAgain = send, shown, fields = {} } = await reach();
    const notices = dialog(phone, /^(錯誤|提示|未能確認)$/).filter({ hasText: TOLD.noLine });
    // Installed once the phone is in place, so that preparing the scene runs on real time.
    await phone.clock.install();

    await journey.takeLineDown(phone);
    const page = await routeOf(phone);
    await send();
    await passUntil(phone, () => isTold(phone));
    await expect.poll(() => spinners(phone).count()).toBe(0);
    while ((await notices.count()) > 0) {
      // Holds on to this very element. The locator would point to the next notice as soon as this
      // one is gone, and the wait would be for the wrong one.
      const notice = await notices.last().elementHandle();
      await tap(notices.last(), /^確[認定]$/);
      await notice?.waitForElementState('hidden');
    }
    await bringLineBack(phone);
    // Checked with the line back up: a request that was told as failed must not go out late, and
    // the user must still be on the same page.
    expect([await routeOf(phone), journey.sent(service)]).toEqual([page, []]);

    await journey.takeLineDown(phone);
    await sendAgain();
    // The spinner shows that the request is waiting for a line. Only then may the line return, and
    // before the app gives up.
    await spinners(phone).first().waitFor();
    await bringLineBack(phone);
    await phone.getByText(shown).last().waitFor();
    // An array must match in length too, so a doubled request fails here.
    await expect.poll(() => journey.sent(service)).toMatchObject([fields]);
  },
);
