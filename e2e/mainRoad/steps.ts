/*
 * Drives the two phones by the labels a user sees, and shares the start of the sign-up and the
 * chat between student and tutor. Each step begins on the page where the one before it in
 * `walkMainRoad` left the phone, so the order there matters. After a tap that sends a change,
 * `ifCut` gets the message to expect and the second try. With 'before' it does nothing when only
 * the reply is lost: the app must then find out by itself that the change was made, and go on
 * without a message.
 */
import type { World } from '@local-server/world';
import type { Page } from 'playwright-core';
import { t } from '@/i18n/Translations';
import { inHongKong } from '@/tools/dates';
import { conversation } from '../chatroom/rooms';
import { typeCard } from '../studentwallet/steps';
import { pullDown } from '../support/phone';
import { clipTimeFrom, dialog, pickFile, tap, typeCardInSheet } from '../support/steps';
import { type Line, TOLD } from './line';

// The steps of a new user from the first start to a rated lesson, by taps only. If a step fails because the line was
// cut, `ifCut` tries it again without typing anything again. No other failure may be shown.

const PASSWORD = 'abcd1234';
/**
 * Exported so that the road can compare the saved profile with the same text.
 */
export const INTRO = '我有多年補習經驗，擅長按學生的程度設計練習，並會定期向家長匯報進度。';

/**
 * Without `exact`, '密碼' would also match the field '再次輸入密碼'. `fill` replaces what the field holds,
 * so a repeated call doesn't append.
 */
const type = (phone: Page, field: string, text: string) =>
  phone.getByLabel(field, { exact: true }).last().fill(text);

/**
 * Goes as far as the email and password and leaves the form unsent. The caller fills in what its
 * side needs and taps 完成.
 */
const beginSignUp = async (phone: Page, line: Line, { smsCodes }: World, side: string, number: string) => {
  await tap(phone, side, '未有帳戶？ 註冊');
  // A trial click waits until the button could be clicked, but doesn't click it. So the typing
  // starts only when the sign-up page is ready.
  await phone.getByRole('button', { name: '註冊', exact: true }).click({ trial: true });
  await type(phone, '電話號碼', number);
  await tap(phone, '註冊');
  // 'either', because a lost reply leaves the phone on this page as well. A second code request
  // does no harm.
  await line.ifCut('either', phone, TOLD.noLine, () => tap(phone, '註冊'));
  await tap(phone, '驗證');
  await phone.getByLabel('請輸入你的認證碼 1').waitFor();
  // Read only after the possible second request, which may have replaced the code. The whole code
  // goes into the box labelled 1.
  await type(phone, '請輸入你的認證碼 1', smsCodes.get(number)?.code ?? '');
  await tap(phone, '下一步');
  await line.ifCut('either', phone, TOLD.noLine, () => tap(phone, '下一步'));
  await type(phone, '你的電郵', `${number}@tevrin.example`);
  await type(phone, '密碼', PASSWORD);
  await type(phone, '再次輸入密碼', PASSWORD);
};

const post = async (phone: Page, line: Line) => {
  await tap(phone, '確定');
  await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定'));
  // If the line breaks here, the suggested tutors may be missing. Then the simple success page opens.
  await tap(phone, /^查看(我的個案|請求)$/);
};

const chatSteps = (phone: Page, line: Line) => {
  // The text or file stays in the conversation with a button to resend it, so nothing has to be
  // entered again.
  const sendAgainIf = (cuts: Parameters<Line['ifCut']>[0]) =>
    line.ifCut(cuts, phone, TOLD.notSent, () => tap(phone, '重新傳送'));
  /** Two requests can fail here: the upload and the message. That for the file's address is repeated by itself. */
  const seeFileThrough = async () => {
    // The upload comes first and fails in both kinds of cut, as the phone can't tell that it
    // arrived. The message after it needs a resend only if it never reached the server. So
    // 'before' leads to two resends and 'after' to one.
    for (const cuts of ['either', 'before'] as const) await sendAgainIf(cuts);
  };
  return {
    async say(text: string, listener: Page) {
      await type(phone, '輸入訊息', text);
      await tap(phone, '傳送');
      await sendAgainIf('before');
      // Waiting on the other phone proves the delivery, and keeps the messages in order before the
      // next one is sent.
      await listener.getByText(text).last().waitFor();
    },
    async sendFiles(listener: Page) {
      const heard = (name: string) => conversation(listener).getByRole('button', { name }).waitFor();
      // The menu stays in use for the PDF below. Only the recording opens it again.
      await tap(phone, '更多訊息功能');
      // A screenshot serves as the photo, so the test needs no image file.
      await pickFile(phone, '相片', 'a.png', 'image/png', await phone.screenshot());
      await seeFileThrough();
      await heard('相片');
      await pickFile(phone, 'PDF 檔案', '測驗卷.pdf', 'application/pdf');
      await seeFileThrough();
      await heard('測驗卷.pdf');
      await tap(phone, '更多訊息功能', '錄音');
      // Lets the recording run until its clip time shows, so that there is something to send.
      await phone.getByText(clipTimeFrom(1)).waitFor();
      await tap(phone, '傳送錄音');
      await seeFileThrough();
      await heard('播放');
    },
  };
};

