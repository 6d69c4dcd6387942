/*
 * Browser tests of getting into the app: signing up by phone number or outside account, proving a
 * number by its code, logging in again, and doing so over a broken or silent line. The helpers
 * follow the order of the pages, from openLogin through proveNumber to fillAccount, fillTutor and
 * agreeToAll, and each expects the page where the one before it stopped. Trouble is arranged on
 * the server just before the step that should meet it. Results are read from the page, from the
 * server's accounts and from the number of requests.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import type { UserType } from '@/session/types';
import { openRoom, said, write } from '../chatroom/rooms';
import { follow, notification, startedBy } from '../links/steps';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { openRoute, paramsOf, routeOf } from '../support/steps';
import { readToast } from '../support/toasts';

const journey = startJourneys();
const { timesAsked } = journey;

const PHONE = '91234567';
const EMAIL = 'new@tevrin.example';
const PASSWORD = 'abcd1234';
const EMAIL_TAKEN = t('RegistrationDetailPage.emailReged');

/**
 * Gives an empty string when no code was made for the number. Codes are filed under the eight
 * digits, without a country code.
 */
const codeOf = (phoneNo: string) => journey.server.world.smsCodes.get(phoneNo)?.code ?? '';
/**
 * Returns the raw stored text. A coupon that has been used up reads as two quote characters, while
 * a key that was not written gives null.
 */
const waitingCoupon = (phone: Page) => phone.evaluate(() => localStorage.getItem('ASYNC_STROAGE_COUPON'));
/**
 * The prepared accounts used here, such as 1002 and 2001, have IDs below 5000, so what remains are
 * the accounts made during the test.
 */
const newAccounts = () => journey.server.world.accounts.filter(({ ID }) => ID > 5000);

const openLogin = async (role: UserType, options = {}): Promise<Page> => {
  const phone = await journey.open(options);
  await button(phone, role === 'TUTOR' ? '我是導師' : '我是學生或家長').click();
  await phone.getByText(role === 'TUTOR' ? '導師登入' : '學生登入').waitFor();
  return phone;
};

/**
 * Takes the last matching field, since an earlier page with the same label can remain in the
 * document. It stops after the press: a free number, a registered one and a missing e-mail address
 * each bring up something different, which the caller handles.
 */
const askForCode = async (phone: Page, press: string, phoneNo = PHONE): Promise<void> => {
  await phone.getByLabel('電話號碼', { exact: true }).last().fill(phoneNo);
  await button(phone, press).click();
};

/**
 * The whole code goes into the first box and the page spreads it over the others, so a shorter
 * code leaves the last boxes empty.
 */
const typeCode = async (phone: Page, code: string): Promise<void> => {
  await phone.getByLabel('請輸入你的認證碼 1').fill(code);
};

/** From the login page to the registration details. */
const proveNumber = async (phone: Page): Promise<void> => {
  await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
  await proveAt(phone);
};

/**
 * Separate from proveNumber so that a test that has gone back can prove the number again. The code
 * is read only after SMSOTPPage has opened, when the server has made it.
 */
const proveAt = async (phone: Page): Promise<void> => {
  await askForCode(phone, '註冊');
  await button(phone, '驗證').click();
  await journey.waitForRoute(phone, 'SMSOTPPage');
  await typeCode(phone, codeOf(PHONE));
  await button(phone, '下一步').click();
  await journey.waitForRoute(phone, 'RegistrationDetailPage');
};

const fillAccount = async (phone: Page): Promise<void> => {
  await phone.getByLabel('你的電郵').fill(EMAIL);
  // The login page below has a password field with the same label, so the last one is meant.
  await phone.getByLabel('密碼', { exact: true }).last().fill(PASSWORD);
  await phone.getByLabel('再次輸入密碼').fill(PASSWORD);
};

const fillTutor = async (phone: Page): Promise<void> => {
  await phone.getByRole('radio', { name: '女性' }).click();
  await phone.getByLabel('你的暱稱').fill('Miss Lee');
  await phone.getByLabel('WhatsApp 號碼').fill('+852 9123-4567');
};

