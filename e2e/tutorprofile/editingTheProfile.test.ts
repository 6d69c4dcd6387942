/*
 * Drives the tutor's profile editor in a phone page and compares what the screen says with what
 * the server has on record. The tests prepare the account first and then open the page, because
 * the page shows what it loads at that point. After that they steer single replies through
 * `journey.scene` (held, refused) or take the line away, and read the outcome from toasts, from
 * the account, or from the requests that `sent` returns. The account's `profile` is the server's
 * live object, so a value needed for a later comparison has to be cloned before the page can
 * change it.
 */
import { readFileSync } from 'node:fs';
import type { Page, Route } from 'playwright-core';
import { expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import { button, doubleTap } from '../support/phone';
import { answer, bringApp, openRoute, pickPhoto, select, tab, tap } from '../support/steps';
import { readToast, takeToasts } from '../support/toasts';
import { openOn } from '../tutorsearch/steps';

const journey = startJourneys();
const { sent, cutLine } = journey;

/**
 * Without `exact`, Playwright takes any part of a name in any case, and a label that is contained
 * in a longer one could match two fields.
 */
const field = (phone: Page, name: string) => phone.getByRole('textbox', { name, exact: true });
const tick = (phone: Page, name: string) => phone.getByRole('checkbox', { name, exact: true }).click();

/**
 * Leaves the sheet open, so that the caller has to press 完成 before the choice counts.
 */
const chooseArea = async (phone: Page, district: string, area: string) => {
  await button(phone, district).click();
  await phone.getByRole('dialog').getByText(area, { exact: true }).click();
};

/**
 * Returns after the last tap without waiting for the upload, so a caller can still decide how the
 * upload ends. `word` is the first half of the button's name, which differs between a first
 * certificate (上傳認證) and a later one (重新認證).
 */
const sendCertificate = async (phone: Page, word: string) => {
  await button(phone, `${word} HKDSE`).click();
  await pickPhoto(phone, readFileSync('local-server/seeds/media/poster.png'));
  await button(phone, '新增').click();
  // This 取消 doesn't give up the certificate: the picture chosen above is still sent.
  await button(phone, '取消').click();
  await button(phone, '確定').click();
};

/**
 * Once the success message has been seen, the server has the certificate, so callers may read the
 * record without polling.
 */
const uploadCertificate = async (phone: Page, word = '上傳認證') => {
  await sendCertificate(phone, word);
  await phone.getByText('成功上傳證書').waitFor();
  await button(phone, '確定').click();
};

it('a tutor edits two tabs, previews a grade and has it verified; a student sees it', async () => {
  const { profile } = journey.account('TUTOR', 2001);
  const math = { HKDSE: { Score: '5', Show: true }, Provide_note: true };
  Object.assign(profile, { CertDetail: {}, subject_group: { key: ['math'], math } });
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', { completedProfile: true });
  // Eight digits count as contact details in a nickname; the valid one is filled in below.
  await field(phone, '暱稱').fill('91234567');
  await phone.getByText('暱稱不可包含聯絡方法').waitFor();
  await button(phone, '確認').click();
  // The number is typed with a space and stored without it: '852 6200' becomes '8526200' in the
  // check at the end.
  for (const [name, text] of Object.entries({
    暱稱: 'Amy',
    'Whatsapp 號碼': '852 6200',
    姓氏: 'Wong',
    名字: 'Amy',
  }))
    await field(phone, name).fill(text);
  // The button's name includes the present value, so this line also relies on the account starting
  // in 旺角.
  await button(phone, '居住地區 旺角').click();
  await chooseArea(phone, '沙田', '火炭');
  await button(phone, '完成').click();
  await tab(phone, '學歷').click();

  await button(phone, '編輯科目 HKDSE').click();
  // Matches 英文 as well as 英國語文; the anchors keep out longer texts that merely contain them.
  await phone
    .getByRole('dialog')
    .getByText(/^英(國語)?文$/)
    .click();
  await button(phone, '完成').click();
  await button(phone, '調低英國語文').click();
  await button(phone, '預覽').click();
  await phone.getByRole('dialog').getByText('補習').click();
  await tab(phone, '成績').click();
  // The grade can stand in more than one place, and waiting on several matches at once is an error
  // in Playwright.
  await phone.getByText('5**').last().waitFor();
  // The preview shows the new English grade while the record still lists mathematics alone:
  // looking at a preview must not save.
  expect(profile.subject_group?.key).toEqual(['math']);
  await button(phone, '返回').click();
  await uploadCertificate(phone);
  // The grade is on record before the tutor leaves the tab, so sending a certificate also brings
  // the unsaved grades to the server. Mathematics, with its note setting, must come through
  // unchanged.
  expect(profile).toMatchObject({
    CertDetail: { HKDSE: { status: 2 } },
    subject_group: { math, english_overall: { HKDSE: { Score: '5**' } } },
  });
  await button(phone, '返回').click();
  // The area is stored by its key, fo_tan, and not by the label 火炭.
  expect(journey.account('TUTOR', 2001)).toMatchObject({
    Nickname: 'Amy',
    profile: { area: 'fo_tan', WhatsappPhoneno: '8526200' },
  });

  journey.scene.staff.certificate({ ID: 2001, key: 'HKDSE', status: 1 });
  await openRoute(phone, 'TutorEditProfilePage', { completedProfile: true, type: 1 });
  await button(phone, '重新認證 HKDSE').waitFor();
  // `count` doesn't wait, so it would also give 0 on a page that is still loading. The wait for
  // 重新認證 just above makes the 0 mean that a verified grade can't be lowered.
  expect(await button(phone, '調低英國語文').count()).toBe(0);
  const student = await openOn(journey, 'STUDENT', 1001, 'TutorInfo', { ID: 2001 });
  await tab(student, '成績').click();
  await student.getByText('已認證').waitFor();
  await student.getByText('5**').waitFor();
});

it('nothing is edited or saved before the record has come, and a refused save is told', async () => {
  const { profile } = journey.account('TUTOR', 2001);
  // A clone, since a comparison of the live object with itself would hold whatever was saved.
  const stored = structuredClone(profile.subject_group);
  profile.CertDetail = {};
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorProfileTimeTableEditPage', {
    name: 'TutorProfileTimeTableEditPage',
  });
  // One tick adds the slot [1000, 1130] under key 1. The two slots under key 6 were there before
  // and must survive the save.
  await tick(phone, '星期一上午');
  await button(phone, '保存').click();
  await expect
    .poll(() => journey.account('TUTOR', 2001).profile.AvailableTimeSlot)
    .toMatchObject({
      1: [[1000, 1130]],
      6: [
        [1000, 1300],
        [1300, 1600],
      ],
    });

  // Three loads follow. The first is held and then broken by `cutLine`, the second, which the app
  // makes by itself, is answered with -1, and the third comes from the retry button and succeeds.
  // The -1 may be queued only after the first load has arrived, or that one would take it.
  const load = journey.scene.next('tutor/getTutorInfo').hold();
  await openRoute(phone, 'TutorEditProfilePage', { completedProfile: true, type: 1 });
  await load.arrived;
  journey.scene.next('tutor/getTutorInfo').answer(-1);
  cutLine();
  // An empty queue shows that the second load has used up its answer.
  await expect.poll(() => journey.server.world.nextAnswers.get('tutor/getTutorInfo')).toEqual([]);
  const retry = phone.getByRole('button', { name: /重試|再試/ });
  await retry.waitFor();
  expect(await field(phone, '主修科目').count()).toBe(0);
  await retry.click();
  await field(phone, '主修科目').fill('統計');
  journey.scene.next('tutor/updateTutor').answer(-1);
  await button(phone, '返回').click();
  await readToast(phone, '未能儲存：');
  // Just the changed field goes out with the tutor's ID, so this save can't overwrite grades or
  // anything else.
  expect(sent('updateTutor').at(-1)).toEqual({ TID: 2001, Major: '統計' });
  expect(journey.account('TUTOR', 2001).profile.subject_group).toEqual(stored);
});

