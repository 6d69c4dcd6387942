import type { RoomScene } from '@local-server/scene';
import type { Locator, Page } from 'playwright-core';
import { CaseType } from '@/net/records';
import type { startJourneys } from '../support/journey';
import { button } from '../support/phone';

type Journey = ReturnType<typeof startJourneys>;
type InRoom = Pick<RoomScene, 'ids' | 'record'>;

/** Opens a room on a phone, or turns the open one to it, as a notification does. */
export const enter = async (phone: Page, side: 'STUDENT' | 'TUTOR', room: InRoom) => {
  const { CID, SID, TID } = room.ids;
  const kind = room.record().CaseType === CaseType.manual ? 'Manual' : '';
  const [route, params] =
    side === 'TUTOR'
      ? (['HistoryChatroom', { caseId: CID, tutorId: TID, studentId: SID, isSkipTnC: true }] as const)
      : (['Chatroom', { caseId: CID, TID }] as const);
  await phone.evaluate(([name, given]) => tevrin.open(name, given), [route + kind, params] as const);
};

export const conversation = (phone: Page): Locator => phone.getByLabel('對話內容');

/** The phone of one side, logged in and showing the room. */
export const phoneIn = async (journey: Journey, side: 'STUDENT' | 'TUTOR', room: InRoom): Promise<Page> => {
  const { CID, SID, TID } = room.ids;
  const phone = await journey.open({
    storage: {
      ...journey.rememberedLogin(side, side === 'TUTOR' ? TID : SID),
      [`TUTOR_14_DAYS_UPDATE_${CID}`]: true,
    },
  });
  await phone.waitForFunction(() => ![undefined, 'LoadingPage'].includes(globalThis.tevrin?.currentRoute()));
  await enter(phone, side, room);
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

export const dialog = (phone: Page, name?: string | RegExp): Locator => phone.getByRole('dialog', { name });

export const choose = async (
  phone: Page,
  source: Locator,
  name: string,
  mimeType: string,
  buffer: Buffer = Buffer.from('content'),
) => {
  const chooser = phone.waitForEvent('filechooser');
  await source.click();
  await (await chooser).setFiles({ name, mimeType, buffer });
};

export const timesAsked = (journey: Journey, service: string): number =>
  journey.asked().filter((name) => name === service).length;

/** Pays by FPS on the open payment page, which then closes. */
export const payByTransfer = async (student: Page): Promise<void> => {
  await button(student, '轉數快').click();
  await button(student, '確定').click();
  await button(student, '上傳收據').click();
  await choose(student, button(student, '從相片圖庫中選取'), 'receipt.png', 'image/png');
  await student.getByText('上傳成功').waitFor();
  await button(student, '確認').click();
};

export const cancelPaidLessons = async (student: Page, taken: number, reason?: string): Promise<void> => {
  await button(student, '其他功能').click();
  await button(student, '取消補習').click();
  await student.getByRole('radio', { name: `${taken}堂` }).click();
  await button(dialog(student), '確認').click();
  await choose(student, button(student, '從相片圖庫中選取'), 'proof.png', 'image/png');
  if (reason) await student.getByRole('textbox', { name: '請輸入取消原因' }).fill(reason);
  await button(dialog(student), '確認').click();
  await button(dialog(student), '確定').click();
};