/** Scrolls a document to its end. Only then can the user agree to it. */
const readAndAgree = async (phone: Page, title: string): Promise<void> => {
  const document = phone.getByLabel(title);
  const agree = document.getByRole('button', { name: '同意' });
  // Checked before scrolling, otherwise a button that is enabled from the start would go
  // unnoticed.
  expect(await agree.isDisabled()).toBe(true);
  // One pattern serves both documents: it matches words near the end of either, and last picks the
  // final match.
  await document
    .getByText(/起適用|「聯絡客服」/)
    .last()
    .scrollIntoViewIfNeeded();
  await agree.click();
};

/**
 * The documents appear one after the other, the terms first. Only the tutor sign-ups here pass
 * through them.
 */
const agreeToAll = async (phone: Page): Promise<void> => {
  await readAndAgree(phone, '導師服務條款');
  await readAndAgree(phone, '私隱政策');
};

describe('a new user', () => {
  it("signs up as a student with a phone number, and finds a link's coupon until then", async () => {
    const phone = await openLogin('STUDENT');
    await follow(phone, 'coupon=NOSUCHCODE');
    await proveNumber(phone);
    const coupon = phone.getByLabel('優惠碼');
    await expect.poll(() => coupon.inputValue()).toBe('NOSUCHCODE');
    await button(phone, '返回').last().click();
    // Waits until the old details page is gone. Otherwise the second check could read the coupon
    // from the field that is being left.
    await coupon.waitFor({ state: 'detached' });
    await proveAt(phone);
    await expect.poll(() => coupon.inputValue()).toBe('NOSUCHCODE');
    await fillAccount(phone);
    await button(phone, '完成').click();
    await journey.waitForRoute(phone, 'StudentSexPage');
    expect(newAccounts()).toMatchObject([{ Type: 'STUDENT', Phone: PHONE, Email: EMAIL, Pwd: PASSWORD }]);
    // The coupon survived going back, but it is emptied once the account exists, so it cannot be
    // used for a later sign-up on this phone.
    expect(await waitingCoupon(phone)).toBe('""');
  });

  it('signs up as a tutor, and reads, answers and confirms what the platform asks', async () => {
    const question = { Key: 'how', Question: '從哪裏認識我們？', Options: ['朋友', '網上'] };
    // Set before the phone opens, so that the app finds the question and the welcome text when it
    // asks for the version.
    Object.assign(journey.server.world.version, {
      RegisterQuestion: { tutor: question },
      RegisterWelcomeMessage: { tutor: '歡迎加入！' },
    });
    const phone = await openLogin('TUTOR');
    await proveNumber(phone);
    await fillTutor(phone);
    await fillAccount(phone);

    await button(phone, '完成').click();
    await phone.getByText('導師服務條款').waitFor();
    await phone.keyboard.press('Escape');
    await phone.getByText('導師服務條款').waitFor({ state: 'hidden' });
    // Closing the terms without agreeing must leave no account behind.
    expect(newAccounts()).toEqual([]);

    // Only the next tutor/updateTutor is refused. The press after it goes straight on to the
    // question without showing the documents again, and the list at the end still holds a single
    // account.
    journey.server.world.nextAnswers.set('tutor/updateTutor', [{ resCode: -1203 }]);
    await button(phone, '完成').click();
    await agreeToAll(phone);
    await readToast(phone, '用戶資料有誤');
    expect(await phone.getByLabel('WhatsApp 號碼').isEditable()).toBe(false);
    await button(phone, '完成').click();
    await button(phone, '網上').click();
    await phone.getByText('歡迎加入！').waitFor();
    await button(phone, '確認').click();
    await journey.waitForRoute(phone, 'CaseList');
    // The number typed as +852 9123-4567 is stored as 85291234567, digits only.
    expect(newAccounts()).toMatchObject([
      {
        Type: 'TUTOR',
        Nickname: 'Miss Lee',
        Status: 6,
        profile: { Sex: 'F', WhatsappPhoneno: '85291234567' },
        survey: [{ Key: 'how', Ans: '網上' }],
      },
    ]);
  });

  it('keeps what was entered when a link or a notification comes, and gets coupon and page of the link', async () => {
    const phone = await journey.open(startedBy('type=caseProfile&id=3101'));
    await button(phone, '提交申請').click();
    await button(phone, '立即註冊').click();
    await askForCode(phone, '註冊');
    await button(phone, '驗證').click();
    await journey.waitForRoute(phone, 'SMSOTPPage');
    // The link comes while the code is awaited. It may only announce itself, as the next step
    // types into the same page.
    await follow(phone, 'type=caseProfile&id=3101');
    await readToast(phone, '完成註冊後會開啟此連結');
    await typeCode(phone, codeOf(PHONE));
    await button(phone, '下一步').click();
    await journey.waitForRoute(phone, 'RegistrationDetailPage');
    await fillTutor(phone);
    await fillAccount(phone);

    await follow(phone, { ...notification('TutorReferral'), userType: 'TUTOR' });
    await follow(phone, {});
    // The latest link decides where the sign-up ends: at case 3102, not at 3101 or the referral
    // page of the notification.
    await follow(phone, 'type=caseProfile&id=3102&coupon=TEV2001');
    await expect.poll(() => phone.getByLabel('優惠碼').inputValue()).toBe('TEV2001');
    await button(phone, '完成').click();
    await agreeToAll(phone);
    await journey.waitForRoute(phone, 'CaseInfo');
    expect(await paramsOf(phone)).toMatchObject({ ID: 3102 });
    // The account holds FRIEND100 although the field showed TEV2001, so the code that was entered
    // is not the one to look for here.
    expect(newAccounts()).toMatchObject([{ Email: EMAIL, Coupon: [{ Code: 'FRIEND100' }] }]);
  });

  it('signs up with an outside account and a phone number', async () => {
    const phone = await openLogin('TUTOR');
    await follow(phone, 'coupon=TEV2001');
    await button(phone, '以 Google 登入').click();
    await journey.waitForRoute(phone, 'FGRegisterPage');
    await askForCode(phone, '下一步');
    await button(phone, '驗證').click();
    await journey.waitForRoute(phone, 'SMSOTPPage');
    await typeCode(phone, codeOf(PHONE));
    // On this way the code page itself finishes the sign-up. There is no details page, and
    // therefore no password: Pwd stays null.
    await button(phone, '完成').click();
    await agreeToAll(phone);
    await journey.waitForRoute(phone, 'TutorWellcomePage');
    expect(newAccounts()).toMatchObject([
      { Type: 'TUTOR', Pwd: null, Social: { type: 'Google', id: 'google-demo-user' }, Status: 0 },
    ]);
    // There is no field in which an old code could be corrected.
    expect(journey.sent('createAccount')).toMatchObject([{ CouponCode: '' }]);
  });

  it('is asked for another way when the outside account has no e-mail address', async () => {
    const phone = await openLogin('STUDENT');
    // Has to be queued before the button is pressed, because the press sends the login that
    // receives this answer.
    journey.server.world.nextAnswers.set('account/login', [{ resCode: 2, resMsg: {} }]);
    await button(phone, '以 Facebook 登入').click();
    await journey.waitForRoute(phone, 'FGRegisterPage');
    await askForCode(phone, '下一步');
    await phone.getByText('此社交帳戶沒有電郵地址').waitFor();
    // The sign-up stops before any code is requested for the number.
    expect(timesAsked('generateOTP')).toBe(0);
  });
});