it('an introduction is saved by its button, all else on leaving the tab, and a long text is not dropped unasked', async () => {
  const { profile } = journey.account('TUTOR', 2001);
  const before = structuredClone(profile.AvailableTimeSlot);
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', {
    completedProfile: true,
    type: 2,
  });
  // A locator looks the field up at each use, so it can be made before the sheet is open.
  const intro = field(phone, '自我介紹');
  const openIntro = () => button(phone, '編輯 本地及國際課程').click();
  // 17 characters twice make 34, above the minimum of 30 for an introduction.
  const text = '我教數學，會按學生的程度預備筆記。'.repeat(2);
  await tick(phone, '星期一上午');
  // Putting the app away and coming back isn't leaving the tab, so the ticked slot stays unsaved.
  await bringApp(phone, 'back');
  await bringApp(phone, 'front');
  expect(profile.AvailableTimeSlot).toEqual(before);
  await openIntro();
  await intro.fill(text);
  // Going back with unsaved text asks first. 繼續填寫 returns to the sheet with the text intact, which
  // the save then proves; 放棄修改 further down drops only what was typed since that save.
  await button(phone, '返回').click();
  await button(phone, '繼續填寫').click();
  await button(phone, '儲存').click();
  await expect.poll(() => profile.selfIntros?.[0]?.intro).toBe(text);
  await openIntro();
  await intro.fill(`${text}未寫完`);
  await button(phone, '返回').click();
  await button(phone, '放棄修改').click();
  await openIntro();
  await expect.poll(() => intro.inputValue()).toBe(text);
});

