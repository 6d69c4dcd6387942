/*
 * Walks a guest and a tutor through the case list on a driven browser page. Each test sets up the
 * server's data or its next answer through the journey's scene, then works the screen by its
 * visible labels and test ids. The outcome is checked on two sides: the rows on the screen and the
 * fields of the requests the server got. An answer has to be arranged before the tap or pull that
 * makes the request, and a count of requests is taken before the step it measures.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button, pullDown } from '../support/phone';
import { tab } from '../support/steps';
import { takeToasts } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;

const rowsOf = (phone: Page) => phone.getByTestId(/^case-\d+$/);

const pullFromTop = (phone: Page) => pullDown(phone, phone.getByRole('heading', { name: '導師指南' }));

describe('a guest', () => {
  it('pages through the cases, reads an old one, and is led to the login that applying needs', async () => {
    const phone = await journey.open();
    await button(phone, '我是導師').click();
    await phone.getByText('我是訪客').click();
    // Wheel events go to wherever the mouse stands, so it has to be over the list before the poll
    // scrolls.
    await rowsOf(phone).first().hover();
    await expect
      .poll(async () => {
        // Each try scrolls further, until the first page of 20 and two more of 10 have been asked
        // for, 40 cases in all.
        await phone.mouse.wheel(0, 900);
        return sent('getTutorCaseList').map(({ recordSize }) => recordSize);
      })
      .toEqual([20, 10, 10]);
    expect(journey.timesAsked('getMatchedStudent')).toBe(1);

    await phone.getByTestId('case-3120').click();
    await phone.getByText('最後召集：成功配對可獲').waitFor();
    await button(phone, '提交申請').click();
    await button(phone, '立即登入').click();
    await journey.waitForRoute(phone, 'TutorLoginPage');
    expect(sent('tutorApply')).toEqual([]);
    await phone.getByLabel('電話號碼或電郵地址').fill('tutor5@tevrin.example');
    await phone.getByLabel('密碼', { exact: true }).fill('tevrin123');
    await phone.keyboard.press('Enter');
    await journey.waitForRoute(phone, 'CaseList');
  });
});

describe('a tutor', () => {
  it('keeps a filter over a lost line, and pulls the list back after a lost reply', async () => {
    const { scene } = journey;
    const fitting = scene.post({ Level: 'P1', Price: 150 });
    scene.post({ Level: 'P1', Price: 250 });
    const phone = await openAs('TUTOR', 2001);
    await phone.getByTestId(`case-${fitting}`).waitFor();
    await button(phone, '篩選').click();
    const sheet = phone.getByRole('dialog', { name: '篩選' });
    await button(sheet, '年級').click();
    await sheet.getByRole('checkbox', { name: '小一' }).click();
    await button(sheet, '學費').click();
    // Nothing is moved in the fee picker, so confirming takes the range it opens with: 150 falls
    // inside, 250 outside.
    await button(sheet, '確認').click();
    await sheet.getByText('$100-200', { exact: true }).waitFor();
    await sheet.getByText('小一').waitFor();
    await button(sheet, '篩選').click();
    await expect.poll(() => rowsOf(phone).count()).toBe(1);

    await journey.takeLineDown(phone);
    journey.allowLines();
    const second = scene.post({ Level: 'P1', Price: 200 });
    // Numbers the request about to be cut. With 4 sent so far it is the 5th, the good pull is the
    // 6th and the refused one the 7th, which is lost + 2.
    const lost = sent('getTutorCaseList').length + 1;
    scene.next('case/getTutorCaseList').cut();
    await pullFromTop(phone);
    // The cut must have met its request before the second pull, or that pull would be the one to
    // lose its reply.
    await expect.poll(() => sent('getTutorCaseList').length).toBe(lost);
    await pullFromTop(phone);
    await phone.getByTestId(`case-${second}`).waitFor();
    // The cases at 150 and 200 show, so the upper bound counts as inside and the filter still
    // keeps 250 out.
    expect(await rowsOf(phone).count()).toBe(2);

    scene.next('case/getTutorCaseList').answer(-1);
    await pullFromTop(phone);
    await expect.poll(() => sent('getTutorCaseList').length).toBe(lost + 2);
    await tab(phone, '課堂').click();
    await tab(phone, '搜尋').click();
    await phone.getByTestId(`case-${second}`).waitFor();
    expect(await rowsOf(phone).count()).toBe(2);
  });

  it('reads a newly sorted list from its top, on a short screen too', async () => {
    const dearest = journey.scene.post({ Price: 900 });
    const phone = await openAs('TUTOR', 2001, { screen: { width: 320, height: 568 } });
    await rowsOf(phone).first().waitFor();
    await button(phone, '排序').click();
    const sheet = phone.getByRole('dialog', { name: '排序' });
    await sheet.getByRole('radio', { name: '學費由高至低' }).click();
    // With the reply held back, the sheet is gone before the sorted rows come in.
    const sorted = journey.scene.next('case/getTutorCaseList').hold();
    await button(sheet, '排序').click();
    await sorted.arrived;
    await sheet.waitFor({ state: 'detached' });
    sorted.release();
    await rowsOf(phone).nth(9).waitFor();
    await journey.untilAnswered(phone);
    // A row without a box gives undefined, which fails the check. Precision -1 allows less than 5
    // pixels either way, so y must lie between 42 and 52.
    const { y } = (await phone.getByTestId(`case-${dearest}`).boundingBox()) ?? {};
    expect(y).toBeCloseTo(47, -1);
  });

  it('sees the cases although the profile fails, and filters by it once it is there', async () => {
    journey.scene.next('tutor/getTutorInfo').answer(-1);
    const phone = await openAs('TUTOR', 2001, { storage: { autoFilter: true } });
    await rowsOf(phone).first().waitFor();
    // Leaving the tab and coming back makes the list ask again, this time with the areas from the
    // profile.
    await tab(phone, '課堂').click();
    await tab(phone, '搜尋').click();
    await expect
      .poll(() => sent('getTutorCaseList').at(-1)?.Address)
      .toEqual(journey.account('TUTOR', 2001).profile.Expected_teach_area);

    journey.scene.as(2001).does('tutor/updateTutor', { Expected_teach_area: ['sha_tin'] });
    await tab(phone, '課堂').click();
    await tab(phone, '搜尋').click();
    await expect.poll(() => sent('getTutorCaseList').at(-1)?.Address).toEqual(['sha_tin']);
  });

  it('reads the login message, then the poster, each once, and answers the question about new students', async () => {
    const { world } = journey.server;
    const poster = { analyticsKey: 'Welcome', btn: { label: '領取', redirect: 'coupon' } };
    world.version.PopupConfig = { tutor: { after: { mode: 1, itemList: [poster] } } };
    world.version.HighlightMessage = { tutor: [{ id: 'home', message: '聖誕假期照常配對' }] };
    journey.scene.as(2001).account.LoginMessage = ['你的證書已通過審核'];
    journey.account('TUTOR', 2001).profile.openApplyDate = null;

    const phone = await openAs('TUTOR', 2001);
    await button(phone.getByRole('dialog', { name: '登入訊息' }), '確定').click();
    await button(phone.getByRole('dialog', { name: '推廣' }), '關閉').click();
    await phone.getByText('聖誕假期照常配對').waitFor();
    await button(phone, '關閉').click();

    // The refused save has to leave the question open, since the same button is pressed again
    // below.
    journey.scene.next('account/updateAccount').answer(-1);
    await button(phone, '不接收').click();
    await expect.poll(() => takeToasts(phone)).toEqual([expect.stringMatching(/^系統發生錯誤/)]);
    await journey.takeLineDown(phone);
    journey.allowLines();
    await button(phone, '不接收').click();
    await phone.getByText('請勿交換聯絡方法').waitFor();
    expect(journey.account('TUTOR', 2001).profile).toMatchObject({ TeachingVacancy: 0, isOpenApply: false });

    await rowsOf(phone).first().click();
    await button(phone, '返回').click();
    // A trial click waits until the button could be clicked but does not press it, so it fails if
    // a dialog lies over it.
    await button(phone, '推廣1').click({ trial: true });
    expect(await phone.getByRole('dialog').count()).toBe(0);
    expect(sent('resetLoginSuccessMessage')).toHaveLength(1);
  });
});
