/*
 * Follows the app from its start to the first page and through the loss and return of its line.
 * Each test prepares the phone's storage and the server's world, opens the app, and then compares
 * the page shown with the requests the server received. The tests change the version record, the
 * refusal of lines and the prepared answers on the world directly, so a change counts from the
 * app's next request. The order of the requests matters as much as their number: a login has to
 * come before the work that waited for it.
 */
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { answer, dialog, routeOf, tab, tap } from '../support/steps';

const journey = startJourneys();

const LOST_CONNECTION = '未能連接伺服器';
const LOGIN_REFUSED = '你的登入已失效';

describe('the start of the app', () => {
  it('leads a new phone to the role choice, once registered', async () => {
    const phone = await journey.open();
    await journey.waitForRoute(phone, 'StartPage');
    // The whole list is compared, so a second fetch of the version during one start would fail
    // here.
    expect(journey.server.world.fetched).toEqual(['/version?platform=android']);
    expect(journey.server.world.pushTokens).toEqual([{ token: 'browser-push-token', Platform: 'android' }]);
    const deviceId = () => phone.evaluate(() => localStorage.getItem('ASYNC_STROAGE_UUID'));
    const first = await deviceId();
    await phone.reload();
    await journey.waitForRoute(phone, 'StartPage');
    // The quotation marks belong to the stored text: the value is kept as JSON, with 36 characters
    // between them.
    expect(first).toMatch(/^"[\w-]{36}"$/);
    // Comparing with the value from before the reload shows that the phone keeps its identity and
    // doesn't register as a new one.
    expect(await deviceId()).toBe(first);
  });

  it('brings a returning tutor back to the tab last seen', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    await phone.getByRole('tab', { name: '對話' }).click();
    await journey.waitForRoute(phone, 'ChatHistory');
    await phone.reload();
    await phone.getByRole('tab', { name: '對話', selected: true }).waitFor();
  });

  it("opens a returning user's line at once, but logs in only when the platform lets the app in", async () => {
    const relay = await journey.openRelay();
    // This is the world's own object, so setting a field on it changes what the next fetch of the
    // version brings.
    const { version } = journey.server.world;
    version.maintenance_mode = true;
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    await button(phone, '重新連接').waitFor();
    // The time request proves that the line is open, and the absence of a login proves that the
    // app waits for the gate.
    await expect.poll(journey.asked).toEqual(['getServerTime']);
    version.maintenance_mode = false;
    // The line has died during the maintenance, and the phone doesn't know.
    relay.changeNetwork();
    await tap(phone, '重新連接');
    await journey.waitForRoute(phone, 'CaseList');
    // The first entry comes from the line opened during the maintenance. The two login steps
    // follow on the new line, then the time once more, and only then the first request for data.
    expect(journey.asked().slice(0, 5)).toEqual([
      'getServerTime',
      'requestSimpleLogin',
      'simpleLogin',
      'getServerTime',
      'unreadMsg',
    ]);
  });

  it.each([
    ['with nothing', { resCode: 1, resMsg: null }],
    ['that it failed itself', { resCode: -9992 }],
  ])('keeps the saved login when the server answers it %s', async (_answer, reply) => {
    // A single reply is prepared, so the login after the reload gets the server's ordinary answer.
    // It succeeds only if the phone still has its saved login.
    journey.server.world.nextAnswers.set('account/simpleLogin', [reply]);
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    await journey.waitForRoute(phone, 'StartPage');
    await phone.reload();
    await journey.waitForRoute(phone, 'CaseList');
  });

  it('tells a running app that its login is no longer good, and asks at the next start who is there', async () => {
    const storage = journey.rememberedLogin('TUTOR', 2001);
    const running = await journey.open({ storage });
    await journey.waitForRoute(running, 'CaseList');
    // The server's token no longer matches the one on the phone. A running app notices only when
    // it logs in again, which is why the line is cut next.
    journey.account('TUTOR', 2001).LoginToken = 'of the new password';
    journey.cutLine();
    await answer(running, LOGIN_REFUSED, '確認');
    await journey.waitForRoute(running, 'TutorLoginPage');

    // The second phone starts with the same outdated login. It goes to the role choice without a
    // dialog, as nobody was using it when the login was refused.
    const starting = await journey.open({ storage });
    await journey.waitForRoute(starting, 'StartPage');
    expect(await starting.getByRole('dialog').count()).toBe(0);
  });

  it('asks a user who logged out who is there, also at the next start', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    await journey.waitForRoute(phone, 'CaseList');
    await phone.evaluate(() => tevrin.logOut());
    await journey.waitForRoute(phone, 'StartPage');
    // Forget what the case list has asked for until now.
    const { connections, received } = journey.server.world;
    // Leaving the page ends its line. Waiting until no connection is left makes sure that no late
    // request lands in the list after it is emptied.
    await phone.goto('about:blank');
    await expect.poll(() => connections.size).toBe(0);
    // Emptied in place, because the server goes on writing to this same array.
    received.length = 0;
    await phone.goto(journey.server.world.host);
    await journey.waitForRoute(phone, 'StartPage');
    // After a logout there is no user to open a line for, so the new start must reach the role
    // choice without one request.
    expect(journey.asked()).toEqual([]);
  });

  it('stops at each gate until the platform lets the app in', async () => {
    const { version, fetched } = journey.server.world;
    // A body that isn't JSON stands for a server that can't be understood, and the app treats it
    // like a lost connection.
    version.rawBody = '<html>';
    const phone = await journey.open();
    await phone.getByText(LOST_CONNECTION).waitFor();

    delete version.rawBody;
    version.maintenance_mode = true;
    await phone.keyboard.press('Escape');
    await phone.getByText('現時伺服器維護中，請稍後再來').waitFor();

    // With 95 as the newest version the app stops and asks for an update, and with 94, further
    // down, it goes on.
    Object.assign(version, { maintenance_mode: false, newest_version: 95 });
    await phone.getByRole('button', { name: '重新連接' }).click();
    await phone.getByText('您的版本並非最新版本，請到Google Play上更新至最新版本').waitFor();
    await phone.getByRole('button', { name: '更新' }).click();
    await phone.getByText('版本錯誤').waitFor();
    // One fetch at the start, one after Escape and one after the reconnect button. The update
    // button led to its message without a fourth.
    expect(fetched).toHaveLength(3);

    Object.assign(version, { newest_version: 94, welcome_msg: '新年快樂' });
    await phone.reload();
    await journey.waitForRoute(phone, 'StartPage');
    await phone.getByText('新年快樂').waitFor();
    expect(fetched).toHaveLength(4);
  });
});