it('a tutor who has left the editor in a tunnel is told once that it is not saved, and not below a sheet', async () => {
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', { completedProfile: true });
  await field(phone, '暱稱').fill('Amy');
  await button(phone, '居住地區 旺角').click();
  await chooseArea(phone, '沙田', '火炭');
  await button(phone, '完成').click();
  // Has to come before the line goes down, so that the timers of the failing save already run on
  // the clock that `runFor` moves.
  await phone.clock.install();
  await journey.takeLineDown(phone);
  await button(phone, '返回').click();
  await journey.waitForRoute(phone, 'CaseList');
  await button(phone, '篩選').click();
  // Empties the list, so that the next reading covers just the 40 seconds during which the filter
  // sheet is open. The message has to wait until Escape has closed the sheet, and must not come
  // again in the ten seconds after it.
  await takeToasts(phone);
  await phone.clock.runFor(40_000);
  expect(await takeToasts(phone)).toEqual([]);
  await phone.keyboard.press('Escape');
  await readToast(phone, '導師資料未能儲存：');
  await phone.clock.runFor(10_000);
  expect(await takeToasts(phone)).toEqual([]);
});

it('a tutor who has left the editor is told that a certificate did not arrive', async () => {
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', {
    completedProfile: true,
    type: 1,
  });
  const uploads: Route[] = [];
  // A route that is neither continued nor aborted stays pending, which keeps the upload under way
  // until the test ends it.
  await phone.route('**/UserCertUpload**', (upload) => void uploads.push(upload));
  await sendCertificate(phone, '重新認證');
  await expect.poll(() => uploads).toHaveLength(1);
  await button(phone, '返回').click();
  // The editor must be gone from the page before the upload fails; otherwise the failure would be
  // reported to a tutor who is still there.
  await button(phone, '返回').waitFor({ state: 'detached' });
  await uploads[0]?.abort();
  await readToast(phone, '較早前的操作未能完成');
});

it('a verified tutor updates what a certificate proves once a new one is sent in', async () => {
  const { profile } = journey.account('TUTOR', 2001);
  // Status 1 is verified: mathematics can't be raised until a new certificate has been sent in.
  // After that one tap takes it from 4 to 5.
  Object.assign(profile, {
    CertDetail: { HKDSE: { status: 1 }, University: { status: 1 } },
    subject_group: { key: ['math'], math: { HKDSE: { Score: '4', Show: true } } },
  });
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', {
    completedProfile: true,
    type: 1,
  });
  await field(phone, '主修科目').fill('物理');
  expect(await button(phone, '調高數學').count()).toBe(0);
  await uploadCertificate(phone, '重新認證');
  await button(phone, '調高數學').click();
  await button(phone, '返回').click();
  await expect.poll(() => profile.subject_group?.math).toMatchObject({ HKDSE: { Score: '5' } });
  expect(profile.Major).toBe('物理');
});