it('leads back from each page of a sign-up, and never round in a circle', async () => {
  const phone = await openLogin('STUDENT');
  await proveNumber(phone);
  await phone.getByLabel('你的電郵').fill(EMAIL);
  await phone.keyboard.press('Escape');
  // One step back from the details skips the code page, whose code has been used, and returns to
  // the number, which is still filled in.
  await journey.waitForRoute(phone, 'LoginOrRegisterPage');
  expect(await phone.getByLabel('電話號碼', { exact: true }).inputValue()).toBe(PHONE);
  await phone.keyboard.press('Escape');
  await journey.waitForRoute(phone, 'StudentLoginPage');
  await phone.keyboard.press('Escape');
  await journey.waitForRoute(phone, 'StartPage');
  await phone.keyboard.press('Escape');
  // StartPage is the end of the way back: another Escape asks about leaving the app instead of
  // reopening an earlier page.
  await phone.getByText('確定要離開 Tevrin 嗎？').waitFor();
});

describe('the code of a phone number', () => {
  it('is sent to a tutor who goes over to the side of the students', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    await journey.waitForRoute(phone, 'CaseList');
    // Goes to the entrance while the tutor is still logged in, so the code is requested from
    // within a tutor's session.
    await openRoute(phone, 'StartPage');
    await button(phone, '我是學生或家長').click();
    await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
    await askForCode(phone, '註冊', '+852 9123 4567');
    await phone.getByText('請確認電話號碼').waitFor();
    // The code exists as soon as the question about the number is shown, before 驗證 is pressed. It
    // is found under the eight digits although the number was typed with country code and spaces.
    expect(codeOf(PHONE)).toHaveLength(4);
  });

  it('is checked, and sent again after a minute', async () => {
    const phone = await openLogin('STUDENT');
    await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
    await askForCode(phone, '註冊');
    await button(phone, '驗證').click();
    await journey.waitForRoute(phone, 'SMSOTPPage');

    await typeCode(phone, '123');
    await button(phone, '下一步').click();
    await phone.getByText('認證碼長度不符').waitFor();
    // The length is checked on the phone, so three digits cost no request.
    expect(timesAsked('verifyOTP')).toBe(0);

    // Guarantees a wrong code whatever the server drew. For 4830 the boxes hold 1231, for 1234
    // they hold 1230: the last digit differs in either case.
    const wrongDigit = codeOf(PHONE).endsWith('0') ? '1' : '0';
    await phone.getByLabel('請輸入你的認證碼 4').fill(wrongDigit);
    await button(phone, '下一步').click();
    await phone.getByText('認證碼錯誤').waitFor();
    expect(
      await phone
        .getByLabel(/請輸入你的認證碼 \d/)
        .evaluateAll((boxes) => boxes.map((box) => (box as HTMLInputElement).value)),
    ).toEqual(['', '', '', '']);

    // A tap during the countdown must do nothing. It is forced because the text need not be
    // clickable, and the count of two at the end shows that it sent nothing.
    await phone.getByText(/在\d+秒後重發驗證碼/).click({ force: true });
    // Moves the page's clock a minute ahead, which ends the countdown without a real wait.
    await phone.evaluate(() => tevrin.setClock(Date.now() + 60_000));
    // The server carries out this resend but its answer is lost. The user must see a failure and
    // be able to try again at once.
    journey.scene.next('sms/resendOTP').actThenCut();
    const resend = phone.getByText('沒有收到認證碼？再發一次');
    await resend.click();
    await readToast(phone, '重發驗證碼失敗!');
    const resentAt = Date.now();
    await resend.click();
    await readToast(phone, '重發驗證碼成功!');
    const left = Number(/\d+/.exec(await phone.getByText(/在\d+秒後重發驗證碼/).innerText()));
    // The start is noted before the click, so the real countdown can only be younger. With 1.4
    // seconds gone the bound is floor(58.6), so 58 to 60 are accepted.
    expect(left).toBeGreaterThanOrEqual(Math.floor(60 - (Date.now() - resentAt) / 1000));
    expect(left).toBeLessThanOrEqual(60);
    expect(timesAsked('resendOTP')).toBe(2);
  });

  it('is not sent to a registered number: its owner logs in', async () => {
    const phone = await openLogin('STUDENT');
    await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
    await askForCode(phone, '註冊', '61000001');
    await phone.getByText('電話號碼已被登記！').waitFor();
    await button(phone, '登入').last().click();
    await journey.waitForRoute(phone, 'StudentLoginPage');
    const loginId = phone.getByLabel('電話號碼或電郵地址');
    // The number typed at the sign-up is carried over to the login form.
    await expect.poll(() => loginId.inputValue()).toBe('61000001');

    // Puts other text in the field, so the second round shows that the number replaces what
    // already stands there.
    await loginId.fill('somebody else');
    await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
    await askForCode(phone, '註冊', '61000001');
    await button(phone.getByRole('dialog'), '登入').click();
    await expect.poll(() => loginId.inputValue()).toBe('61000001');
  });
});