export const studentSteps = (phone: Page, line: Line) => ({
  ...chatSteps(phone, line),
  async signUp(world: World) {
    await beginSignUp(phone, line, world, '我是學生或家長', '91234567');
    await tap(phone, '完成');
    // A lost reply needs no second try, since the account then exists already.
    await line.ifCut('before', phone, TOLD.noLine, () => tap(phone, '完成'));
    await tap(phone, '女性');
    await phone.getByRole('textbox').last().fill('陳太');
    // The road checks this level at the end as 'F4', and the name above as the nickname.
    await tap(phone, '家長', /學生級別/, '中四', '確認', /補習地區/, '油尖旺', '旺角', '完成', '完成');
    await tap(phone, /補習方式/, '上門補習', '確認', '下一步', '略過');
    await tap(phone, /使用教學，第1頁/, /使用教學，第2頁/, /使用教學，第3頁/);
  },
  async postByWizard() {
    await tap(phone, '發出補習請求');
    await phone.getByRole('heading', { name: '想補甚麼科目？' }).waitFor();
    await tap(phone, '數學', '下一步', '中文', '一對一', '上門補習', '九龍', '旺角');
    await type(phone, '屋苑 或 街道', '彌敦');
    // Only the start of the street was typed, so the full address must come from the suggestions.
    await tap(phone, '香港旺角彌敦道700號', '下一步', '2堂(推薦)', '2小時', '下一步');
    // Two slots, 17:00 and 18:00, go with the lesson length of two hours.
    await tap(phone, '固定', '周一 17:00', '周一 18:00', '下一步', '發送請求');
    await post(phone, line);
  },
  // Chooses only a subject and a time, so the form must be able to post with what it already holds
  // for the rest.
  async postByForm() {
    await tap(phone, '發出補習請求', '科目 請選擇', '數學', '完成', '上課時間 請選擇', '周六 10:00', '確認');
    await tap(phone, '發送請求');
    await post(phone, line);
  },
  async pickApplicant(CID: number) {
    // The escaped brackets match the ID as a whole: case 12 is found by '[12]', and '[120]'
    // doesn't match.
    await tap(phone, new RegExp(`\\[${CID}\\]`), '確定', /查看檔案/, '聯絡導師');
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確認', '聯絡導師'));
    await tap(dialog(phone, '學生聊天室守則'), '確定');
  },
  async propose(day: number) {
    // The calendar's days are named in Hong Kong time, whatever the zone of the test machine.
    // 20:00 UTC on 1 March must be tapped as 2 March.
    await tap(
      phone,
      '選定時間',
      inHongKong(day).format(t('ModalCalendarInput.dayPattern')),
      /^時間/,
      '確認',
      '確認',
    );
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定', '確認'));
    // Two changes are made in this step, each with its own cut. The proposal may start only when
    // the chosen time has appeared in the conversation.
    await phone.getByText('學生選定上課時間').first().waitFor();
    await tap(phone, '確認補習');
    await tap(dialog(phone, '確認補習'), '確認補習');
    await tap(phone, '確定');
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定', '確認補習', '確定'));
    await tap(phone, '知道了');
  },
  async payByCard(amount: number) {
    const pay = async () => {
      await tap(phone, '繳交學費');
      await (await typeCard(phone)).click();
    };
    await pay();
    // The card must be typed again. The app doesn't store it, and has closed the payment page, as the payment may
    // still be under way.
    await line.ifCut('before', phone, TOLD.paymentUnknown, () => tap(phone, '確定').then(pay));
    // After a lost reply this text is the proof that the app has found the payment by itself, as
    // `ifCut` does nothing then.
    await phone.getByText(`已支付$${amount}`).waitFor();
    await dialog(phone).getByRole('button').last().click();
    await phone.getByRole('textbox', { name: '輸入訊息' }).waitFor();
  },
  async rate() {
    await tap(phone, '返回', /評價導師/);
    for (const count of ['教學表現', '責任感', '耐性', '準時'])
      await phone.getByRole('radiogroup', { name: count }).getByRole('radio').last().click();
    // Without `.last()`, Playwright demands that the page has just one text field, and fails
    // otherwise.
    await phone.getByRole('textbox').fill('講解清楚');
    await tap(phone, '提交');
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '提交'));
    await tap(dialog(phone, '你的意見'), '是');
    await tap(phone, t('Tab3_Student.StudentChatRoomPage.ratelater'));
  },
  async readWallet(balance: number, tuition: number) {
    await tap(phone, '返回', '帳戶');
    // Exact, as a balance of 50 would otherwise be found in '$500' too.
    await phone.getByText(`可用餘額: $${balance}`, { exact: true }).waitFor();
    await tap(phone, '交易記錄');
    // The payment appears as a pair, such as +750.00 and -750.00, which leaves the balance at 0.
    for (const amount of [`+${tuition}.00`, `-${tuition}.00`]) await phone.getByText(amount).waitFor();
  },
});

