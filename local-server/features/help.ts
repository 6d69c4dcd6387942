/*
 * Takes in feedback from users and serves the help pages. The pages of the bots are built when the
 * module loads, from the app's own FAQ texts, so a changed answer shows up there after a restart.
 */
import { FAQ } from '@/i18n/sections/FAQ';
import { FAILED } from '../codes';
import { membersOf, textsOf } from '../fields';
import { demand, done, type Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { plainPage } from '../seeds/plainPage';

export const helpHandlers: Record<string, Handler> = {
  'account/sendFeeBack': (fields, { world, caller }) => {
    const Photo = textsOf(fields.Photo);
    // Photos must have been uploaded before, since their names are looked up in `world.files`. An
    // empty list passes, so feedback needs a comment but no photo.
    demand(fields.Comment && Photo.every((name) => world.files.has(name)), FAILED);
    // Copies just these members, so other fields in the request aren't stored. `ID` comes from the
    // caller and is null for a guest.
    const sent = membersOf(fields, [
      'Comment',
      'ContactMethod',
      'AppsVersion',
      'Platform',
      'UserType',
      'DeviceVersion',
    ]);
    world.feedback.push({ ...sent, ID: caller?.ID ?? null, Photo });
    return done();
  },
};

/**
 * Links of a help page. In a browser, where the app shows the page in a frame, they tell it the address, as a phone's
 * web view does by itself.
 */
const LINKS = `<a href="https://api.whatsapp.com/send?phone=85260000000">WhatsApp 聯絡客服</a>
<a href="https://www.tevrin.example/">Tevrin 網站</a>
<script>if (parent !== window) for (const link of document.links) link.onclick = () => (parent.postMessage({ address: link.href }, '*'), false)</script>`;

/**
 * Names of questions in `FAQ`; the answer to `tel` is under `telans`. With `as const` the compiler
 * checks that both exist.
 */
const QUESTIONS = {
  tutor: ['chargeHow', 'feeHow', 'chance', 'tel'],
  student: ['fee', 'feeHowS', 'phoneNo', 'useCoupon'],
  course: ['courseConfirmTime', 'courseFeeHow', 'courseCancel'],
} as const;

const bot = (title: string, topic: keyof typeof QUESTIONS) => {
  // Each answer stays folded until its question is tapped, which `details` does without a script.
  const answers = QUESTIONS[topic].map(
    (name) => `<details><summary>${FAQ[name]}</summary>${FAQ[`${name}ans`]}</details>`,
  );
  return plainPage(title, `<p>你好！請選擇你想了解的問題。</p>${answers.join('')}${LINKS}`);
};

/** The support bots and the questionnaire. */
export const helpRoutes: HttpRoutes = {
  'GET /bots/tutor': bot('導師小助手', 'tutor'),
  'GET /bots/student': bot('學生小助手', 'student'),
  'GET /bots/questions': bot('學生常見問題', 'course'),
  'GET /forms/survey': plainPage('用戶意見問卷', '<p>多謝你使用 Tevrin！這是問卷的示例頁面。</p>'),
  'GET /forms/course': plainPage('課程意見問卷', '<p>多謝你參加課程！這是問卷的示例頁面。</p>'),
};
