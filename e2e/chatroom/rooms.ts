import type { RoomScene } from '@local-server/scene';
import type { Locator, Page } from 'playwright-core';
import { CaseType } from '@/data/caseKinds';
import type { Journey } from '../support/journey';
import { button, type PhoneOptions } from '../support/phone';
import { dialog, openRoute, pickPhoto, pickReceipt } from '../support/steps';

type InRoom = Pick<RoomScene, 'ids' | 'record'>;

/** Opens a chatroom. If one is open already, its page changes to this one, as after a notification. */
export const openRoom = async (phone: Page, side: 'STUDENT' | 'TUTOR', room: InRoom) => {
  const { CID, SID, TID } = room.ids;
  const kind = room.record().CaseType === CaseType.manual ? 'Manual' : '';
  const [route, params] =
    side === 'TUTOR'
      ? (['HistoryChatroom', { caseId: CID, tutorId: TID, studentId: SID, isSkipTnC: true }] as const)
      : (['Chatroom', { caseId: CID, TID }] as const);
  await openRoute(phone, route + kind, params);
};

export const conversation = (phone: Page): Locator => phone.getByLabel('對話內容');

/** Opens the phone of the student or the tutor, and the chatroom, whatever it shows first. */
export const enter = async (
  journey: Journey,
  side: 'STUDENT' | 'TUTOR',
  room: InRoom,
  options?: PhoneOptions,
) => {
  const phone = await journey.openAs(side, side === 'TUTOR' ? room.ids.TID : room.ids.SID, options);
  await openRoom(phone, side, room);
  return phone;
};

/** Opens the phone of the student or the tutor, and waits for the messages in the chatroom. */
export const phoneIn = async (journey: Journey, side: 'STUDENT' | 'TUTOR', room: InRoom): Promise<Page> => {
  const phone = await enter(journey, side, room, {
    storage: { [`TUTOR_14_DAYS_UPDATE_${room.ids.CID}`]: true },
  });
  await conversation(phone).waitFor();
  return phone;
};

export const bothPhones = (journey: Journey, room: InRoom): Promise<[student: Page, tutor: Page]> =>
  Promise.all([phoneIn(journey, 'STUDENT', room), phoneIn(journey, 'TUTOR', room)]);

export const composer = (phone: Page): Locator => phone.getByRole('textbox', { name: '輸入訊息' });

export const write = async (phone: Page, text: string): Promise<void> => {
  await composer(phone).fill(text);
  await button(phone, '傳送').click();
};

export const said = (phone: Page, text: string | RegExp): Locator => conversation(phone).getByText(text);

export const mark = (phone: Page, name: string): Locator => conversation(phone).getByRole('img', { name });

/** Pays by FPS on the open payment page. The page then closes. */
export const payByTransfer = async (student: Page): Promise<void> => {
  await button(student, '轉數快').click();
  await button(student, '確定').click();
  await pickReceipt(student);
  await student.getByText('上傳成功').waitFor();
  await button(student, '確認').click();
};

export const cancelPaidLessons = async (student: Page, taken: number, reason?: string): Promise<void> => {
  await button(student, '其他功能').click();
  await button(student, '取消補習').click();
  await student.getByRole('radio', { name: `${taken}堂` }).click();
  await button(dialog(student), '確認').click();
  await pickPhoto(student);
  if (reason) await student.getByRole('textbox', { name: '請輸入取消原因' }).fill(reason);
  await button(dialog(student), '確認').click();
  await button(dialog(student), '確定').click();
};
