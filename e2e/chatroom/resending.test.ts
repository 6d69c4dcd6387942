/*
 * Checks that a photo or recording that failed to go out survives a restart of the app and reaches
 * the room once. Both kinds run through the same steps: lose the request, reload, try again, and
 * reload once more before the reply. Since the files live in the page's memory, keepFiles has to
 * run before each reload.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { clipTimeFrom, pickFile } from '../support/steps';
import { conversation, mark, openRoom, phoneIn } from './rooms';

const journey = startJourneys(WITH_MICROPHONE);

/** Puts the files themselves into the storage, since a browser forgets them at a reload, unlike most phones. */
const keepFiles = (phone: Page) =>
  phone.evaluate(async () => {
    for (const [key, text] of Object.entries(localStorage)) {
      let kept: string = text;
      // An address ends at a quote or a backslash, because the stored text is JSON and may hold
      // further JSON with escaped quotes.
      for (const [address] of text.matchAll(/blob:[^"\\]+/g)) {
        const file = await (await fetch(address)).blob();
        const content = await new Promise<string>((read) => {
          const reader = new FileReader();
          reader.onload = () => read(String(reader.result));
          reader.readAsDataURL(file);
        });
        kept = kept.replaceAll(address, content);
      }
      // Writes back only entries in which an address was replaced.
      if (kept !== text) localStorage.setItem(key, kept);
    }
  });

it.each([
  {
    kind: 'photo',
    async send(phone: Page) {
      await button(phone, '更多訊息功能').click();
      await pickFile(phone, '相片', 'a.png', 'image/png');
    },
  },
  {
    kind: 'recording',
    async send(phone: Page) {
      await button(phone, '錄音').click();
      // Waits until the clip counts one second, so that there is something to send.
      await phone.getByText(clipTimeFrom(1)).waitFor();
      await button(phone, '傳送錄音').click();
    },
  },
])(
  'a failed $kind is sent once after a restart, also when the app closes before the reply',
  async ({ send }) => {
    const room = journey.scene.roomAt('talking');
    const before = room.record().messages.length;
    const sent = () => room.record().messages.length - before;
    const student = await phoneIn(journey, 'STUDENT', room);
    const reopen = async () => {
      await keepFiles(student);
      await student.reload();
      // The app has to be up again before the room can be opened.
      await student.getByRole('tab').first().waitFor();
      await openRoom(student, 'STUDENT', room);
      await conversation(student).waitFor();
    };

    journey.scene.next('chat/addChatMessage').cut();
    await send(student);
    await mark(student, '傳送失敗').waitFor();
    await reopen();
    await mark(student, '傳送失敗').waitFor();
    expect(sent()).toBe(0);

    // The server gets it now, but the app is closed before the reply.
    const reply = journey.scene.next('chat/addChatMessage').hold();
    await button(student, '重新傳送').click();
    await reply.arrived;
    await reopen();
    // Earlier messages carry such marks too, so the last one is meant. Its state may be any of the
    // three, depending on how far the other side has got.
    await mark(student, '已傳送').or(mark(student, '已送達')).or(mark(student, '已讀')).last().waitFor();
    // One message and no failure mark: after the restart the app has to recognise its message in
    // the room instead of sending it again.
    expect([await mark(student, '傳送失敗').count(), sent()]).toEqual([0, 1]);
  },
);