it('a phone that starts without a network asks for another try, and needs no password', async () => {
  const { world } = journey.server;
  // Two things fail here: the version can't be read, and lines are refused. They are repaired one
  // after the other, so the user meets the second only after passing the first.
  world.version.rawBody = '<html>';
  world.refuseUntil = Number.POSITIVE_INFINITY;
  const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
  await dialog(phone).filter({ hasText: LOST_CONNECTION }).waitFor();
  delete world.version.rawBody;
  await tap(phone, '重新連接');
  await button(phone, '重試').waitFor();
  // The message must stand there once, not once for each of the two failures.
  expect(await phone.getByText(LOST_CONNECTION).count()).toBe(1);
  journey.allowLines();
  await tap(phone, '重試');
  await journey.waitForRoute(phone, 'CaseList');
  await expect.poll(() => dialog(phone).count()).toBe(0);
});

describe('a broken line', () => {
  it('comes back by itself: first the login, then what waited, in order', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    // The case list asks for the students' names last.
    await phone.getByText('黃太').first().waitFor();
    const { world } = journey.server;
    await journey.takeLineDown(phone);
    // Sent while the line is down, so both requests have to wait. Their codes make them
    // recognizable later.
    await phone.evaluate(() => tevrin.send.getCoupon('first'));
    await phone.evaluate(() => tevrin.send.getCoupon('second'));
    // A refusal shows that the phone has already tried to come back and failed before lines are
    // allowed.
    await expect.poll(() => world.refusals).toBeGreaterThan(0);
    world.received.length = 0;
    journey.allowLines();
    // The case list's own requests may also have waited for the line.
    const codes = () => world.received.flatMap(({ fields }) => fields.Code ?? []);
    await expect.poll(codes).toEqual(['first', 'second']);
    expect(journey.asked().slice(0, 2)).toEqual(['requestSimpleLogin', 'simpleLogin']);
  });

  it('comes back for an idle user, without a word however long it takes, and brings what was missed', async () => {
    const phone = await journey.open({ storage: journey.rememberedLogin('TUTOR', 2001) });
    const chats = phone.getByRole('tab', { name: '對話' });
    await phone.getByText('黃太').first().waitFor();
    await phone.clock.install();
    const { world } = journey.server;
    await journey.takeLineDown(phone);
    const { student } = journey.scene.room(3001);
    student.says('星期日呢？');
    // Every poll moves the phone's clock on by another 20 seconds before it reads the count, so
    // the waiting grows until enough tries were refused.
    const refusalsAfterAWhile = () => phone.clock.fastForward(20_000).then(() => world.refusals);
    await expect.poll(refusalsAfterAWhile).toBeGreaterThan(5);
    expect(await phone.getByRole('dialog').count()).toBe(0);

    journey.allowLines();
    // Allowing lines doesn't wake the phone. Its next try hangs on a timer, which this jump sets
    // off.
    await phone.clock.fastForward(20_000);
    await chats.getByText('4').waitFor();
    // The first message was missed and had to be fetched, while this one arrives over the new line
    // and shows that pushes work again.
    student.says('謝謝');
    await chats.getByText('5').waitFor();
  });

  it('is told to whoever waits for something when it stays broken, and costs nobody a session or a word', async () => {
    const tutor = await journey.openAs('TUTOR', 2001);
    await journey.waitForRoute(tutor, 'CaseList');
    const guest = await journey.open({ path: '?route=TutorLoginPage' });
    const loginId = guest.getByPlaceholder('電話號碼或電郵地址');
    await loginId.fill('half@typed');
    await guest.getByPlaceholder('密碼').fill('half');

    for (const phone of [tutor, guest]) await journey.takeLineDown(phone);
    await tab(tutor, '對話').click();
    await tap(guest, '登入');
    // Both are told in the page itself. The next check rules out a dialog, which would stand in
    // the way of what they were doing.
    for (const phone of [tutor, guest]) await phone.getByText(LOST_CONNECTION).waitFor();
    for (const phone of [tutor, guest]) expect(await dialog(phone).count()).toBe(0);
    expect(await loginId.inputValue()).toBe('half@typed');
    journey.allowLines();
    // Nobody presses a button here: the list that the tutor was waiting for must load by itself
    // once the line is back.
    await tutor
      .getByRole('button', { name: /\[3001\]|數學/ })
      .first()
      .waitFor();
    expect(await routeOf(tutor)).toBe('ChatHistory');
  });

  it('leaves a saved login good for when it is back', async () => {
    const storage = { ...journey.rememberedLogin('TUTOR', 2001), userType: '' };
    const phone = await journey.open({ storage });
    await journey.waitForRoute(phone, 'StartPage');
    journey.server.world.refuseUntil = Number.POSITIVE_INFINITY;
    // Choosing the role is enough to use the saved login. No password is typed in this test, so
    // reaching the case list proves that the failed try left it in place.
    await tap(phone, '我是導師');
    await dialog(phone).filter({ hasText: LOST_CONNECTION }).waitFor();
    journey.allowLines();
    await tap(phone, '重試');
    await journey.waitForRoute(phone, 'CaseList');
  });

  it('ends when the user logs in on another phone', async () => {
    const storage = journey.rememberedLogin('TUTOR', 2001);
    const first = await journey.open({ storage });
    await journey.waitForRoute(first, 'CaseList');
    const second = await journey.open({ storage });
    await journey.waitForRoute(second, 'CaseList');
    // The first phone gets a dialog only because the second one logged in, so the second must have
    // reached its case list before.
    await first.getByRole('button', { name: '確認' }).click();
    await journey.waitForRoute(first, 'TutorLoginPage');
    await first.locator('[role=tablist]').waitFor({ state: 'detached' });
    const saved = await first.evaluate(() => localStorage.getItem('secure.login'));
    // The entry for the role stays but holds nothing more, so the next start has no login to use.
    // If nothing were stored at all, parsing the empty text would throw.
    expect(JSON.parse(saved ?? '')).toEqual({ TUTOR: {} });
  });
});