describe('a returning user', () => {
  // Does not wait for a page, since the callers end in different places: an error, the cases, the
  // chats or a step of the sign-up.
  const logIn = async (phone: Page, loginId: string, password: string) => {
    await phone.getByLabel('電話號碼或電郵地址').fill(loginId);
    await phone.getByLabel('密碼', { exact: true }).fill(password);
    await button(phone, '登入').click();
  };

  it('needs the right password, and no form after a restart', async () => {
    const phone = await openLogin('TUTOR');
    await logIn(phone, 'tutor@tevrin.example', 'wrong');
    await phone.getByText('登入名稱或密碼不正確').waitFor();
    expect(await phone.getByLabel('密碼', { exact: true }).inputValue()).toBe('');
    // An iPhone's contacts put invisible marks around a number.
    await logIn(phone, ' \u202d+852 6200 0001\u202c ', 'tevrin123');
    await journey.waitForRoute(phone, 'CaseList');
    await phone.reload();
    await journey.waitForRoute(phone, 'CaseList');
    // The refused attempt and the good one. The reload adds no third.
    expect(timesAsked('login')).toBe(2);
  });

  it.each(['', '?os=ios'])('gets in on a phone that can store nothing: %s', async (path) => {
    // Writing and removing both throw, so the new login cannot be stored and has to last in
    // memory, even when the line is cut below.
    const script = `Storage.prototype.setItem = Storage.prototype.removeItem = () => {
      throw new Error('The storage is full');
    }`;
    const phone = await openLogin('TUTOR', { path, storage: { USER_LAST_SEEN_PAGE: 'CaseList' }, script });
    await logIn(phone, 'tutor@tevrin.example', 'tevrin123');
    await journey.waitForRoute(phone, 'CaseList');
    // On the next line the app logs in with what it has kept.
    journey.cutLine();
    await openRoom(phone, 'TUTOR', journey.scene.roomAt('talking'));
    await write(phone, '明天見');
    await said(phone, '明天見').waitFor();
  });

  it('lands on the chats when some are unread', async () => {
    const phone = await openLogin('STUDENT');
    await logIn(phone, 'unread@tevrin.example', 'tevrin123');
    await journey.waitForRoute(phone, 'ChatRoomHistory');
  });

  it('leaves neither line nor unread chats to the guest who takes over at a step of the sign-up', async () => {
    // With this status the login ends at a step of the sign-up instead of the unread chats.
    journey.account('STUDENT', 1002).Status = 2;
    const phone = await openLogin('STUDENT');
    await logIn(phone, 'unread@tevrin.example', 'tevrin123');
    await journey.waitForRoute(phone, 'StudentLastPage');
    await phone.keyboard.press('Escape');
    await phone.getByRole('link', { name: '我是訪客' }).click();
    // The label is the bare name of the tab, with no number of unread chats beside it.
    expect(await phone.getByRole('tab', { name: '我的個案' }).innerText()).toBe('我的個案');
    // Connections without a caller may stay open. Those that still belong to a logged-in user must
    // go, and the poll gives them time to close.
    await expect.poll(() => [...journey.server.world.connections].filter(({ caller }) => caller)).toEqual([]);
  });
});

