/*
 * Browser tests of two tasks in a tutor's lesson tab: withdrawing an application with a written
 * reason, and passing the quiz on the course rules before taking up an invitation. Each prepares
 * case and profile on the server, goes through the dialogs and compares the outcome with the
 * server's records.
 */
import { describe, expect, it } from 'vitest';
import { startJourneys } from '../support/journey';
import { button } from '../support/phone';
import { entryOf } from './steps';

const journey = startJourneys();
const { openAs, sent } = journey;

describe('a tutor in the lesson tab', () => {
  it('withdraws an application with a reason of her own, which outlasts a refusal and costs one of the quota', async () => {
    const { scene } = journey;
    const CID = scene.post();
    scene.apply(CID, 2006);
    journey.account('TUTOR', 2006).profile.CaseRejectQuote = 2;
    const phone = await openAs('TUTOR', 2006);
    await phone.getByRole('tab', { name: '課堂' }).click();
    const row = phone.getByTestId(`application-${CID}`);
    await button(row, '移除').click();
    await phone.getByText('可拒絕請求次數：2').waitFor();
    await button(phone, '拒絕補習').click();
    await phone.getByRole('checkbox', { name: '其他' }).click();
    await phone.getByRole('textbox').fill('已找到其他學生');
    // Refuses the next reply once. The second press of 確定 does not type the reason again, so the
    // form must have kept it.
    scene.next('case/tutorReply').answer(-1);
    await button(phone, '確定').click();
    await button(phone.getByRole('dialog', { name: '錯誤' }), '確認').click();
    await journey.untilAnswered(phone);
    // Holds back the tutor's details after the withdrawal. The next dialog is opened while they
    // are on their way, and must still come to show 2 - 1 = 1.
    const quota = scene.next('tutor/getTutorInfo').hold();
    await button(phone, '確定').click();

    await row.waitFor({ state: 'detached' });
    expect(entryOf(journey, CID, 2006)).toMatchObject({ Type: 201, RejectReason: '已找到其他學生' });
    await button(phone.getByTestId('application-3003'), '移除').click();
    await quota.arrived;
    quota.release();
    await phone.getByText('可拒絕請求次數：1').waitFor();
  });

  it('passes the quiz on the course rules at the second try, and the invitation goes on', async () => {
    Object.assign(journey.account('TUTOR', 2001).profile, {
      isCourseTutor: false,
      isReadCourseFeeDetail: false,
    });
    const { CID } = journey.scene.roomAt('locked', { CaseType: 1 }).ids;
    const phone = await openAs('TUTOR', 2001);
    await phone.getByRole('tab', { name: '課堂' }).click();
    await phone.getByTestId(`application-${CID}`).getByText('立即回覆').click();
    await button(phone, '接受並聯絡學生').click();
    await button(phone, '開始測驗').click();
    // The quiz does not start until the box for the rules is ticked.
    await button(phone.getByRole('dialog', { name: '請先同意守則及條款' }), '確認').click();
    await phone.getByRole('checkbox').click();

    const quiz = phone.getByRole('dialog', { name: '問題' });
    /** Answers the questions in turn. "-" leaves one unanswered. */
    const answer = async (letters: string) => {
      // Places count from 0, so place 4 is the last of five questions and ends with 完成. The
      // pattern is tied to the start of the label, so a letter inside an answer's text does not
      // match.
      for (const [place, letter] of [...letters].entries()) {
        if (letter !== '-') await quiz.getByRole('radio', { name: new RegExp(`^${letter}\\.`) }).click();
        await button(quiz, place === 4 ? '完成' : '下一題').click();
      }
    };
    await button(phone, '開始測驗').click();
    await answer('ADBAA');
    await quiz.getByText('錯誤題目: 第1, 3條').waitFor();
    await button(quiz, '確認').click();
    await button(phone, '開始測驗').click();
    await answer('C----');
    await quiz.getByText('請回答所有問題').waitFor();
    await quiz.getByRole('tab', { name: '1' }).click();
    // Only the third answer is given here. Questions 2, 4 and 5 were right at the first try and
    // are kept, so the answers now read CDDAA.
    await answer('--D--');
    // Passing alone saves nothing: the profile is updated only after the confirmation that
    // follows.
    expect(sent('updateTutor')).toEqual([]);
    await button(quiz, '確認').click();
    await journey.waitForRoute(phone, 'TutorApplicationDetailPage');
    await phone.getByRole('dialog').getByRole('checkbox').waitFor();
    await expect
      .poll(() => journey.account('TUTOR', 2001).profile)
      .toMatchObject({ isCourseTutor: true, isReadCourseFeeDetail: true });
  });
});
