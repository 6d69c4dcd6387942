/*
 * Plays conversations between a student's and a tutor's browser page and a local server, and
 * compares what the pages show with what the server has recorded. Tests share one journey but make
 * their own rooms in its scene, and act through the pages, through the scene, or through a push
 * sent straight to the server. Faults and held replies are set up with journey.scene.next before
 * the step that sends the request, since they apply to a request still to come. A 'talking' room
 * starts with three messages, so what a test adds begins at index 3.
 */
import { describe, expect, it } from 'vitest';
import type { UserType } from '@/session/types';
import { settle } from '../everyPage/visit';
import { WITH_MICROPHONE } from '../support/browser';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import {
  answer,
  bringApp,
  clipTimeFrom,
  dialog,
  holdDrawing,
  openRoute,
  pickFile,
  tap,
} from '../support/steps';
import { readToast } from '../support/toasts';
import { bothPhones, composer, conversation, mark, openRoom, phoneIn, said, write } from './rooms';

/**
 * The microphone is needed by the tests that press 錄音; the others run with it unused.
 */
const journey = startJourneys(WITH_MICROPHONE);

/**
 * Sends a push without touching any record, so a test can give the phone news that differs from
 * what the server holds. A test that wants both changes the record itself first.
 */
const pushStatus = (Type: UserType, ID: number, resMsg: { CID: number; Status: number }) =>
  fetch(`http://localhost:${journey.server.port}/control/push`, {
    method: 'POST',
    body: JSON.stringify({ ID, Type, service: 'systemMessage', resMsg }),
  });