describe('a line that breaks at the worst moment', () => {
  // The trial click waits until the button can be pressed, without pressing it. The three mouse
  // clicks then go to its centre without further waiting, as impatient taps do: a box at x 20 with
  // width 100 is hit at 70. A locator's click would wait for a busy button and hide a double
  // submission.
  const tapThrice = async (phone: Page, name: string) => {
    await button(phone, name).click({ trial: true });
    const place = await button(phone, name).boundingBox();
    if (!place) throw new Error(`${name} is not there`);
    for (let tap = 0; tap < 3; tap += 1)
      await phone.mouse.click(place.x + place.width / 2, place.y + place.height / 2);
  };
  // Counts the analytics calls whose first argument is the event name. A page opened twice or a
  // success reported twice shows up as 2.
  const timesLogged = (phone: Page, event: string) =>
    phone.evaluate(
      (name) =>
        tevrin.calls.filter(({ service, args }) => service === 'appAnalytics' && args[0] === name).length,
      event,
    );
  const stepsOpened = (phone: Page) => timesLogged(phone, 'Funnel_Student_Step_1');

  it('lets one account through when it returns', async () => {
    const phone = await openLogin('STUDENT', { settings: { ENVIRONMENT: 'PRODUCTION' } });
    await proveNumber(phone);
    await fillAccount(phone);
    // All three taps fall while there is no line. When it returns, one request and one account
    // must come of them.
    await journey.withoutLine(phone, () => tapThrice(phone, '完成'));
    await journey.waitForRoute(phone, 'StudentSexPage');
    expect(newAccounts()).toHaveLength(1);
    expect(timesAsked('createAccount')).toBe(1);
    expect(await stepsOpened(phone)).toBe(1);
  });

  it('does not lose an account whose answer it swallowed', async () => {
    const phone = await openLogin('STUDENT', { settings: { ENVIRONMENT: 'PRODUCTION' } });
    await follow(phone, 'coupon=NOSUCHCODE');
    await proveNumber(phone);
    await fillAccount(phone);
    // The server still does its work, but sending the answer closes the connection. Only
    // connections open at this moment are changed, so a later one answers normally.
    for (const connection of journey.server.world.connections) connection.send = () => connection.close();
    // Makes the next login fail as well, so the app cannot find out by itself that the account
    // exists and has to report the failure.
    journey.scene.next('account/login').cut();
    await button(phone, '完成').click();
    await readToast(phone, '未能連接伺服器');
    expect(newAccounts()).toHaveLength(1);
    // The account is already there. The repeated taps must lead into it, without a second account,
    // a second coupon request or a second success event.
    await tapThrice(phone, '完成');
    await journey.waitForRoute(phone, 'StudentSexPage');
    expect(await waitingCoupon(phone)).toBe('""');
    expect(timesAsked('addCoupon')).toBe(0);
    expect(newAccounts()).toHaveLength(1);
    expect(await stepsOpened(phone)).toBe(1);
    expect(await timesLogged(phone, 'C_Student_RegisterSuccess_normal2')).toBe(1);
  });

  it('does not take an older account with the same e-mail address and password for the new one', async () => {
    const { world } = journey.server;
    const older = world.accounts.find(({ Type }) => Type === 'STUDENT');
    if (!older) throw new Error('The server knows no student');
    // Gives an existing student the very e-mail address and password that the new user will enter,
    // plus a token by which a login to this account can be noticed.
    Object.assign(older, { Email: EMAIL, Pwd: PASSWORD, LoginToken: 'of the older phone' });
    const phone = await openLogin('STUDENT');
    await proveNumber(phone);
    await fillAccount(phone);
    for (const connection of world.connections) connection.send = () => connection.close();
    // The first press loses its answer, and the second is told that the address is taken. The app
    // must not read this as its own success.
    for (const failure of ['未能連接伺服器', EMAIL_TAKEN]) {
      await button(phone, '完成').click();
      await readToast(phone, failure);
    }
    // An unchanged token shows that nobody was logged in to the older account on the way.
    expect(older.LoginToken).toBe('of the older phone');
    expect(await routeOf(phone)).toBe('RegistrationDetailPage');
  });
});