export const tutorSteps = (phone: Page, line: Line) => ({
  ...chatSteps(phone, line),
  async signUp(world: World) {
    await beginSignUp(phone, line, world, '我是導師', '92345678');
    await type(phone, '你的暱稱', 'Miss Lee');
    await type(phone, 'WhatsApp 號碼', '85292345678');
    await tap(phone, '女性');
    // The request goes out only after both documents are agreed to, so a second try passes through
    // both again.
    const agree = async () => {
      await tap(phone, '完成');
      // Locators are looked up when they are used, so the second dialog can be named here before
      // it opens.
      for (const document of ['導師服務條款', '私隱政策'].map((title) => dialog(phone, title))) {
        await document
          .getByText(/起適用|「聯絡客服」/)
          .last()
          .scrollIntoViewIfNeeded();
        await tap(document, '同意');
      }
    };
    await agree();
    await line.ifCut('before', phone, TOLD.noLine, agree);
  },
  // No `ifCut` here, though a breaking line also cuts the changes sent on these pages. The app
  // must repeat them by itself, and a failure message would fail the check at the end.
  async completeProfile() {
    await tap(phone, '前往設定');
    await type(phone, '姓氏', 'Lee');
    await type(phone, '名字', 'Amy');
    await tap(phone, '居住地區 請選擇', '油尖旺', '旺角', '完成', '職業 請選擇', '學生', '確認');
    await tap(phone, '導師守則 未閱讀', '確認', '最佳示範 未閱讀', '確認', '下一步');

    await tap(phone, '教育程度 請選擇', '學士', '確認', '現時年級 請選擇', '二年級', '確認');
    await tap(phone, '就讀院校 請選擇', '香港大學', '確認');
    await type(phone, '主修科目', '數學');
    await tap(phone, '新增考試', 'HKDSE', '完成', '編輯科目 HKDSE', '數學', '完成', /^就讀中學/);
    await dialog(phone).getByRole('textbox').fill('皇仁');
    await tap(phone, /皇仁書院/, '下一步');

    await tap(phone, '編輯 本地及國際課程', '補習年資 請選擇', '2年', '確認');
    await type(phone, '自我介紹', INTRO);
    await tap(phone, '儲存', '選擇 教授科目', '數學', '完成', '星期一傍晚');
    await tap(phone, '選擇 補習地區', '油尖旺', '旺角', '完成', '完成', '下一步');
    await tap(phone, '選擇 教授級別', /高中|中四/, '完成', '提交', '立即尋找個案');
  },
  async bindCard() {
    const bind = async () => {
      await tap(phone, '立即綁定');
      await (await typeCardInSheet(phone)).click();
    };
    await tap(phone, '帳戶', /導師VIP/);
    await bind();
    // A card that the records don't show may be bound all the same, so the app doesn't try again by itself.
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定').then(bind));
    await phone.getByText('12/35').waitFor();
    // Leaves the tutor on the tab where `apply` looks for the case.
    await tap(phone, '返回', '搜尋');
  },
  async apply(CID: number) {
    // The list may have been loaded before the student posted, as both signed up at the same time.
    // Pulling down loads it again.
    await pullDown(phone, phone.getByRole('heading', { name: '導師指南' }));
    await phone.getByTestId(`case-${CID}`).click();
    await tap(phone, '提交申請', '發送申請');
    // One tap is enough, as no dialog has to be closed first.
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '發送申請'));
    await tap(phone, '確認');
  },
  async enterChatroom() {
    await tap(phone, /對話$/, /陳太/);
    await tap(dialog(phone, '導師聊天室三大守則'), '確定');
    await tap(phone, '好', ...Array<string>(5).fill('下一頁'), '完成', '解鎖對話');
    await dialog(phone).getByRole('checkbox').click();
    await tap(phone, '確定');
    // The box isn't ticked again, so the dialog must have kept the tick.
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定', '解鎖對話', '確定'));
  },
  async acceptUnderLetter() {
    // Ticks all four terms at each try, unlike `enterChatroom`. The dialog must therefore open
    // without ticks, or the clicks would clear them.
    const accept = async () => {
      await tap(phone, /接受/);
      for (const term of [0, 1, 2, 3]) await dialog(phone).getByRole('checkbox').nth(term).click();
      await tap(phone, '確定');
    };
    await accept();
    await line.ifCut('before', phone, TOLD.changeUnknown, () => tap(phone, '確定').then(accept));
  },
  async readWallet(balance: number) {
    await tap(phone, '返回', '帳戶');
    await phone.getByText(`餘額: $${balance}`).waitFor();
  },
});
