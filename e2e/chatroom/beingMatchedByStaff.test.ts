/*
 * Follows chatrooms of cases that staff handle, from the locked room through proposal, acceptance
 * and payment to the match, and on to cancelling. Helpers bring a room to its starting stage on
 * the server; the tests then work the phones of the student, the tutor or both, so that a step on
 * one must show on the other. The room's record is compared along the way: its Status is 3 while
 * payment is awaited, 99 once matched and 102 after the student cancels paid lessons.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';
import { startJourneys } from '../support/journey';
import { button, CHAT_NOTICES_UNSEEN, doubleTap } from '../support/phone';
import { dialog, openRoute } from '../support/steps';
import { bothPhones, cancelPaidLessons, composer, openRoom, payByTransfer, phoneIn, said } from './rooms';

const journey = startJourneys();
const { timesAsked } = journey;

/** A chatroom of a case that staff have taken over. The student, whose wallet is empty, has chosen an applicant. */
const manualRoom = () => {
  const { scene } = journey;
  const CID = scene.post({}, 1002);
  scene.apply(CID);
  // Staff take the case before the pick, so the room is theirs from its first moment. The last
  // test does it the other way round, with a talk already running.
  scene.staff.case({ CID, fields: { CaseType: 8 } });
  return scene.pick(CID);
};

/**
 * The order counts: the room is unlocked, the student proposes, the tutor accepts. What is left is
 * the payment.
 */
const agreedRoom = () => {
  const room = manualRoom();
  room.tutor.unlocks();
  room.student.proposes();
  room.tutor.accepts();
  return room;
};

const propose = async (phone: Page, { isLineDown = false } = {}) => {
  await button(phone, '確認補習').click();
  await button(dialog(phone), '確認補習').click();
  // Tapped twice to show that one proposal results. With isLineDown the line is missing for this
  // last tap alone, as the dialogs before it are opened with it.
  const send = () => doubleTap(button(dialog(phone), '確定'));
  await (isLineDown ? journey.withoutLine(phone, send) : send());
  await button(phone, '知道了').click();
};

it('leads from a locked room to the first lesson without a word written', async () => {
  const room = manualRoom();
  const [student, tutor] = await bothPhones(journey, room);
  await said(student, /客服專員代你與導師聯絡/).waitFor();
  await said(tutor, /客服專員協助配對/).waitFor();
  await button(tutor, '選定時間').click();
  await tutor.getByText('請先解鎖個案').waitFor();
  await button(dialog(tutor), '確認').click();

  // Looked up by its expanded state as well, so waiting for panel(false) or panel(true) is itself
  // the check that it is closed or open.
  const panel = (expanded: boolean) => student.getByRole('button', { name: '個案摘要及守則', expanded });
  await panel(false).click();
  await panel(true).waitFor();
  await student.keyboard.press('Escape');
  await panel(false).click();
  await panel(true).waitFor();
  await openRoute(student, 'FAQMain', { name: 'FAQMain' });
  await panel(true).waitFor({ state: 'hidden' });
  await student.keyboard.press('Escape');
  await panel(false).waitFor();
  await button(student, '選定時間').click();
  const day = inHongKong().add(3, 'day').format(t('ModalCalendarInput.dayPattern'));
  await student.getByRole('checkbox', { name: day }).click();
  await button(dialog(student), '確認').click();
  await said(student, /學生選定上課時間/).waitFor();
  await propose(student);
  await said(student, '等待導師回覆').waitFor();
  await button(tutor, '確認補習').waitFor();
  // With the room still locked the tutor has no ✓ 接受; it appears after the unlocking below.
  expect(await button(tutor, '✓ 接受').count()).toBe(0);

  await button(tutor, '解鎖對話').click();
  await tutor.getByRole('checkbox').click();
  await button(dialog(tutor), '確定').click();
  await button(tutor, '✓ 接受').click();
  const terms = dialog(tutor).getByRole('checkbox');
  // Three of the four terms are ticked first: the dialog must complain, and no request may go out
  // until the fourth is ticked too.
  for (const place of [0, 1, 2]) await terms.nth(place).click();
  await button(dialog(tutor), '確定').click();
  await button(dialog(tutor, '請同意所有條款'), '確定').click();
  expect(timesAsked('tutorConfirmMCaseShortTerm')).toBe(0);
  await terms.nth(3).click();
  await doubleTap(button(dialog(tutor), '確定'));
  await tutor.getByText('學生繳交學費').waitFor();
  await student.getByText('繳交學費限期尚餘').waitFor();
  expect(room.record().Status).toBe(3);

  await button(student, '繳交').click();
  await button(student, '信用卡').click();
  await button(student, '確定').click();
  // The entries pair each text with its position, so the order of the form's boxes matters: 0, 1,
  // 2.
  for (const [place, text] of ['4242424242424242', '1235', '123'].entries())
    await student.getByRole('textbox').nth(place).fill(text);
  await dialog(student).getByRole('button').last().click();
  await student.getByText(/已支付/).waitFor();
  await button(student, '確定').click();
  await said(student, '已收到學費，配對成功！').waitFor();
  expect(await said(student, /核實/).count()).toBe(0);
  for (const phone of [student, tutor]) {
    await phone.getByText('首堂將於').waitFor();
    expect(await composer(phone).count()).toBe(0);
  }
  expect(room.record().Status).toBe(99);
});