describe('talking in a chatroom', () => {
  it('brings each message once and in order, whatever the line does', async () => {
    const room = journey.scene.roomAt('talking', { CaseType: 0 });
    // Skips the three messages the room starts with, which leaves those of this test in the order
    // in which the server stored them.
    const texts = () =>
      room
        .record()
        .messages.slice(3)
        .map(({ Message }) => Message);
    const [student, tutor] = await bothPhones(journey, room);

    await composer(student).fill('星期六得唔得？');
    // Two quick taps must send one message. The list of texts at the end would hold this one twice
    // if both taps counted.
    await doubleTap(button(student, '傳送'));
    await said(tutor, '星期六得唔得？').waitFor();
    // Wait until the first message is through before setting up faults, or they could hit this
    // message instead of the next one.
    await mark(student, '已傳送').waitFor();

    // The server gets the message, but its reply is lost, and so are the two loads that would show it.
    journey.scene.next('chat/addChatMessage').actThenCut();
    for (let reading = 0; reading < 2; reading++) journey.scene.next('chat/getChatMessage').answer(-1);
    await write(student, '下晝都可以');
    // The server already has this text, so sending it again must not store it a second time.
    await button(student, '重新傳送').click();
    // A missing failure mark could also mean that the message is still being sent, so the spinner
    // has to go as well before the next step.
    await expect.poll(() => mark(student, '傳送失敗').count()).toBe(0);
    await conversation(student).getByRole('progressbar').waitFor({ state: 'detached' });

    // Cuts the student off from the server's side and leaves the tutor connected. What the tutor
    // says next can reach the student only after the phone has found its way back.
    for (const connection of journey.server.world.connections)
      if (connection.caller?.Type === 'STUDENT') connection.close();
    room.tutor.says('你斷線時講嘅');
    await said(student, '你斷線時講嘅').waitFor();
    await write(student, '等緊網絡');
    await said(tutor, '等緊網絡').waitFor();
    await expect.poll(() => mark(student, '傳送失敗').count()).toBe(0);
    // The third read mark, at index 2, shows that all three messages of the student have been read
    // by the tutor.
    await mark(student, '已讀').nth(2).waitFor();
    expect(texts()).toEqual(['星期六得唔得？', '下晝都可以', '你斷線時講嘅', '等緊網絡']);
    // The count shows doubles on the page that the server's list can not reveal, such as a message
    // drawn both from the phone's own copy and from the history.
    for (const text of texts()) expect(await said(student, `${text}`).count()).toBe(1);
    expect(await said(tutor, /星期六得唔得|下晝都可以|等緊網絡/).count()).toBe(3);
  });

  it('lets days through before the match, and after it all but a whole phone number', async () => {
    const room = journey.scene.roomAt('accepted');
    const [student, tutor] = await bothPhones(journey, room);
    // Five numerals in a row, but Chinese ones that name weekdays. They must not be masked as a
    // phone number would be.
    const days = '我星期一二三四五都可以';
    await write(tutor, days);
    await said(student, days).waitFor();
    await write(student, '門口密碼2305');
    // Before the match even a short number is masked up to its last digit: 2305 becomes ***5.
    await said(tutor, '門口密碼***5').waitFor();
    room.student.pays();
    // Nothing is sent again here. The message that the tutor saw masked has to show in full once
    // the student has paid.
    await said(tutor, '門口密碼2305').waitFor();
    await write(student, '改咗做2405，電話9123 4567');
    // After the match 2405 stays, but a whole phone number is still masked. The nine characters of
    // "9123 4567", space included, become six stars and the last three digits.
    await said(tutor, '改咗做2405，電話******567').waitFor();
    expect(journey.sent('updateAccount')).toEqual([]);
  });

  it('holds a text while the line is down, and shows one that failed after the room was left', async () => {
    const room = journey.scene.roomAt('talking');
    const student = await phoneIn(journey, 'STUDENT', room);
    // The spinner is awaited while the line is still down, which shows that the text is held and
    // not given up. The line is back when the callback ends.
    await journey.withoutLine(student, async () => {
      await write(student, '好的');
      await conversation(student).getByRole('progressbar').waitFor();
    });
    // Three messages from the start and the one that was held make four, with no press on the
    // resend button.
    await expect.poll(() => room.record().messages.length).toBe(4);
    await conversation(student).getByRole('progressbar').waitFor({ state: 'detached' });
    expect([await said(student, '好的').count(), await mark(student, '傳送失敗').count()]).toEqual([1, 0]);

    // This reply refuses the message. The student leaves at once, so the failure must be kept for
    // the next visit and not only drawn on the page that was open.
    journey.scene.next('chat/addChatMessage').answer(-1132);
    await write(student, '好的');
    await button(student, '返回').click();
    await conversation(student).waitFor({ state: 'detached' });
    await openRoom(student, 'STUDENT', room);
    await mark(student, '傳送失敗').waitFor();
    // Two bubbles with the same text, one stored and one failed, while the server still has four
    // messages.
    expect([await said(student, '好的').count(), room.record().messages.length]).toEqual([2, 4]);
  });

  it('sends a photo whose room was left while it was drawn anew, or tells that it can not be read', async () => {
    const room = journey.scene.roomAt('talking');
    const student = await phoneIn(journey, 'STUDENT', room);
    // Holds the drawing before the photo is picked, leaves the room, and only then lets the
    // drawing go on. The sending, or the failure, therefore happens when no chatroom is on the
    // screen.
    const pickAndLeave = async () => {
      const draw = await holdDrawing(student);
      await button(student, '更多訊息功能').click();
      await pickFile(student, '相片', 'a.png', 'image/png');
      await button(student, '返回').click();
      await conversation(student).waitFor({ state: 'detached' });
      await draw();
    };
    await pickAndLeave();
    await expect.poll(() => room.record().messages.at(-1)?.Image).toBeDefined();

    // A canvas hands over null when it can not make a file. The change lasts for the rest of the
    // test because the page is not loaded again.
    await student.evaluate(() => {
      HTMLCanvasElement.prototype.toBlob = (answer) => answer(null);
    });
    await openRoom(student, 'STUDENT', room);
    await pickAndLeave();
    await readToast(student, '未能讀取所選的檔案');
  });

  it('brings back what was unsent when the phone closed the app, until it is sent or removed', async () => {
    const room = journey.scene.roomAt('talking');
    const texts = () =>
      room
        .record()
        .messages.slice(3)
        .map(({ Message }) => Message);
    const student = await phoneIn(journey, 'STUDENT', room);
    // A reload drops all that the page held in memory, so what shows afterwards was kept in
    // storage or came from the server. The first tab is awaited because the app must have started
    // before a route is opened.
    const reopen = async () => {
      await student.reload();
      await student.getByRole('tab').first().waitFor();
      await openRoom(student, 'STUDENT', room);
      await conversation(student).waitFor();
    };
    await write(student, '好的');
    await mark(student, '已傳送').waitFor();
    journey.scene.next('chat/addChatMessage').answer(-1132);
    // The same text as the message just sent. The failed one must be kept beside it, not taken for
    // a copy of it.
    await write(student, '好的');
    await mark(student, '傳送失敗').waitFor();
    // The server gets this one, but the app is closed before the reply.
    const reply = journey.scene.next('chat/addChatMessage').hold();
    await write(student, '下晝都可以');
    await reply.arrived;

    await reopen();
    await mark(student, '傳送失敗').waitFor();
    expect([await said(student, '好的').count(), await said(student, '下晝都可以').count()]).toEqual([2, 1]);
    await button(student, '重新傳送').click();
    // The failed 好的 goes last: the server had stored 下晝都可以 before the reload, and got this one
    // only when it was sent again.
    await expect.poll(texts).toEqual(['好的', '下晝都可以', '好的']);
    await expect.poll(() => mark(student, '傳送失敗').count()).toBe(0);

    journey.scene.next('chat/addChatMessage').answer(-1132);
    await write(student, '唔使喇');
    await reopen();
    // A reply to the visit before must not bring back what is removed now.
    const late = journey.scene.next('chat/addChatMessage').hold();
    await write(student, '唔該');
    // The request has reached the server, but its reply is held until the failed message has been
    // removed.
    await late.arrived;
    await button(student, '返回').last().click();
    await conversation(student).waitFor({ state: 'detached' });
    await openRoom(student, 'STUDENT', room);
    await mark(student, '已傳送').last().waitFor();
    await button(student, '刪除').click();
    await answer(student, '刪除這則未能傳送的訊息', '刪除');
    await said(student, '唔使喇').waitFor({ state: 'detached' });
    late.release();
    // Gives the late reply time to do its work before the reload. Without this pause the test
    // could pass because the reply had not been handled yet.
    await settle(student);
    await reopen();
    expect(await mark(student, '傳送失敗').count()).toBe(0);
    // The four are 好的, 下晝都可以, 好的 and 唔該. The removed 唔使喇 was refused and never stored.
    expect(texts()).toHaveLength(4);
  });

  it('still shows a photo that was on its way when the phone closed the app, until it is removed', async () => {
    const room = journey.scene.roomAt('talking');
    const student = await phoneIn(journey, 'STUDENT', room);
    // Holds the request that comes before the upload, so the photo is still on its way when the
    // page is reloaded.
    const upload = journey.scene.next('chat/getAWSPushRequest').hold();
    await button(student, '更多訊息功能').click();
    await pickFile(student, '相片', 'a.png', 'image/png');
    await upload.arrived;
    await student.reload();
    await student.getByRole('tab').first().waitFor();
    await openRoom(student, 'STUDENT', room);
    // Looks inside the conversation, because the menu for attaching has an entry of the same name.
    await button(conversation(student), '相片').waitFor();
    // A browser forgets the file, as a phone may.
    await button(student, '重新傳送').click();
    await mark(student, '傳送失敗').waitFor();
    await button(student, '刪除').click();
    await answer(student, '刪除這則未能傳送的訊息', '刪除');
    await mark(student, '傳送失敗').waitFor({ state: 'detached' });
    expect(room.record().messages).toHaveLength(3);
  });

  it('sends photos, documents and recordings, and marks one whose upload fails', async () => {
    const room = journey.scene.roomAt('talking');
    const [student, tutor] = await bothPhones(journey, room);
    const picture = await student.screenshot();
    await button(student, '更多訊息功能').click();
    await button(student, '打招呼').click();
    // The greeting is put into the input and not sent, so it can still be changed; here it is
    // cleared.
    expect(await composer(student).inputValue()).toContain('補習安排');
    await composer(student).clear();

    // Breaks one upload and lets later ones through. The record must stay at three, as a message
    // may be stored only after its file has arrived.
    await student.route('**/objects/**', (route) => route.abort(), { times: 1 });
    await pickFile(student, '相片', 'a.png', 'image/png', picture);
    await mark(student, '傳送失敗').waitFor();
    expect(room.record().messages).toHaveLength(3);

    // This time an earlier request is lost. Nobody presses resend, yet the photo must reach the
    // tutor, so the app has to ask again by itself.
    journey.scene.next('chat/getAWSPushRequest').cut();
    await pickFile(student, '相片', 'a.png', 'image/png', picture);
    await button(conversation(tutor), '相片').waitFor();
    await pickFile(student, 'PDF 檔案', '測驗卷.pdf', 'application/pdf');
    await button(tutor, '測驗卷.pdf').waitFor();
    await button(student, '錄音').click();
    await student.getByText(clipTimeFrom(1)).waitFor();
    await button(student, '傳送錄音').click();
    await button(tutor, '播放').waitFor();
    // Index 3 is the first message after the three from the start, which is the photo. Its address
    // must be one that the tutor can load too, not one local to the student's page.
    expect(room.record().messages[3]?.Image).toMatch(/^http/);
  });

  it('shows who has scrolled up what was just sent', async () => {
    const room = journey.scene.roomAt('talking');
    journey.scene.staff.many({ messages: 100, CID: room.ids.CID });
    const student = await phoneIn(journey, 'STUDENT', room);
    // Reads 0 at the newest message and grows as the reader moves up to older ones.
    const distance = () => conversation(student).evaluate(({ scrollTop }) => scrollTop);
    const scrollUp = async () => {
      await conversation(student).hover();
      await student.mouse.wheel(0, -900);
      // Checks that the list has really moved away from the end. Otherwise the later wait for 0
      // would pass without any scrolling back.
      await expect.poll(distance).toBeGreaterThan(500);
    };
    await scrollUp();
    await write(student, '最後一句');
    await expect.poll(distance).toBe(0);
    await scrollUp();
    await tap(student, '錄音', '傳送錄音');
    await button(student, '播放').waitFor();
    await expect.poll(distance).toBe(0);
  });

  it('tells that a recording has failed, and takes another', async () => {
    const student = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('talking'));
    await student.evaluate(() => {
      const { stop } = MediaRecorder.prototype;
      // Fails once: the first call puts the browser's own stop back before it throws, so the
      // second recording can end normally.
      MediaRecorder.prototype.stop = () => {
        MediaRecorder.prototype.stop = stop;
        throw new Error('The disk is full');
      };
    });
    await button(student, '錄音').click();
    await button(student, '傳送錄音').click();
    await answer(student, '錄音失敗', '確認');
    await button(student, '錄音').click();
    await button(student, '傳送錄音').click();
    await button(student, '播放').waitFor();
  });

  it('keeps contact details apart until the match, and blocks the tutor who sends a number', async () => {
    const room = journey.scene.roomAt('talking');
    const [student, tutor] = await bothPhones(journey, room);

    await write(student, '12345');
    await button(dialog(student, '未能傳送訊息'), '確認').click();
    // The refused text stays in the input, so the student can correct it instead of typing it
    // again.
    expect(await composer(student).inputValue()).toBe('12345');

    await write(tutor, 'call 91234567');
    await button(tutor, '申請解封').waitFor();
    await said(tutor, /請勿交換聯絡方法/).waitFor();
    await said(student, /^call \*+/).waitFor();
    expect(await conversation(student).innerText()).not.toContain('91234567');
    // The server keeps the number as it was written, while the student's page shows stars in its
    // place.
    expect(room.record().messages.slice(3)).toMatchObject([{ Message: 'call 91234567' }]);
    expect(room.tutor.account).toMatchObject({ Block: -3, BlacklistCount: 1, BlockedCID: room.ids.CID });
  });

  it('keeps a draft, a late history and a push to their own room', async () => {
    const first = journey.scene.roomAt('talking');
    const { CID } = first.ids;
    // The same case with another tutor. The two rooms share their CID and differ in TID, so
    // anything sorted by CID alone would end up in both.
    const second = journey.scene.roomAt('talking', { CID, TID: 2005 });
    first.tutor.says('我係第一位');
    second.tutor.says('我係第二位');
    const phone = await phoneIn(journey, 'STUDENT', first);

    await composer(phone).fill('給第一位的草稿');
    second.tutor.proposes({ Price: 330 });
    // The push carries a CID and no TID, so it does not say which of the two rooms it means. The
    // open room must not show a match because of it.
    await pushStatus('STUDENT', 1001, { CID, Status: 99 });
    second.tutor.says('睇下我嘅安排');
    first.tutor.says('仲喺度嗎');
    // This was said last. Once it shows, the news of the other room has had its chance to appear
    // here by mistake.
    await said(phone, '仲喺度嗎').waitFor();
    // A trial click checks that the button could be pressed, without pressing it.
    await button(phone, '選定時間').click({ trial: true });
    expect(await conversation(phone).innerText()).not.toMatch(/330|睇下我嘅安排|配對成功/);

    await openRoom(phone, 'STUDENT', second);
    await said(phone, '$330').waitFor();
    expect(await composer(phone).inputValue()).toBe('');

    // The history of the first room is asked for, but answered only when the second room is open
    // again. It must not be drawn there.
    const late = journey.scene.next('chat/getChatMessage').hold();
    await openRoom(phone, 'STUDENT', first);
    await late.arrived;
    await openRoom(phone, 'STUDENT', second);
    late.release();
    await said(phone, '我係第二位').waitFor();
    expect(await said(phone, '我係第一位').count()).toBe(0);
    // The proposal moved the second room on to 1. The push with status 99 has changed neither
    // record.
    expect([first.record().Status, second.record().Status]).toEqual([0, 1]);

    // Reload, as if the phone had closed the app while another one was in front.
    await phone.reload();
    await phone.getByRole('tab').first().waitFor();
    await openRoom(phone, 'STUDENT', first);
    await expect.poll(() => composer(phone).inputValue()).toBe('給第一位的草稿');
  });

  it('ends when the student has cancelled, though the push names no step of the match', async () => {
    const room = journey.scene.roomAt('talking');
    const { CID, TID } = room.ids;
    const tutor = await phoneIn(journey, 'TUTOR', room);
    const cancelled = { Status: 102, RejectTimeStudent: Date.now(), RejectReason: [] };
    // The record is changed before the push goes out, so whatever the phone loads because of the
    // push already shows the cancellation.
    journey.scene.staff.case({ CID, TID, fields: cancelled });
    await pushStatus('TUTOR', TID, { CID, Status: 102 });
    await tutor.getByText('學生已取消補習').waitFor();
    expect(await composer(tutor).count()).toBe(0);
  });

  it('gives messages and input all the room that the keyboard of a small phone leaves', async () => {
    const student = await phoneIn(journey, 'STUDENT', journey.scene.roomAt('talking'));
    const nextStep = button(student, '選定時間');
    await nextStep.waitFor();
    await composer(student).click();
    // The lower window plays the part of an open keyboard. The button for the next step has to
    // give way, and come back with the full height.
    await student.setViewportSize({ width: 360, height: 310 });
    await nextStep.waitFor({ state: 'detached' });
    await write(student, '星期六得唔得？');
    await said(student, '星期六得唔得？').waitFor();
    await student.setViewportSize({ width: 360, height: 640 });
    await nextStep.waitFor();
  });

  it('draws only a few screens of a long conversation', async () => {
    const room = journey.scene.roomAt('talking');
    journey.scene.staff.many({ messages: 2000, CID: room.ids.CID });
    const phone = await phoneIn(journey, 'STUDENT', room);
    await write(phone, '最後一句');
    room.tutor.says('收到');
    await said(phone, /^收到$/)
      .first()
      .waitFor();
    // Each time of the form 12:34 counts as one drawn message, so fewer than 80 of the 2000 may be
    // on the page.
    expect(
      await conversation(phone)
        .getByText(/^\d\d:\d\d$/)
        .count(),
    ).toBeLessThan(80);
  });

  it('asks for no unread count over messages that are read as they come', async () => {
    const room = journey.scene.roomAt('talking');
    const phone = await phoneIn(journey, 'STUDENT', room);
    await settle(phone);
    // Counted after the page has settled, so that requests made by opening the room are not blamed
    // on the messages that follow.
    const before = journey.timesAsked('unreadMsg');
    for (const text of ['甲', '乙', '丙']) {
      room.tutor.says(text);
      await said(phone, new RegExp(`^${text}$`)).waitFor();
      await settle(phone);
    }
    expect(journey.timesAsked('unreadMsg')).toBe(before);
  });

  it('counts messages as read only once they have loaded, at the first visit and after a lost line', async () => {
    const room = journey.scene.roomAt('talking');
    const student = await journey.openAs('STUDENT', room.ids.SID);
    // Messages count as read when the student's last visit is later than the newest message. A
    // student who was never there has 0, which is earlier than any message.
    const isRead = () => {
      const { messages, StudentLastSeen = 0 } = room.record();
      return StudentLastSeen > (messages.at(-1)?.LastUpdate ?? 0);
    };
    // Comes to the room by the given way, and leaves while its history is still held. The hold is
    // set before coming, or the request could slip through. The reply then arrives in a room that
    // was left, and must not mark anything as read.
    const leaveTooEarly = async (come: () => unknown) => {
      const history = journey.scene.next('chat/getChatMessage').hold();
      await come();
      await history.arrived;
      await tap(student, '返回');
      await conversation(student).waitFor({ state: 'detached' });
      history.release();
      await settle(student);
      expect(isRead()).toBe(false);
    };
    room.tutor.says('首堂改為星期六三時');
    await leaveTooEarly(() => openRoom(student, 'STUDENT', room));
    await openRoom(student, 'STUDENT', room);
    await expect.poll(isRead).toBe(true);

    await bringApp(student, 'back');
    await journey.takeLineDown(student);
    room.tutor.says('改為四時');
    await bringApp(student, 'front');
    // The app is in front again with the room open, so the return of the line is itself what makes
    // it load the history.
    await leaveTooEarly(journey.allowLines);

    await openRoom(student, 'STUDENT', room);
    await expect.poll(isRead).toBe(true);
    // Covers the room with another page. The line now comes back while the room is open but out of
    // sight.
    await openRoute(student, 'FAQMain');
    await journey.takeLineDown(student);
    room.tutor.says('改為五時');
    await leaveTooEarly(async () => {
      const asked = journey.timesAsked('getChatMessage');
      journey.allowLines();
      // Goes back only after the history has been asked for. The student then sees the room before
      // that reply has come, and leaves again.
      await expect.poll(() => journey.timesAsked('getChatMessage')).toBeGreaterThan(asked);
      await student.evaluate(() => tevrin.back());
      await conversation(student).waitFor();
    });
  });
});
