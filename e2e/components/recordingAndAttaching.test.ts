/*
 * Tries recording, picking files and playing clips in the app's gallery, with a microphone that
 * the browser makes up. The gallery writes what the chooser hands over as a tag and a blob
 * address, and the picture tests load that address inside the page to inspect the result. Clips
 * are made to repeat where a test has to see them playing, and are then allowed to end.
 */
import type { Page } from 'playwright-core';
import { describe, expect, it } from 'vitest';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { answer, clipTimeFrom, pickFile, tap } from '../support/steps';

/** The browser's microphone hears a beep every second, and the user allows it. */
const journey = startJourneys(WITH_MICROPHONE);

/**
 * The query is added to the gallery's address, for instance to have a permission refused. Dialogs
 * are looked for on the phone, as they lie outside the section.
 */
const openGallery = async (section: string, query = '') => {
  const phone = await journey.open({ path: `?gallery${query}` });
  return { phone, section: phone.getByRole('region', { name: section }) };
};

/**
 * Makes clips repeat, so that they are still playing when a slow machine looks. Call the returned function to let them
 * end.
 */
const keepClipsPlaying = async (phone: Page) => {
  // A handle leaves the list in the page, so the function returned below can reach the same clips
  // later.
  const clips = await phone.evaluateHandle(() => {
    const started: HTMLMediaElement[] = [];
    const { play } = HTMLMediaElement.prototype;
    // A plain function, because it needs the clip on which play was called as its "this". It
    // catches clips started from now on, so it must be in place before the test presses play.
    HTMLMediaElement.prototype.play = function () {
      started.push(Object.assign(this, { loop: true }));
      return play.call(this);
    };
    return started;
  });
  return () =>
    clips.evaluate((started) => {
      // Without the loop, a clip plays its current round to the end and then reports that it has
      // ended.
      for (const clip of started) clip.loop = false;
    });
};

/** Adds a place to a JPEG picture, in the segment in which a camera writes it. */
const withPlace = (picture: Buffer): Buffer => {
  // "Exif" and two zero bytes open such a segment. The place follows as plain text, so a test can
  // search the bytes for it.
  const place = Buffer.from('Exif\0\0 22.3193 N 114.1694 E');
  // The marker ff e1 is followed by a length of two bytes that counts itself too. Here 27 bytes of
  // content give 29. The high byte is fixed at 0, so the length must stay below 256.
  const head = Buffer.from([0xff, 0xe1, 0, place.length + 2]);
  // The first two bytes of a JPEG mark its start and must stay in front, so the segment goes right
  // after them.
  return Buffer.concat([picture.subarray(0, 2), head, place, picture.subarray(2)]);
};

