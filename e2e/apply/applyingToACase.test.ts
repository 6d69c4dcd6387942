/*
 * Follows a tutor from the case list through the application form to the success page, the
 * reminder page or the chatroom, against a scripted server. The tests prepare profiles, cases and
 * money first, then open a phone and work the form by its visible labels. `openForm` and `write`
 * carry the common steps, while `journey.scene.next` queues a refusal, a cut or a hold for the
 * next request to a service, so it has to come before the tap that sends it. An application and
 * the profile update that goes with it are separate requests, which is why many checks poll or
 * wait with `untilAnswered` before they look at the profile or the toasts.
 */
import type { Locator, Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { entryOf } from '../caselist/steps';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { dialog, drag, openRoute, paramsOf, pickReceipt, selectInRow, tap } from '../support/steps';
import { readToast, takeToasts } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;

/**
 * Has 34 characters, so the slices of 29 and 30 used below fall on either side of the minimum of
 * 30.
 */
const INTRO = '我有多年補習經驗，擅長按學生的程度設計練習，並會定期向家長匯報進度。';

/**
 * Needs the phone to be on a list that shows the case. The returned locator is looked up anew at
 * each use, so one taken from the first form also finds the form of a later case.
 */
const openForm = async (phone: Page, CID: number) => {
  await phone.getByTestId(`case-${CID}`).click();
  await button(phone, '提交申請').click();
  return dialog(phone, '申請個案');
};

/**
 * Expects a single text box on the page, since `fill` fails when its locator matches several.
 */
const write = async (phone: Page, text: string) => {
  await phone.getByRole('textbox').fill(text);
  await button(phone, '儲存').click();
};

/** Drags a slider by a share of its track. */
const slide = (slider: Locator, share: number) => drag(slider, (width) => [10, 14 + share * (width - 20)]);

describe('a tutor with a card', () => {
  it('applies for one of two subjects, and finds the application in the lesson tab', async () => {
    const CID = journey.scene.post({ Subject: ['physics', 'chemistry'], Price: 200 });
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    // Sending with neither subject ticked must be stopped by the form.
    await button(form, '發送申請').click();
    await readToast(phone, '請選擇最少一個科目');
    await form.getByRole('checkbox', { name: '化學' }).click();
    await form.getByRole('checkbox', { name: '筆記' }).click();
    // 280 / 800 is 0.35 of the track. With the case priced at 200, the expected salary of 480 is
    // 200 + 280, so the slider starts at the price and spans 800.
    await slide(form.getByRole('slider'), 280 / 800);
    journey.scene.next('tutor/updateTutor').answer(-1);
    await button(form, '發送申請').click();

    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    // The refused profile update may be answered after the success page appears. Waiting for it
    // first makes the empty list of toasts mean that the tutor is not bothered with it.
    await journey.untilAnswered(phone);
    expect(await takeToasts(phone)).toEqual([]);
    expect(entryOf(journey, CID, 2001)).toMatchObject({
      Type: 1,
      Reply: { Subject_chosen: ['chemistry'], Provide_note: true, RequestSalary: 480 },
    });
    await button(phone, '確認').click();
    await phone.getByTestId(`case-${CID}`).waitFor({ state: 'detached' });
    await phone.getByRole('tab', { name: '課堂' }).click();
    await phone.getByTestId(`application-${CID}`).getByText('等待學生選擇').waitFor();
  });

  it('applies once over a lost line, and keeps the instruments of the profile', async () => {
    const music = { instrument: ['piano'], level: ['L8'] };
    // Set before the phone opens, so that the form starts from a profile that already has
    // instruments but no introduction.
    journey.account('TUTOR', 2001).profile.Music_Tutor_Info = music;
    const CID = journey.scene.post({ Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3' });
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    await button(form, '音樂背景').click();
    await write(phone, INTRO.slice(0, 29));
    await readToast(phone, '內容不可少於30字');
    await write(phone, INTRO.slice(0, 30));
    // A trial click runs the checks for a clickable button without pressing it. This waits out
    // whatever still covers the form, so that both taps land while the line is down.
    await button(form, '發送申請').click({ trial: true });

    await journey.withoutLine(phone, () => doubleTap(button(form, '發送申請')));
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    // Two taps without a connection must end in one application. The profile is polled because its
    // update travels separately, and the exact comparison shows that the introduction was added
    // without losing the instrument or level.
    expect(sent('tutorApply')).toHaveLength(1);
    await expect
      .poll(() => journey.account('TUTOR', 2001).profile.Music_Tutor_Info)
      .toEqual({ ...music, intro: INTRO.slice(0, 30) });
  });

  it('learns that an application arrived although its reply was lost, and is not offered it again', async () => {
    const CID = journey.scene.post();
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    await button(form, '立即對話').waitFor();
    // The server takes the application and the reply is lost. With just one request sent, the
    // phone must have learned of the success by other means than applying again.
    journey.scene.next('case/tutorApply').actThenCut();
    await button(form, '發送申請').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    expect(sent('tutorApply')).toHaveLength(1);

    await phone.evaluate(() => tevrin.back());
    await phone.getByText('你已申請此個案').waitFor();
    await phone.getByText('早鳥優惠：').waitFor({ state: 'detached' });
    await button(phone, '返回').click();
    // The old page has to be gone before the case is reopened, or the next wait could be met by
    // its leftover text.
    await phone.getByText('你已申請此個案').waitFor({ state: 'detached' });
    await openRoute(phone, 'CaseInfo', { ID: CID });
    await phone.getByText('你已申請此個案').waitFor();
    // `count` does not wait, so it is read after the notice shows that the page has its state.
    expect(await phone.getByText('早鳥優惠：').count()).toBe(0);
  });

  it('applies also when invited, also over a line that breaks, and reads how a comment for an earlier family begins', async () => {
    const { profile } = journey.account('TUTOR', 2001);
    // The stored request is written to an earlier family by name, and the form must show its
    // opening words before anything is sent.
    profile.selfIntros = [{ introId: 1, intro: INTRO, request: 'Chloe你好，第一堂唔收錢' }];
    const CID = journey.scene.post();
    // The student adds the tutor to the case before the phone opens, so the form is reached by a
    // tutor who is already invited. The case is then opened by its route instead of through the
    // list.
    journey.scene.as(1001).does('case/addTutorIDList', { CID, TID: 2001 });
    const phone = await openAs('TUTOR', 2001);
    await openRoute(phone, 'CaseInfo', { ID: CID });
    await phone.getByText('早鳥優惠：').waitFor();
    await button(phone, '提交申請').click();
    const form = dialog(phone, '申請個案');
    await form.getByText('Chloe你好，第一堂唔收錢').waitFor();
    journey.scene.next('case/tutorApply').actThenCut();
    await button(form, '發送申請').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    expect(journey.scene.room(CID).record()).toMatchObject({ isTutorApply: true, ApplyDiscount: 0 });
  });

  it('finds a comment that was being written after the end of the app, in the application to the same family only', async () => {
    const [first, second] = [journey.scene.post(), journey.scene.post()];
    const phone = await openAs('TUTOR', 2001);
    // Also runs right after a reload, so it waits for the tabs before asking for a route.
    const openComment = async (CID: number) => {
      await phone.getByRole('tablist').first().waitFor();
      await openRoute(phone, 'CaseInfo', { ID: CID });
      await button(phone, '提交申請').click();
      await button(phone, '導師留言').click();
      return phone.getByRole('textbox');
    };
    // The text is typed but never saved by a button, and the reload follows at once. What comes
    // back must therefore have been kept while it was being written.
    await (await openComment(first)).fill('Chloe你好，我住你對面嗰座');
    await phone.reload();
    expect(await (await openComment(second)).inputValue()).toBe('');
    await phone.reload();
    const comment = await openComment(first);
    // Polled, because the kept text may be filled in after the text box appears.
    await expect.poll(() => comment.inputValue()).toBe('Chloe你好，我住你對面嗰座');
  });

  it('keeps what changed in the profile while the form was covered, and hears of each refusal once no form is open', async () => {
    const { scene } = journey;
    journey.account('TUTOR', 2001).profile.Music_Tutor_Info = { instrument: ['piano'], level: ['L8'] };
    const CID = scene.post({ Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3' });
    const [nextCID, lastCID] = [scene.post(), scene.post()];
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    await button(form, '立即對話').waitFor();
    await button(form, '音樂背景').click();
    // The profile gains a violin on the server while the music dialog covers the form, and the
    // next read of the profile is refused. The introduction must still be merged into the new pair
    // of instruments, not into the single one the form began with.
    const music = { instrument: ['piano', 'violin'], level: ['L8', 'L5'] };
    journey.account('TUTOR', 2001).profile.Music_Tutor_Info = music;
    scene.next('tutor/getTutorInfo').answer(-1);
    await write(phone, INTRO);
    // The hold takes the first application only. The case is changed before the tap, so the form
    // can still send what the server will then refuse.
    const reply = scene.next('case/tutorApply').hold();
    scene.staff.case({ CID, fields: { Status: 99 } });
    await button(form, '發送申請').click();
    await expect
      .poll(() => journey.account('TUTOR', 2001).profile.Music_Tutor_Info)
      .toEqual({ ...music, intro: INTRO });

    // Leaves the first form with its reply outstanding, sends a second application that is refused
    // too, and then opens a third form. That third form is what keeps both refusals waiting.
    await button(form, '返回').click();
    await form.waitFor({ state: 'detached' });
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'CaseList');
    await openForm(phone, nextCID);
    scene.staff.case({ CID: nextCID, fields: { Status: 99 } });
    await button(form, '發送申請').click();
    await button(form, '返回').click();
    await button(phone, '返回').click();
    await openForm(phone, lastCID);
    // Clears earlier toasts, so that the empty list after the release speaks for the two refusals
    // alone.
    await takeToasts(phone);
    await phone.clock.install();
    reply.release();
    await journey.untilAnswered(phone);
    expect(await takeToasts(phone)).toEqual([]);
    // Closing the last open form lets the notices out, one after the other and each with its case
    // number. The fake clock runs the page's timers ten seconds ahead to reach the second without
    // a real wait.
    await button(form, '返回').click();
    await readToast(phone, `個案 ${CID} 的申請：未能完成操作`);
    await phone.clock.runFor(10_000);
    await readToast(phone, `個案 ${nextCID} 的申請：未能完成操作`);
  });

  it('hears that the profile did not take an introduction only once no further try can send it', async () => {
    journey.account('TUTOR', 2001).profile.Music_Tutor_Info = { instrument: ['piano'], level: ['L8'] };
    const CID = journey.scene.post({ Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3' });
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    await button(form, '音樂背景').click();
    await write(phone, INTRO);
    await phone.clock.install();
    const send = async () => {
      // One send makes two profile updates, so two refusals are queued. With a single one, the
      // other update would succeed and hide what is being tested.
      for (const _ of ['the time of the application', 'the introduction'])
        journey.scene.next('tutor/updateTutor').answer(-1);
      await button(form, '發送申請').click();
      await journey.untilAnswered(phone);
    };
    // The first application is refused, so the tutor hears about that and can send again. The
    // second goes through, and from then on nothing is left that could carry the introduction to
    // the profile.
    journey.scene.next('case/tutorApply').answer(-1);
    await send();
    await readToast(phone, '系統發生錯誤');
    await send();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    await phone.clock.runFor(20_000);
    // The clock is run on first to bring up any toast still waiting. Exactly one may remain, so
    // the refused updates of both sends are not reported one by one.
    expect(await takeToasts(phone)).toEqual([expect.stringContaining('導師資料未能儲存：')]);
  });

  it('applies with the introduction and the results that the profile editor has just taken', async () => {
    const { profile } = journey.account('TUTOR', 2001);
    profile.Music_Tutor_Info = undefined;
    const CID = journey.scene.post({ Subject: ['instrument'], Subject_Other: 'piano', Level: 'L3' });
    const phone = await openAs('TUTOR', 2001);
    const form = await openForm(phone, CID);
    await button(form, '音樂背景').click();
    // The form gets the full text, while the profile editor later saves its first 30 characters.
    // The difference in length tells which of the two the application has used.
    await write(phone, INTRO);
    // Asking for a chat from the form leads on to the profile editor, where the instrument, its
    // level and the teaching experience are filled in.
    await button(form, '立即對話').click();
    await button(phone, '前往').click();
    await button(phone, '編輯科目 樂器').click();
    await phone.getByRole('checkbox', { name: '鋼琴' }).click();
    await button(phone, '完成').click();
    await button(phone, '調高鋼琴').click();
    await phone.getByRole('tab', { name: '補習' }).click();
    await button(phone, '編輯 樂器').click();
    await selectInRow(phone, '教學經驗', '2年');
    await phone.getByRole('textbox').first().fill(INTRO.slice(0, 30));
    await button(phone, '儲存').click();

    await button(phone, '返回').click();
    await button(phone, '提交申請').click();
    await button(form, '發送申請').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    const music = { instrument: ['piano'], level: ['eight'], intro: INTRO.slice(0, 30) };
    // The application is checked as soon as the success page shows. The profile is checked after
    // the outstanding requests are answered, since it is updated by a request of its own.
    expect(entryOf(journey, CID, 2001)?.Reply?.selfIntro?.intro).toBe(music.intro);
    await journey.untilAnswered(phone);
    expect(profile.Music_Tutor_Info).toMatchObject(music);
  });

  it('is too late with a pass on one case, and opens the chat with it on the next', async () => {
    const { scene } = journey;
    const [taken, CID] = [scene.post(), scene.post()];
    // Starts without a stored user type, so the phone first asks for the role.
    const phone = await openAs('TUTOR', 2001, { storage: { userType: undefined } });
    await tap(phone, '我是導師');
    const chatNow = async (form: Locator) => {
      await button(form, '立即對話').click();
      await button(phone.getByRole('dialog', { name: '請注意' }), '立即對話').click();
    };
    const form = await openForm(phone, taken);
    // The chat button shows that the form has its status. Queueing the refusal after that makes it
    // fall on the second status request, which follows the lost race and is counted below.
    await button(form, '立即對話').waitFor();
    scene.next('case/tutorApply').answer(-1320);
    scene.next('tutor/getTutorOpenChatStatus').answer(-1);
    await chatNow(form);
    await phone.getByText('另一位導師已搶先').waitFor();
    await button(phone.getByRole('dialog', { name: '請注意' }), '返回').click();
    await expect.poll(() => sent('getTutorOpenChatStatus').length).toBe(2);
    // The ordinary application must still be possible when the status could not be read again,
    // while the offer to chat is gone.
    await button(form, '發送申請').click({ trial: true });
    expect(await button(form, '立即對話').count()).toBe(0);

    await button(form, '返回').click();
    await form.waitFor({ state: 'detached' });
    await button(phone, '返回').click();
    await chatNow(await openForm(phone, CID));
    await journey.waitForRoute(phone, 'HistoryChatroom');
    // The pass survived the case that was taken, as it opens the chat here, and it is down to 0
    // afterwards.
    expect([
      entryOf(journey, CID, 2001)?.Type,
      journey.account('TUTOR', 2001).profile.SignInInfo?.tevrinPass,
    ]).toEqual([99, 0]);
    await tap(phone, '返回');
    await journey.waitForRoute(phone, 'CaseList');
  });
});

describe('a tutor without a card', () => {
  it('is reminded of the deposit, and keeps the typed text over a top-up', async () => {
    const { scene } = journey;
    // 250 falls short by 50, which puts the deposit at 300. The application itself goes through
    // and ends on the page with the reminder.
    scene.staff.grant({ ID: 2006, money: 250 });
    const [CID, first] = [scene.post(), scene.post()];
    const phone = await openAs('TUTOR', 2006);
    await button(await openForm(phone, first), '發送申請').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccessRemind');
    expect(await paramsOf(phone)).toEqual({ missingBalance: 50 });

    // A link to another case opens it on the page that is still open.
    await openRoute(phone, 'CaseInfo', { ID: CID });
    await phone.getByText(`個案資料-${CID}`).waitFor();
    await phone.getByText('綁定信用卡，配對成功率提升').waitFor();
    await button(phone, '提交申請').click();
    await phone.getByRole('button', { name: /^自我介紹/ }).click();
    await write(phone, INTRO);
    // This time the server refuses for the missing 50. The profile update is refused as well, so
    // the introduction cannot come back from the profile after the reload and has to be kept on
    // the phone.
    scene.next('case/tutorApply').answer(-5, 50);
    scene.next('tutor/updateTutor').answer(-1);
    await button(phone, '發送申請').click();
    await phone.getByText('尚欠$50').waitFor();
    await button(phone, '增值').click();
    await button(phone, '轉數快').click();
    await pickReceipt(phone);
    await button(phone.getByRole('dialog', { name: '上傳成功' }), '確認').click();
    await journey.waitForRoute(phone, 'AccountSummary');
    // The newest row of the wallet is the top-up whose receipt was just uploaded, and staff settle
    // it here before the tutor applies again.
    scene.staff.transaction({ ID: Number(scene.as(2006).wallet().rows.at(-1)?.ID), Status: 1 });

    // Reload, as if the phone had closed the app while that of the bank was in front.
    await phone.reload();
    await phone.getByRole('tab', { name: '搜尋' }).click();
    await button(await openForm(phone, CID), '發送申請').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    // Nothing was typed after the reload, so finding the whole introduction in the entry proves
    // that it outlived both the top-up and the restart.
    expect(entryOf(journey, CID, 2006)?.Reply?.selfIntro?.intro).toBe(INTRO);
  });
});

describe('a tutor who binds a card after applying', () => {
  // Runs the same path twice, the second time with the page opened as on iOS.
  it.each(['', '?os=ios'])('finds on the return that the application has gone out: %s', async (path) => {
    const { scene } = journey;
    const CID = scene.post();
    const phone = await openAs('TUTOR', 2006, { path });
    await button(await openForm(phone, CID), '發送申請').click();
    const lookAtCards = async () => {
      await tap(phone, '綁定信用卡，優先聯絡學生', '綁定信用卡');
      await journey.waitForRoute(phone, 'TutorWalletBindCreditCard');
    };
    // The first visit comes back without a card and must leave the tutor on the reminder, or the
    // link could not be tapped again. During the second visit the card is bound directly on the
    // server, so the phone can find out only by asking on its return.
    await lookAtCards();
    await button(phone, '返回').click();
    await journey.untilAnswered(phone);
    await lookAtCards();
    scene.as(2006).does('wallet/bindCreditCard', { Token: 'tok_visa_4242_12_2030' });
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'TutorApplyCaseSuccess');
    await button(phone, '確認').click();
    await journey.waitForRoute(phone, 'CaseList');
  });
});

describe('a tutor in a row of similar cases', () => {
  it('goes on to the last one, applies there once after a refusal, and quits to where the row began', async () => {
    const allCaseId = [journey.scene.post(), journey.scene.post()];
    const phone = await openAs('TUTOR', 2001);
    // Opens the first of two cases in the mode that leads from one to the next. One step forward
    // already reaches the last, which the changed button label confirms.
    const chain = { easyApplyMode: true, allCaseId, ID: allCaseId[0], reply: { RequestSalary: 120 } };
    await phone.evaluate((params) => tevrin.open('CaseInfo', params), chain);
    await phone.getByRole('button', { name: /^下一/ }).click();
    await phone.getByRole('button', { name: /^最後一/ }).waitFor();
    journey.scene.next('case/tutorApply').answer(-1303);
    await button(phone, '發送申請').last().click();
    await button(phone.getByRole('dialog', { name: '申請個案失敗' }), '關閉').click();
    await doubleTap(button(phone, '發送申請').last());
    await journey.waitForRoute(phone, 'TutorApplyRecommendCaseSuccess');
    // One request was refused and one came from the double tap, both for the second case. A third
    // entry would mean a double application, and the first case must not appear, since it was
    // passed over.
    expect(sent('tutorApply').map(({ CID }) => CID)).toEqual([allCaseId[1], allCaseId[1]]);

    // Going back from the success page returns to the row, and quitting leaves it for the list it
    // was opened from, not for the first case.
    await phone.evaluate(() => tevrin.back());
    await button(phone, '退出').last().click();
    await journey.waitForRoute(phone, 'CaseList');
  });
});
