/*
 * Ends cases from the student's side, by cancelling or complaining, and checks the wording on the
 * phone against the status, the reasons and the wallets on the server. Time matters in several
 * tests, because ageing a case passes the prepaid money on to the tutor and so changes what can be
 * refunded. Others interrupt the flow with a failed upload, a refusal or a cancelled sheet, and
 * check what is kept for the next try.
 */
import { accountOf } from '@local-server/world';
import { expect, it } from 'vitest';
import { CaseType } from '@/data/caseKinds';
import { enter, openRoom } from '../chatroom/rooms';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { dialog, select, tap } from '../support/steps';

const journey = startJourneys();
const { sent } = journey;

it('a student cancels a paid case with a proof, once its upload succeeds', async () => {
  const room = journey.scene.roomAt('matched');
  const phone = await enter(journey, 'STUDENT', room);
  const cancel = async () => {
    await button(phone, '其他功能').click();
    await button(phone, '取消補習').click();
    await select(phone, '2堂');
    // The wait starts before the tap that opens the chooser and is awaited after it; started
    // later, it could miss the event.
    const chooser = phone.waitForEvent('filechooser');
    await button(phone, '從相片圖庫中選取').click();
    await (await chooser).setFiles({
      name: 'proof.png',
      mimeType: 'image/png',
      buffer: await phone.screenshot(),
    });
    await phone.getByLabel('請輸入取消原因').fill('要搬屋');
    await button(phone, '確認').click();
    // Two lessons of 375 each.
    await phone.getByText('已上課堂學費：$750').waitFor();
    await button(phone, '確定').click();
  };
  // Aborts one upload only, so the second run of the same steps gets through.
  await phone.route(/UserRejectCaseRefUpload/, (upload) => upload.abort(), { times: 1 });
  await cancel();
  await phone.getByText('上傳証明失敗').waitFor();
  await button(phone, '確定').click();
  // A failed upload must leave the case matched. The single request expected further down confirms
  // that the first run never sent the cancellation.
  expect(room.record().Status).toBe(99);

  await cancel();
  await phone.getByText('已取消補習').last().waitFor();
  expect(room.record()).toMatchObject({ Status: 102, RejectReason: ['要搬屋'] });
  expect(sent('studentRejectCase')).toMatchObject([{ LessonCompleted: 2 }]);
  expect([...journey.server.world.files.keys()].join()).toContain(`rejections/${room.ids.CID}/`);
});

it('a student who cancels before the first lesson gets everything back, and needs no proof', async () => {
  const room = journey.scene.roomAt('matched');
  const { balance } = room.student.wallet();
  const phone = await enter(journey, 'STUDENT', room);
  await button(phone, '其他功能').click();
  await button(phone, '取消補習').click();
  await phone.getByRole('radio', { name: '0堂', checked: true }).waitFor();
  await button(phone, '確認').click();
  await phone.getByLabel('請輸入取消原因').fill('要搬屋');
  await button(phone, '確認').click();
  await phone.getByText('已上課堂學費：$0').waitFor();
  await button(phone, '確定').click();
  await phone.getByText('已取消補習').last().waitFor();
  // Both prepaid lessons come back, 2 × 375 = 750, and the tutor's wallet has no row for this
  // case.
  expect(room.student.wallet().balance - balance).toBe(750);
  expect(room.tutor.wallet().rows.filter(({ CID }) => CID === room.ids.CID)).toEqual([]);
});

it('a closed chat promises a refund only if the lessons ended before their money was the tutor’s', async () => {
  const [late, early] = [journey.scene.roomAt('matched'), journey.scene.roomAt('matched')];
  const age = ({ ids }: typeof late) => journey.scene.staff.age({ CID: ids.CID, hours: 24 * 24 });
  // The order makes the difference: the first case ages before it is cancelled, the second after.
  // Both end with one lesson held and the same age, so only the moment of the cancellation can
  // explain the different texts.
  age(late);
  for (const { student } of [late, early]) student.cancels({ LessonCompleted: 1 });
  age(early);

  const student = await enter(journey, 'STUDENT', late);
  await student.getByText(/首兩堂學費已轉交導師，不會自動退款/).waitFor();
  await openRoom(student, 'STUDENT', early);
  await student.getByText(/如有未上的課堂，學費會退回你的錢包/).waitFor();
  const tutor = await enter(journey, 'TUTOR', late);
  await tutor.getByText(/已上課堂：1堂/).waitFor();
  // The tutor's chat must not carry the sentences about money that are meant for the student. The
  // wait before it ensures that the closing message is there.
  expect(await tutor.getByText(/薪金按已上堂數計算|首兩堂學費已轉交導師/).count()).toBe(0);
});