it('shows that a page waits for a silent server, and lets its user leave', async () => {
  const { nextAnswers } = journey.server.world;
  const phone = await openLogin('STUDENT');
  // The server receives the login and gives no answer, so the progress bar stays until the user
  // leaves with Escape.
  nextAnswers.set('account/login', ['silence']);
  await phone.getByLabel('電話號碼或電郵地址').fill('61000001');
  await phone.getByLabel('密碼', { exact: true }).fill(PASSWORD);
  await button(phone, '登入').click();
  await phone.getByRole('progressbar').waitFor();
  await phone.keyboard.press('Escape');
  // Reaching this button shows that Escape led back to the entrance, and that the unanswered login
  // does not block a new start.
  await button(phone, '我是學生或家長').click();

  await phone.getByRole('link', { name: '未有帳戶？ 註冊' }).click();
  await askForCode(phone, '註冊');
  await button(phone, '驗證').click();
  // Queued before 下一步 is pressed, so the check of the code is what hangs. The back button must
  // still work then.
  nextAnswers.set('sms/verifyOTP', ['silence']);
  await typeCode(phone, codeOf(PHONE));
  await button(phone, '下一步').click();
  await phone.getByRole('progressbar').waitFor();
  await button(phone, '返回').click();
  await journey.waitForRoute(phone, 'LoginOrRegisterPage');
});
