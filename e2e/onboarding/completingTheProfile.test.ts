/*
 * Walks a tutor and a student through the sign-up pages and checks what the local server has
 * stored for the account. The account object is the server's own record: openAt sets its status
 * before the app opens, the app starts on a page that goes with that status, and later assertions
 * read the same object. Failures are arranged on the server and hit the next matching request, so
 * they must be set before the press that sends it. The picker tests need no account and work on
 * the gallery page.
 */
import { describe, expect, it } from 'vitest';
import { t } from '@/i18n/Translations';
import type { UserType } from '@/session/types';
import { COUNTDOWNS_HELD, letCountdownsRun } from '../support/countdowns';
import { startJourneys } from '../support/journey';
import type { PhoneOptions } from '../support/phone';
import { openRoute, selectInRow, tap } from '../support/steps';
import { readToast } from '../support/toasts';

const journey = startJourneys();
const { openAs, sent } = journey;

/** Opens the app for a user whose sign-up has got to this status. */
const openAt = async (Type: UserType, Status: number, options?: PhoneOptions) => {
  const ID = Type === 'TUTOR' ? 2001 : 1001;
  const account = journey.account(Type, ID);
  // Changed in place and before openAs, so that the app already meets this status when it opens.
  // Nickname and profile are emptied, so whatever a test finds there later was entered through the
  // pages.
  Object.assign(account, { Status, Nickname: '', profile: {} });
  const phone = await openAs(Type, ID, options);
  return { phone, account };
};

describe('a new tutor', () => {
  it('gives sex and nickname, and meets the question and the welcome on the way in', async () => {
    journey.server.world.version = {
      RegisterQuestion: { tutor: { Key: 'how', Question: '你從哪裡認識我們？', Options: ['朋友', '網上'] } },
      RegisterWelcomeMessage: { tutor: '歡迎你！' },
    };
    const { phone, account } = await openAt('TUTOR', 0);
    await tap(phone, '填寫資料');
    await journey.waitForRoute(phone, 'TutorSexPage');
    await phone.getByRole('radio', { name: '男性' }).click();
    const giveNickname = async (name: string) => {
      await tap(phone, /你的暱稱/);
      await phone.getByRole('textbox').fill(name);
      await tap(phone, '確認');
      await tap(phone, '下一步');
    };
    await giveNickname('DSE 5**');
    // This press closes the message that turns the nickname down. Nothing of the profile may have
    // reached the server by then, not even the sex chosen before.
    await tap(phone, '確認');
    expect(sent('updateTutor')).toEqual([]);

    await giveNickname('Mr Ho');
    await tap(phone, '網上');
    await phone.getByText('歡迎你！').waitFor();
    await phone.keyboard.press('Escape');
    await journey.waitForRoute(phone, 'CaseList');
    expect(account).toMatchObject({ Nickname: 'Mr Ho', profile: { Sex: 'M' }, survey: [{ Ans: '網上' }] });
    // Requests without a status are dropped by the empty list, while a status of 0 would be kept:
    // {Nickname}, {Status: 1}, {Status: 6} would give [1, 6].
    expect(sent('updateAccount').flatMap(({ Status }) => Status ?? [])).toEqual([1, 6]);
  });

  it('goes on with education and exam results', async () => {
    const { phone, account } = await openAt('TUTOR', 2);
    await journey.waitForRoute(phone, 'TutorEducationalPage');
    await selectInRow(phone, /最高學歷/, '學士');
    await selectInRow(phone, /院校/, '香港大學');
    await selectInRow(phone, /年級/, '二年級');
    // Changing the level after university and year are chosen must clear both: the page asks for
    // the year again, and University is stored as null instead of 香港大學.
    await selectInRow(phone, /最高學歷/, '高中生');
    await tap(phone, '下一步');
    await phone.getByText('請選擇年級').waitFor();
    await selectInRow(phone, /年級/, '中五');
    await tap(phone, '下一步');
    await journey.waitForRoute(phone, 'TutorExamPage');
    expect(account.profile).toMatchObject({ Education_level: 'HS', University: null, UniversityLevel: 'F5' });

    await tap(phone, '新增');
    await tap(phone, /HKDSE/);
    await phone.getByRole('checkbox', { name: '中文', exact: true }).click();
    await tap(phone, '完成');
    await tap(phone, '確認');
    await tap(phone, /教學地區/);
    await tap(phone, '沙田');
    await phone.getByRole('checkbox', { name: '沙田' }).click();
    await tap(phone, '完成');
    await tap(phone, '完成');
    await tap(phone, '下一步');
    await phone
      .getByText(t('TutorExamPage.noGrade', { subjects: '中文' }))
      .first()
      .waitFor();
    // The one request is that of the education page. The exam page has sent none while the grade
    // of 中文 is missing.
    expect(sent('updateTutor')).toHaveLength(1);
    await selectInRow(phone, '中文 分數', '5**');
    await tap(phone, '下一步');
    await journey.waitForRoute(phone, 'CaseList');
    // One tick for 中文 yields several subject keys. The chosen grade goes to chinese_overall, while
    // chinese_reading keeps a null score.
    expect(account.profile).toMatchObject({
      subject_group: {
        key: expect.arrayContaining(['chinese_overall', 'chinese_reading', 'chinese_compulsory']),
        chinese_overall: { HKDSE: { Score: '5**', Language: 'CHINESE', Show: true } },
        chinese_reading: { HKDSE: { Score: null } },
      },
      Expected_teach_area: ['sha_tin'],
      Expected_Teach_Subject: [{ id: 'chinese_overall', examType: 'local' }],
    });
    await expect.poll(() => account.Status).toBe(6);
  });

  it('can leave the closing pictures, also when there are none', async () => {
    journey.server.world.version = { image_link: {} };
    const { phone, account } = await openAt('TUTOR', 4, COUNTDOWNS_HELD);
    // The option holds the countdown at 3, so the disabled button can be seen however slow the
    // machine is.
    await phone.getByRole('button', { name: '3 秒後可略過', disabled: true }).waitFor();
    await letCountdownsRun(phone);
    await tap(phone, '略過');
    await journey.waitForRoute(phone, 'CaseList');
    expect(account.Status).toBe(6);
  });
});