it('a student who gives up a course while it is being renewed is told of the refund', async () => {
  const room = journey.scene.roomAt('matched', { CaseType: CaseType.shortTermCourse, SID: 1002 });
  room.student.renews();
  const phone = await enter(journey, 'STUDENT', room);
  await tap(phone, '其他功能', '取消補習', '確認', '導師未能配合要求', '確認');
  await phone.getByText(/如有未上的課堂，學費會退回你的錢包/).waitFor();
  // Four lessons of 375. The whole balance is compared, so any money that this student held
  // beforehand would upset the sum.
  expect(room.student.wallet().balance).toBe(1500);
});

it('a student who counts fewer lessons than the tutor has signed reads that staff check the refund', async () => {
  const room = journey.scene.roomAt('matched', { CaseType: CaseType.shortTermCourse });
  journey.scene.staff.age({ CID: room.ids.CID, hours: 17 * 24 });
  room.tutor.signs();
  const phone = await enter(journey, 'STUDENT', room);
  await tap(phone, '其他功能', '投訴導師', '導師缺席或遲到', '確認');
  await select(phone, '1堂');
  await button(phone, '確定').click();
  await phone.getByText(/已收到你的投訴.*客服核實後，會把應退的學費存入你的錢包/s).waitFor();
  // The student admits one of four lessons, so 3 × 375 = 1125 is to be returned, although the
  // tutor has signed for more.
  expect(room.student.wallet().rows.at(-1)).toMatchObject({ Action: 'RF', Amount: 1125, Status: 0 });
});

it('a complaint carries only the reason that the student stayed with', async () => {
  const room = journey.scene.roomAt('matched');
  const phone = await enter(journey, 'STUDENT', room);
  await button(phone, '其他功能').click();
  await button(phone, '投訴導師').click();
  await button(phone, '導師態度欠佳').click();
  await button(phone, '確認').click();
  // Cancelling the count leads back to the reasons, where the second choice must replace the first
  // instead of joining it.
  await button(dialog(phone, '已上堂數'), '取消').click();
  await button(phone, '導師缺席或遲到').click();
  await button(phone, '確認').click();
  await select(phone, '0堂');
  await button(phone, '確定').click();
  await expect
    .poll(() => sent('studentRejectCase'))
    .toMatchObject([{ HasComplain: true, RejectReason: ['導師缺席或遲到'], LessonCompleted: 0 }]);
});

it('a student is warned of a banned tutor and cancels in their own words', async () => {
  const room = journey.scene.roomAt('talking');
  // Set on the server before the phone enters, so the room is already read with the ban in place.
  Object.assign(accountOf(journey.server.world, room.ids.TID, 'TUTOR') ?? {}, { BanInfo: { Banned: true } });
  const phone = await enter(journey, 'STUDENT', room);
  const openReasons = () => button(dialog(phone, '溫馨提示'), '取消補習').click();
  await openReasons();
  await dialog(phone, '取消原因').waitFor();
  // Closing the reasons must bring the warning back, since openReasons starts from it again.
  await phone.keyboard.press('Escape');
  await openReasons();
  await phone.getByRole('checkbox', { name: '其他' }).click();
  await dialog(phone, '取消原因').getByRole('textbox').fill('導師已被停用');
  journey.scene.next('case/studentRejectCase').answer(-1304);
  await button(phone, '確認').click();
  await button(phone, '確定').click();
  await openReasons();
  // Confirms without ticking or typing anything again; the reason must have outlived the refusal.
  await button(phone, '確認').click();
  // The function itself is passed, so that each try reads a fresh record.
  await expect.poll(room.record).toMatchObject({ Status: 102, RejectReason: ['導師已被停用'] });
  await button(phone, '確定').click();
  await journey.waitForRoute(phone, 'ChatRoomHistory');
});

it('a reason in the own words is still there after a refusal', async () => {
  const room = journey.scene.roomAt('talking');
  const phone = await enter(journey, 'STUDENT', room);
  const openReasons = async () => {
    await button(phone, '其他功能').click();
    await button(phone, '取消補習').click();
  };
  await openReasons();
  await phone.getByRole('checkbox', { name: '其他' }).click();
  await dialog(phone, '取消原因').getByRole('textbox').fill('要搬屋');
  journey.scene.next('case/studentRejectCase').answer(-1304);
  await button(phone, '確認').click();
  await button(phone, '確定').click();
  // The sheet is reached through the menu this time, and again nothing is filled in before
  // confirming.
  await openReasons();
  await button(phone, '確認').click();
  await expect.poll(room.record).toMatchObject({ Status: 102, RejectReason: ['要搬屋'] });
});
