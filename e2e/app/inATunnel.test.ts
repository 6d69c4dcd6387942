/*
 * Checks that work under way survives a network that falls silent or changes under the phone. A
 * relay stands for the network, and the server's world shows what really arrived there. The tests
 * make the line fail at a chosen moment, move the phone's clock on until the app has noticed, and
 * then compare what the user reads with what the server counted. The relay is opened before the
 * phone in each test.
 */
import { expect, it } from 'vitest';
import { DAY } from '@/tools/durations';
import { phoneIn } from '../chatroom/rooms';
import { typeCard } from '../studentwallet/steps';
import { startJourneys } from '../support/journey';
import { passUntil } from '../support/passUntil';
import {
  answer,
  bringApp,
  dialog,
  lineOf,
  openRoute,
  pickReceipt,
  routeOf,
  tab,
  tap,
} from '../support/steps';

const journey = startJourneys();
const { timesAsked } = journey;

/** Changes the phone's network during the next request for a service. Nothing comes over the old network any more. */
const changeNetworkUnder = async (service: string) => {
  const relay = await journey.openRelay();
  const { world } = journey.server;
  // The order removes itself before it acts, so only the first matching request loses its network
  // and later ones pass untouched. It returns undefined either way and so supplies no answer of
  // its own.
  world.standingOrder = (request) => {
    if (request.service !== service) return undefined;
    world.standingOrder = undefined;
    relay.changeNetwork();
    return undefined;
  };
};

it('an app opened there says nothing and stays where it is, and brings what was missed when the network is back', async () => {
  const relay = await journey.openRelay();
  const phone = await journey.openAs('TUTOR', 2001, { tab: 'ChatHistory' });
  const chats = tab(phone, '對話');
  await chats.getByText('3').waitFor();
  await journey.untilAnswered(phone);
  // The clock is installed only after the app has its answers, so the start runs on ordinary
  // timers and the waiting afterwards can be skipped.
  await phone.clock.install();
  await bringApp(phone, 'back');
  relay.fallSilent();
  await bringApp(phone, 'front');
  // The message below must be written while the app already knows that its line is gone, otherwise
  // it would not count as missed.
  await passUntil(phone, async () => (await lineOf(phone)) === 'STATE_WAIT_RECONNECT');
  journey.scene.room(3001).student.says('星期日呢？');
  // Three steps of 60,000 ms let the timers of three minutes fire, time enough for an unwanted
  // dialog or a change of page to show.
  for (let minute = 0; minute < 3; minute += 1) await phone.clock.runFor(60_000);
  expect([await routeOf(phone), await dialog(phone).count()]).toEqual(['ChatHistory', 0]);

  journey.changeNetwork();
  await chats.getByText('4').waitFor();
});

it('a payment that was booked reads as paid, once', async () => {
  await changeNetworkUnder('wallet/addStudentTransaction');
  const room = journey.scene.roomAt('accepted', { SID: 1002 });
  const phone = await phoneIn(journey, 'STUDENT', room);
  await tap(phone, '繳交學費');
  const payButton = await typeCard(phone);
  await phone.clock.install();
  await payButton.click();
  // Time may pass only once the server has the request; before that, the network has not changed
  // yet.
  await expect.poll(() => timesAsked('addStudentTransaction')).toBe(1);
  await journey.passUntilNewLine(phone);
  await answer(phone, '付款成功');
  // Counted again after the new line, because a repeated request would book the payment twice.
  expect(timesAsked('addStudentTransaction')).toBe(1);
});

it('a check-in counts, and reads as made', async () => {
  await changeNetworkUnder('wallet/dailyCheckin');
  const phone = await journey.openAs('STUDENT', 1001);
  await journey.untilAnswered(phone);
  await phone.clock.install();
  await openRoute(phone, 'StudentDailyCheckinPage');
  await expect.poll(() => timesAsked('dailyCheckin')).toBe(1);
  await journey.passUntilNewLine(phone);
  await answer(phone, '簽到成功');
  // If no check-in was booked, the value is undefined and the comparison fails as well.
  expect(journey.server.world.rewards.get(1001)?.CheckinDate).toBeGreaterThan(Date.now() - DAY);
});

it('a receipt whose upload falls silent can soon be sent again, and counts once', async () => {
  const relay = await journey.openRelay();
  const room = journey.scene.roomAt('accepted', { SID: 1002 });
  const phone = await journey.openAs('STUDENT', 1002);
  await openRoute(phone, 'AccountDepositFPS', { price: 750, caseDetail: room.record() });
  await journey.untilAnswered(phone);
  await phone.clock.install();
  await phone.route(/UserBankReceiptUpload/, (upload) => {
    // The relay falls silent before the upload goes on, so the phone waits for an answer that does
    // not come.
    relay.fallSilent();
    return upload.continue();
  });
  await pickReceipt(phone);
  const failure = dialog(phone).filter({ hasText: '上傳失敗' });
  await passUntil(phone, async () => (await failure.count()) > 0);
  // Without this, the second upload would silence the relay again.
  await phone.unroute(/UserBankReceiptUpload/);
  relay.speakAgain();
  await tap(failure, '確認');
  await pickReceipt(phone);
  await answer(phone, '上傳成功', '確認');
  // Two uploads were started, yet the server may have been asked for only one transaction.
  expect(timesAsked('addStudentTransaction')).toBe(1);
});