it('an instrument under review keeps its slot, and its grade can be changed', async () => {
  const { profile } = journey.account('TUTOR', 2001);
  // The two arrays belong together by position: `level[0]` is the grade of `instrument[0]`.
  profile.Music_Tutor_Info = { instrument: ['piano', 'violin'], level: ['eight', 'eight'] };
  profile.CertDetail = { Music_Instrument: { status: 2 } };
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', {
    completedProfile: true,
    type: 1,
  });
  await button(phone, '編輯科目 樂器').click();
  // Tapping 鋼琴 neither removes the piano nor moves it, and 長笛 takes the violin's place. One tap
  // then lifts the piano from eight to DipABRSM, while the flute ends at eight after its own tap,
  // so it didn't inherit the violin's grade.
  await phone.getByRole('radio', { name: '鋼琴' }).click();
  await phone.getByRole('radio', { name: '長笛' }).click();
  await button(phone, '完成').click();
  await button(phone, '調高長笛').click();
  await button(phone, '調高鋼琴').click();
  await button(phone, '返回').click();
  await expect
    .poll(() => profile.Music_Tutor_Info)
    .toEqual({ instrument: ['piano', 'flute'], level: ['DipABRSM', 'eight'] });
});

it('a tutor reads that an activation mail was sent only when it was, and that its link was opened', async () => {
  journey.account('TUTOR', 2001).flag.isEmailActivate = false;
  const phone = await openOn(journey, 'TUTOR', 2001, 'TutorEditProfilePage', { completedProfile: true });
  const resend = button(phone, '重發電郵');
  // Holds for one call only: the first tap gets the error, the second a normal answer and the
  // dialog with the address.
  journey.scene.next('account/verifyEmail').answer(1);
  await resend.click();
  await phone.getByText('系統發生錯誤').waitFor();
  await button(phone, '確認').click();
  await resend.click();
  await phone.getByRole('dialog').getByText('tutor@tevrin.example').waitFor();
  await button(phone, '確定').click();
  await bringApp(phone, 'back');
  // Changed while the app is at the back, so only a fresh look at the account on its return can
  // make the button go.
  journey.account('TUTOR', 2001).flag.isEmailActivate = true;
  await bringApp(phone, 'front');
  await resend.waitFor({ state: 'detached' });
});

/** Taps 下一步 without a line. Once the phone has given up, the line comes back. */
const goOnInTunnel = async (phone: Page) => {
  // Old toasts would end the wait below at once, as it counts the unread ones. It only counts
  // them, so the caller can still read the new toast. The page's clock must be installed and the
  // line down before this is called.
  await takeToasts(phone);
  await tap(phone, '下一步');
  await passUntil(phone, async () => (await phone.evaluate(() => unreadToasts.length)) > 0);
  await journey.untilAnswered(phone);
  journey.allowLines();
  await journey.passUntilNewLine(phone);
};

it('a new tutor who takes the first step in a tunnel is told once, stays there, and loses nothing', async () => {
  const account = journey.account('TUTOR', 2006);
  account.flag.isEmailActivate = false;
  const phone = await openOn(journey, 'TUTOR', 2006, 'TutorEditProfilePage');
  const texts = { 姓氏: 'Chan', 名字: 'Amy', 暱稱: 'Miss Chan', 'Whatsapp 號碼': '85262000006' };
  for (const [name, text] of Object.entries(texts)) await field(phone, name).fill(text);
  await phone.clock.install();
  for (const duty of ['導師守則', '最佳示範']) {
    await tap(phone, `${duty} 未閱讀`);
    await phone.clock.runFor(5000);
    await tap(phone, '確認');
  }
  await field(phone, '電郵地址').fill('chan@');
  await tap(phone, '下一步');
  await answer(phone, '正確的電郵地址', '確認');
  await field(phone, '電郵地址').fill('chan@tevrin.example');

  await journey.takeLineDown(phone);
  await goOnInTunnel(phone);
  expect(await takeToasts(phone)).toEqual([expect.stringContaining('未能儲存：')]);
  // The line is back, but now the server refuses. The tutor must stay on the step with the typed
  // texts, and the third tap goes through.
  journey.scene.next('tutor/updateTutor').answer(-1);
  await tap(phone, '下一步');
  await readToast(phone, '未能儲存：');
  expect(await field(phone, '姓氏').inputValue()).toBe('Chan');
  await tap(phone, '下一步');
  await field(phone, '主修科目').waitFor();
  expect(account).toMatchObject({
    Nickname: 'Miss Chan',
    Email: 'chan@tevrin.example',
    profile: { English_last: 'Chan', English_first: 'Amy', WhatsappPhoneno: '85262000006' },
  });
  // Nothing from the tunnel counts here. Of the two tries with a line, the refused `updateTutor`
  // is sent again, whereas `updateAccount` goes out once.
  expect([sent('updateAccount').length, sent('updateTutor').length]).toEqual([1, 2]);
});