it('matches both open rooms when staff approve a transfer, and then gives the number', async () => {
  const room = agreedRoom();
  const [student, tutor] = await bothPhones(journey, room);
  await button(student, '繳交學費').click();
  await payByTransfer(student);
  await button(student, '重新付款').waitFor();
  expect(room.record().Status).toBe(3);

  // The transfer is the newest row in the student's wallet, and staff giving it Status 1 is what
  // completes the match on both phones.
  journey.scene.staff.transaction({ ID: room.student.wallet().rows.at(-1)?.ID ?? 0, Status: 1 });
  for (const phone of [student, tutor]) await phone.getByText('首堂將於').waitFor();
  expect(await student.getByRole('button', { name: /繳交|重新付款/ }).count()).toBe(0);

  await button(student, '電話').click();
  await button(dialog(student, /1小時後/), '確定').click();
  // 3,600,000 ms is one hour, the wait that the dialog has just announced.
  await student.evaluate(() => tevrin.setClock(Date.now() + 3_600_000));
  await button(student, '電話').click();
  await student.getByText(room.tutor.account.Phone).waitFor();
});

it('sends a proposal made on a broken line once, and takes another after a refusal', async () => {
  const room = manualRoom();
  room.tutor.unlocks();
  room.tutor.proposes();
  room.tutor.declines();
  const [student, tutor] = await bothPhones(journey, room);
  await propose(student, { isLineDown: true });
  await button(tutor, '✗ 拒絕').click();
  await button(dialog(tutor), '確定').click();
  await said(student, '導師已拒絕').waitFor();
  await said(tutor, '你已拒絕').waitFor();
  expect(room.record().Status).toBe(0);
  // Two taps on a broken line still leave one proposal in the room.
  expect(room.record().boxes.filter(({ Type }) => Type === 'StudentFirstConfirm')).toHaveLength(1);
  expect(await said(student, /客服專員/).count()).toBe(1);

  await propose(student);
  await button(tutor, '✓ 接受').waitFor();
});

it('cancels paid lessons, after which the tutor finds the room among the closed ones', async () => {
  const room = agreedRoom();
  room.student.pays();
  const student = await phoneIn(journey, 'STUDENT', room);
  const cancel = () => cancelPaidLessons(student, 2, '搬屋');
  // Only the first upload is aborted. The lessons must stay matched after it, and the second try
  // goes through.
  await student.route('**/UserRejectCaseRefUpload*', (route) => route.abort(), { times: 1 });
  await cancel();
  await student.getByText('上傳証明失敗').waitFor();
  await button(dialog(student), '確定').click();
  expect(room.record().Status).toBe(99);

  await cancel();
  await button(dialog(student, '提示'), '確定').click();
  await journey.waitForRoute(student, 'ChatRoomHistory');
  expect(room.record()).toMatchObject({ Status: 102, RejectReason: ['搬屋'] });
  expect(room.record().boxes.at(-1)).toMatchObject({ LessonCompleted: 2 });
  await openRoom(student, 'STUDENT', room);
  await student.getByRole('status').getByText('你已取消此個案').waitFor();

  const tutor = await phoneIn(journey, 'TUTOR', room);
  await tutor.getByRole('status').getByText('學生已取消補習').waitFor();
  await openRoute(tutor, 'TutorChatRoomHistoryPage');
  await tutor.getByRole('button', { name: `[CID-${room.ids.CID}]` }).waitFor();
});

it('tells a new tutor the rules and what staff do, and leads to them for help', async () => {
  const room = manualRoom();
  const tutor = await journey.open({
    storage: { ...journey.rememberedLogin('TUTOR', room.ids.TID), ...CHAT_NOTICES_UNSEEN },
  });
  await tutor.getByRole('tab', { name: '對話' }).click();
  await tutor.getByText(`[CID-${room.ids.CID}]`).click();
  await button(tutor, '確定').click();
  await tutor.getByText('此乃「客服配對」個案').waitFor();
  await button(dialog(tutor), '確認').click();
  await button(tutor, '返回').click();

  await tutor.getByText(`[CID-${room.ids.CID}]`).first().click();
  await button(tutor, '其他功能').click();
  await button(dialog(tutor), '聯絡客服').click();
  const calls = () => tutor.evaluate(() => tevrin.calls.map(({ args }) => args.join(' ')));
  // Polled because the call may come some time after the tap; the next line can then read the
  // calls at once.
  await expect.poll(calls).toContainEqual(expect.stringMatching(/whatsapp.*phone=\d+$/));
  expect(await calls()).toContain('tutor 你好Tevrin客服,我有嘢需要尋求協助!');
});

it('takes the place of a running talk when staff take the case over', async () => {
  const room = journey.scene.roomAt('talking');
  const student = await phoneIn(journey, 'STUDENT', room);
  const { CID, TID } = room.ids;
  journey.scene.staff.case({ CID, fields: { CaseType: 8 } });
  // The case is changed before the notice goes out, so a phone that reads the case on getting the
  // notice finds it already taken over.
  journey.scene.staff.notice({ CID, TID, Message: '客服已跟進' });
  await said(student, /客服專員代你與導師聯絡/).waitFor();
  expect(await composer(student).count()).toBe(0);
});