it('moves an older sign-up on only with what was saved', async () => {
  const { phone, account } = await openAt('STUDENT', 2);
  await journey.waitForRoute(phone, 'StudentLastPage');
  await openRoute(phone, 'StudentYearPage');
  await phone.getByRole('checkbox', { name: '中三' }).click();
  journey.server.world.nextAnswers.set('student/updateStudent', [{ resCode: -1 }]);
  await tap(phone, '下一步');
  await readToast(phone, '錯誤');
  expect([account.Status, account.profile]).toEqual([2, {}]);

  // The profile is saved, but all three tries to save the new status fail.
  for (let tries = 0; tries < 3; tries++) journey.scene.next('account/updateAccount').cut();
  await tap(phone, '下一步');
  await readToast(phone, '未能連接伺服器');
  // The profile is stored first and the status after it. A break between the two leaves the
  // account at status 2 with the answer kept, and the student can simply press again.
  expect(account).toMatchObject({ Status: 2, profile: { Year: ['F3'] } });

  await tap(phone, '下一步');
  await journey.waitForRoute(phone, 'StudentLocationPage');
  expect(account).toMatchObject({ Status: 3, profile: { Year: ['F3'] } });
  await tap(phone, /補習地區/);
  await tap(phone, '大埔');
  await phone.getByRole('checkbox', { name: '太和' }).click();
  await tap(phone, '完成');
  await tap(phone, '完成');
  await tap(phone, '下一步');
  await journey.waitForRoute(phone, 'StudentPreferedSubjectsPage');
  await phone.getByRole('checkbox', { name: '數學' }).click();
  await tap(phone, '下一步');
  await journey.waitForRoute(phone, 'StudentLastPage');
  expect(account).toMatchObject({
    Status: 6,
    profile: { Location: ['tai_wo'], Subjects: ['math'], Subjects_Other: null },
  });
});

describe('the pickers', () => {
  it('refuse subjects that exclude each other, and take one instrument', async () => {
    const phone = await journey.open({ path: '?gallery' });
    await tap(phone, /補習科目/);
    const picker = phone.getByRole('dialog', { name: '請選擇科目' });
    const tick = (name: string) => picker.getByRole('checkbox', { name, exact: true }).click();
    await tick('IELTS');
    await tick('數學');
    await readToast(phone, 'IELTS不能與其他科目同時選擇');
    await tick('IELTS');
    await picker.getByRole('tab', { name: '樂器' }).click();
    await tick('鋼琴');
    await tick('小提琴');
    // Piano is pressed again to tell one choice from many: with independent ticks the third press
    // would remove piano and leave violin, whereas here each press replaces the choice before it
    // and piano remains.
    await tick('鋼琴');
    await tap(phone, '完成');
    await phone.getByRole('button', { name: '補習科目：instrument piano' }).waitFor();
  });

  it('choose the area where the phone is, if its address can be found', async () => {
    const phone = await journey.open({ path: '?gallery' });
    const chosen = (names: string) => phone.getByRole('button', { name: `補習地區：${names}`, exact: true });
    await chosen('藍田').click();
    await tap(phone, '目前位置');
    await phone.getByText('未有定位權限').waitFor();
    await tap(phone, '確定');

    await phone.context().grantPermissions(['geolocation']);
    await phone.context().setGeolocation({ latitude: 22.3193, longitude: 114.1694 });
    journey.server.world.isGeocodingDown = true;
    // Waiting starts before the press, or a quick reply could be missed.
    const answer = phone.waitForResponse(/geocode/);
    await tap(phone, '目前位置');
    await answer;
    await tap(phone, '完成');

    journey.server.world.isGeocodingDown = false;
    // The button still reads 藍田, so the failed search for the address has left the choice as it
    // was.
    await chosen('藍田').click();
    await tap(phone, '目前位置');
    await tap(phone, '香港旺角彌敦道700號');
    await tap(phone, '完成');
    await chosen('旺角').waitFor();
  });
});