it('a tutor takes the last two steps of the first profile, also when an introduction was saved in a tunnel', async () => {
  // Replaces the whole profile, so that the next step finds all four parts empty and names them in
  // one message.
  journey.account('TUTOR', 2006).profile = { Sex: 'M' };
  const phone = await openOn(journey, 'TUTOR', 2006, 'TutorEditProfilePage', { type: 2 });
  await button(phone, '選擇 教授科目').waitFor();
  await button(phone, '下一步').click();
  await phone.getByText('教授科目 補習地區 可補習時間 導師簡介').waitFor();
  await button(phone, '確認').click();

  await button(phone, '編輯 本地及國際課程').click();
  await button(phone, '補習年資 請選擇').click();
  await select(phone, '2年');
  // 29 characters are refused and 30 accepted, the two sides of the limit.
  await field(phone, '自我介紹').fill('好'.repeat(29));
  await button(phone, '儲存').click();
  await phone.getByRole('dialog').getByText('內容不可少於30字').waitFor();
  await button(phone, '確認').click();
  await field(phone, '自我介紹').fill('好'.repeat(30));
  await phone.clock.install();
  await journey.takeLineDown(phone);
  await button(phone, '儲存').click();
  // The sheet has closed although the introduction couldn't be sent; the tutor goes on, and the
  // text must reach the server later.
  await button(phone, '選擇 教授科目').click();
  await phone.getByRole('dialog').getByText('數學', { exact: true }).click();
  await button(phone, '完成').click();
  await tick(phone, '星期一上午');
  await button(phone, '選擇 補習地區').click();
  await chooseArea(phone, '沙田', '火炭');
  await button(phone, '完成').click();
  await button(phone, '完成').click();
  await goOnInTunnel(phone);
  // Two quick taps may move on by one step only.
  await doubleTap(button(phone, '下一步'), 200);

  await button(phone, '選擇 教授級別').click();
  await tick(phone, '小學');
  await button(phone, '完成').click();
  await button(phone, '調高小一 一對一收費').click();
  // The reply is held until another page lies over the editor. The tutor then comes back, can
  // submit again, and still gets the closing dialog.
  const reply = journey.scene.next('tutor/updateTutor').hold();
  await button(phone, '提交').click();
  await reply.arrived;
  await openRoute(phone, 'CaseInfo', { ID: 3001 });
  reply.release();
  await journey.untilAnswered(phone);
  // The editor behind has a 返回 of its own; the last one belongs to the page on top.
  await button(phone, '返回').last().click();
  await button(phone, '提交').click();
  await button(phone, '立即尋找個案').click();
  await journey.waitForRoute(phone, 'CaseList');
  await expect
    .poll(() => journey.account('TUTOR', 2006).profile)
    .toMatchObject({
      Expected_Teach_Subject: [{ id: 'math', examType: 'local' }],
      Expected_teach_area: ['fo_tan'],
      AvailableTimeSlot: { 1: [[1000, 1130]] },
      Teach_exp: '2yr',
      selfIntros: [{ intro: '好'.repeat(30) }],
      PriceSetting: { P1: { individual: 145 } },
      CompletedProfile: true,
    });
});
