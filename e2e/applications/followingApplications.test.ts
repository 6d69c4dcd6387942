/*
 * Plays a tutor's answers to cases in a real page against a scripted server: accepting an
 * invitation, refusing one, and applying with an introduction. A test first sets the scene, then
 * opens a phone on the tutor's applications, taps through the dialogs by their visible labels, and
 * checks both the page and what the server received or stored. Replies can be refused, cut or held
 * by queueing that with `journey.scene.next` before the tap that sends the request. Where a
 * request is held, the test waits for its arrival before moving on, so that the reply really comes
 * late.
 */
import { describe, expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import { follow, notification } from '../links/steps';
import { startJourneys } from '../support/journey';
import { button, doubleTap } from '../support/phone';
import { answer, openRoute, paramsOf } from '../support/steps';
import { readToast } from '../support/toasts';
import { buttonWith, openOnOwnTab } from './steps';

/**
 * The tests share this journey, and `sent` reads back the fields of the requests for one service.
 */
const journey = startJourneys();
const { sent } = journey;

/**
 * Sets up the locked room before the phone opens, so that its card is in the list to be tapped.
 * `draft` is spread after `TID` and wins over it. The room's own handles, such as `ids`, `record`
 * and `student`, are passed on beside the phone.
 */
const openInvitation = async (TID: number, draft = {}) => {
  const invited = journey.scene.roomAt('locked', { TID, ...draft });
  const phone = await openOnOwnTab(journey, 'TUTOR', TID, { isTutorCourseQuizPassed: true });
  await phone.getByTestId(`application-${invited.ids.CID}`).getByRole('button').first().click();
  return { phone, ...invited };
};

describe('a tutor', () => {
  it('accepts an invitation only under the agreement, and lands in the chatroom', async () => {
    const { phone, ids, record } = await openInvitation(2001);
    // The first confirmation is tapped without the agreement, and the empty list of replies shows
    // that it sent nothing. After the tick, a double tap must still yield one reply, because
    // `toMatchObject` also compares the length of an array.
    await button(phone, '接受並聯絡學生').click();
    await button(phone, '確定').click();
    await phone.getByRole('checkbox').click();
    expect(sent('tutorReply')).toEqual([]);
    await doubleTap(button(phone, '確定'));
    await journey.waitForRoute(phone, 'HistoryChatroom');
    expect(sent('tutorReply')).toMatchObject([{ CID: ids.CID, Type: 2 }]);
    expect(record().isTutorSideLocked).toBe(false);
  });

  it('without a card or money is asked for one, and gets in later although the reply is lost', async () => {
    const { phone } = await openInvitation(2006);
    await button(phone, '接受並聯絡學生').click();
    await phone.getByRole('checkbox').click();
    await button(phone, '確定').click();
    await phone.getByText('最後一步').waitFor();
    await phone.keyboard.press('Escape');

    // The money arrives while the page stays open, and the server carries out the answer but its
    // reply is cut. The second try gets in without ticking the box again.
    journey.scene.staff.grant({ ID: 2006, money: 300 });
    journey.scene.next('case/tutorReply').actThenCut();
    await button(phone, '接受並聯絡學生').click();
    await button(phone, '確定').click();
    await journey.waitForRoute(phone, 'HistoryChatroom');
  });

  it('is told that an answer was refused, although its page has been left', async () => {
    const { phone, student } = await openInvitation(2001);
    await button(phone, '接受並聯絡學生').click();
    await phone.getByRole('checkbox').click();
    // The student cancels after the page has loaded, so the page still offers the answer that the
    // server will refuse. The reply is released only once the list is showing, which makes the
    // toast the sole way to hear of it.
    student.cancels();
    const reply = journey.scene.next('case/tutorReply').hold();
    await button(phone, '確定').click();
    await reply.arrived;
    await button(phone, '返回').click();
    await journey.waitForRoute(phone, 'AppHistory');
    reply.release();
    await readToast(phone, '較早前的操作未能完成');
  });

  it('goes on writing to another family when the reply to her answer comes late', async () => {
    // A second room with student 1002 gives the tutor somewhere else to be when the held reply
    // arrives. Its ids are renamed to the parameter names of the chatroom route.
    const { CID: caseId, SID: studentId, TID: tutorId } = journey.scene.roomAt('talking', { SID: 1002 }).ids;
    const { phone } = await openInvitation(2001);
    await button(phone, '接受並聯絡學生').click();
    await phone.getByRole('checkbox').click();
    const reply = journey.scene.next('case/tutorReply').hold();
    await button(phone, '確定').click();
    await reply.arrived;
    await follow(phone, notification('HistoryChatroom', { caseId, studentId, tutorId }));
    const message = phone.getByRole('textbox', { name: '輸入訊息' });
    await message.fill('星期六可以嗎？');
    reply.release();
    await readToast(phone, '回覆成功');
    // A late success must neither move her to the chatroom of the accepted case nor empty the text
    // box.
    expect(await paramsOf(phone)).toMatchObject({ caseId });
    expect(await message.inputValue()).toBe('星期六可以嗎？');
  });

  it('accepts a course after its rules, also when the certificates are refused, lost, and then late', async () => {
    // Queued before the phone opens, because the case asks for the certificates as soon as it is
    // shown. The poll below waits for that first request, so that the cut falls on the next one,
    // made after agreeing to the rules.
    journey.scene.next('tutor/getCert').answer(-1);
    const { phone } = await openInvitation(2001, { CaseType: 1 });
    const agreeToRules = async () => {
      await button(phone, '接受並聯絡學生').click();
      await phone.getByRole('button', { name: /同意/ }).click();
    };
    await expect.poll(() => sent('getCert')).toHaveLength(1);
    journey.scene.next('tutor/getCert').cut();
    await agreeToRules();
    await answer(phone, '未能連接伺服器', '確認');

    // While the reply is held, the progress bar must show. The checkbox is looked for after the
    // release.
    const certificates = journey.scene.next('tutor/getCert').hold();
    await agreeToRules();
    await certificates.arrived;
    await phone.getByRole('progressbar', { name: t('Kit.working') }).waitFor();
    certificates.release();
    await phone.getByRole('checkbox', { name: '我已閱讀並同意以上守則' }).click();
    await button(phone, '確定').click();
    await journey.waitForRoute(phone, 'HistoryChatroom');
  });

  it('refuses under the quota, without the text of a reason that was taken back, and finds the case in the history', async () => {
    const { profile } = journey.scene.as(2001).account;
    profile.HourPerLessonPrefer = 1.5;
    const { phone } = await openInvitation(2001, { HourPerLesson: 1.5, Price: 370 });
    await button(phone, '拒絕邀請').click();
    await phone.getByText('可拒絕請求次數：3').waitFor();
    await phone.getByRole('dialog').getByRole('button', { name: /拒絕/ }).click();
    // "Other" is ticked and given a text, then another reason is ticked. The request must carry
    // the second reason alone, with null in place of the typed text.
    await phone.getByRole('checkbox', { name: '其他' }).click();
    await phone.getByRole('textbox').fill('太遠');
    await phone.getByRole('checkbox', { name: '學費不合' }).click();
    journey.scene.next('case/tutorReply').actThenCut();
    await button(phone, '確認').click();
    await journey.waitForRoute(phone, 'AppHistory');
    expect(sent('tutorReply')).toMatchObject([
      { Type: 201, isTutorRejectCount: true, RejectReason: '學費不合', RejectReasonText: null },
    ]);
    // The dialog offered 3 refusals, and the account holds 2 after this one, although the reply
    // was cut.
    expect(profile.CaseRejectQuote).toBe(2);

    await phone.getByRole('link', { name: '查看申請記錄' }).click();
    await buttonWith(phone, '$370').getByText('已完結').waitFor();
  });

  it('saves an introduction only when it is long enough and free of numbers, and applies with it', async () => {
    const CID = journey.scene.post();
    const phone = await openOnOwnTab(journey, 'TUTOR', 2001);
    await openRoute(phone, 'CaseInfo', { ID: CID });
    await phone.getByRole('button', { name: /申請/ }).last().click();
    await phone.getByRole('button', { name: /自我介紹/ }).click();
    const save = async (intro: string) => {
      await phone.getByRole('textbox').fill(intro);
      await button(phone, '儲存').click();
    };
    // Each text fails on one point. Thirty characters plus five digits are long enough but contain
    // numbers, `slice(1)` leaves 29 without digits, and exactly 30 passes.
    const intro = '教'.repeat(30);
    await save(`${intro}12345`);
    await phone.getByText('請勿填寫電話').waitFor();
    await readToast(phone, '內容不可包含電話');
    await save(intro.slice(1));
    await readToast(phone, '內容不可少於30字');
    await save(intro);
    await button(phone, '發送申請').click();
    await phone.getByText('成功發送請求').waitFor();
    expect(journey.scene.case(CID).TutorIDList).toMatchObject([{ Reply: { selfIntro: { intro } } }]);
    await button(phone, '確認').click();
    await journey.waitForRoute(phone, 'CaseList');
  });
});