describe('the media chooser', () => {
  it('records a clip, plays it and hands it over once, with the tag it was opened with', async () => {
    const { phone, section } = await openGallery('選擇媒體與檢視');
    await button(section, '所有來源').click();
    await button(phone, '錄音').click();
    const panel = phone.getByRole('dialog', { name: '錄音' });
    // A second quick press must not end the recording that the first one began.
    await button(panel, '錄音').dblclick();
    await panel.getByText(clipTimeFrom(1)).waitFor();
    await button(panel, '暫停').click();
    await button(panel, '繼續錄音').click();
    await button(panel, '停止').click();
    const letClipsEnd = await keepClipsPlaying(phone);
    await button(panel, '播放').click();
    await panel.getByText('播放中').waitFor();
    await letClipsEnd();
    await panel.getByText('已錄音').waitFor();
    // Pressed twice as well, to check that the clip is still handed over and the panel closes.
    await button(panel, '上傳').dblclick();
    await section.getByText(/^已選擇：AUDIO blob:/).waitFor();
    await panel.waitFor({ state: 'hidden' });
  });

  it('hands over nothing of a recording that was deleted or closed', async () => {
    const { phone, section } = await openGallery('選擇媒體與檢視');
    const panel = phone.getByRole('dialog', { name: '錄音' });
    const record = async () => {
      await button(panel, '錄音').click();
      await panel.getByText(clipTimeFrom(1)).waitFor();
    };
    await button(section, '所有來源').click();
    await button(phone, '錄音').click();
    await record();
    await button(panel, '停止').click();
    await button(panel, '刪除').click();
    await panel.getByText('0:00').waitFor();
    await record();
    await button(panel, '關閉').click();
    await panel.waitFor({ state: 'hidden' });
    // Neither the deleted clip nor the one cut off by closing the panel has been handed over.
    await section.getByText('已選擇：未有').waitFor();

    await button(section, '所有來源').click();
    await button(phone, '錄音').click();
    // A panel that is opened again starts from zero, with nothing left of the recording that was
    // closed.
    await panel.getByText('0:00').waitFor();
    await button(panel, '錄音').waitFor();
  });

  it('takes a photo, and comes back when a file is refused', async () => {
    const { phone, section } = await openGallery('選擇媒體與檢視');
    await button(section, '所有來源').click();
    await pickFile(phone, '從檔案中選取', 'notes.txt', '');
    const refusal = phone.getByRole('dialog', { name: '錯誤' });
    await button(refusal, '確認').click();
    // The chooser is not opened again here: it must have come back by itself after the refusal.
    await pickFile(phone, '從相片圖庫中選取', 'photo.jpg', 'image/jpeg');
    // The tag says AUDIO even for a photo, because it is the one the chooser was opened with and
    // does not depend on the file.
    await section.getByText(/^已選擇：AUDIO blob:/).waitFor();
    await phone.getByRole('dialog').waitFor({ state: 'hidden' });
  });

  it('hands over pictures that no longer tell where they were taken, and refuses what is none', async () => {
    const { phone, section } = await openGallery('選擇媒體與檢視');
    const photo = withPlace(await phone.screenshot({ type: 'jpeg' }));
    for (const source of ['拍照', '從相片圖庫中選取', '從檔案中選取']) {
      const before = await section.getByText(/^已選擇：/).innerText();
      await button(section, '所有來源').click();
      await pickFile(phone, source, 'photo.jpg', 'image/jpeg', photo);
      // From the second source on, a choice is already shown. The text has to change first, or the
      // picture of the source before would be checked again.
      await expect.poll(() => section.getByText(/^已選擇：/).innerText()).not.toBe(before);
      const chosen = await section.getByText(/^已選擇：/).evaluate(async ({ textContent }) => {
        // The text reads like "已選擇：AUDIO blob:…", so the part after the first space is the
        // address. It is loaded inside the page, because a blob address belongs to the page that
        // made it.
        const picture = await (await fetch(textContent?.split(' ')[1] ?? '')).blob();
        return {
          type: picture.type,
          width: (await createImageBitmap(picture)).width,
          bytes: await picture.text(),
        };
      });
      // The width shows that the picture is still whole after its place was removed. The source is
      // named if the check fails.
      expect(chosen, source).toMatchObject({ type: 'image/jpeg', width: 375 });
      expect(chosen.bytes).not.toContain('22.3193');
    }
    await button(section, '所有來源').click();
    // The name and type promise a JPEG, but the content is none, so it can be refused only once it
    // is read.
    await pickFile(phone, '從相片圖庫中選取', 'photo.jpg', 'image/jpeg', Buffer.from('no picture'));
    await answer(phone, '未能讀取所選的檔案', '確認');
    await button(phone, '從相片圖庫中選取').waitFor();
  });

  it('leaves what is transparent in a picture transparent', async () => {
    const { phone, section } = await openGallery('選擇媒體與檢視');
    const clear = 'UklGRhoAAABXRUJQVlA4TA0AAAAvAAAAEAcQERGIiP4HAA==';
    await button(section, '所有來源').click();
    await pickFile(phone, '從相片圖庫中選取', 'clear.webp', 'image/webp', Buffer.from(clear, 'base64'));
    const chosen = await section.getByText(/^已選擇：.*blob:/).evaluate(async ({ textContent }) => {
      const picture = await createImageBitmap(await (await fetch(textContent?.split(' ')[1] ?? '')).blob());
      const pen = new OffscreenCanvas(1, 1).getContext('2d');
      // Draws the result on an empty canvas of one pixel, whose colour and opacity can then be
      // read.
      pen?.drawImage(picture, 0, 0);
      return [...(pen?.getImageData(0, 0, 1, 1).data ?? [])];
    });
    // The fourth number is the opacity. A picture turned into a JPEG on the way would be opaque
    // and give 255 there.
    expect(chosen).toEqual([0, 0, 0, 0]);
  });

  // Each row has the permission to refuse, the source to press and any further presses. The
  // microphone needs a second 錄音, the one in the panel that the first opens.
  it.each([
    ['camera', '拍照', []],
    ['microphone', '錄音', ['錄音']],
  ])('shows the way to the settings when the %s is refused', async (permission, source, more) => {
    const { phone, section } = await openGallery('選擇媒體與檢視', `&refuse=${permission}`);
    await button(section, '所有來源').click();
    await tap(phone, source, ...more, '前往設定');
    // The chooser must still be there after the way to the settings was taken.
    await button(phone, source).waitFor();
    expect(await phone.evaluate(() => tevrin.calls.map(({ operation }) => operation))).toContain(
      'openAppSettings',
    );
  });
});

describe('voice messages', () => {
  it('are sent, but not when they are cancelled, and play one at a time', async () => {
    const { phone, section } = await openGallery('語音訊息');
    const messages = section.getByRole('listitem');
    const record = async () => {
      await button(section, '開始錄音').click();
      await section.getByText(clipTimeFrom(2)).waitFor();
    };
    await record();
    await button(section, '取消錄音').click();
    await record();
    await button(section, '傳送錄音').dblclick();
    // The list starts with one message, so the first one sent is at index 1.
    await messages.nth(1).waitFor();
    await record();
    await button(section, '傳送錄音').click();
    await messages.nth(2).waitFor();
    // One message from the start and two sent ones make three. The cancelled recording and the
    // second press of the double click have added none.
    expect(await messages.count()).toBe(3);

    const letClipsEnd = await keepClipsPlaying(phone);
    await button(messages.nth(1), '播放').click();
    await button(messages.nth(1), '暫停').waitFor();
    await button(messages.nth(2), '播放').click();
    await button(messages.nth(2), '暫停').waitFor();
    // Starting the second clip must stop the first, whose button then offers to play again.
    await button(messages.nth(1), '播放').waitFor();
    await letClipsEnd();
    // When the clip has ended, its message shows the full length again and can be played anew.
    await messages.nth(2).getByText(clipTimeFrom(2)).waitFor();
    await button(messages.nth(2), '播放').waitFor();
  });
});
