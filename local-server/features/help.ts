import { FAQ, type FAQEntry } from '@/data/faq';
import { FAILED } from '../codes';
import { membersOf, textsOf } from '../fields';
import { demand, done, type Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { plainPage } from '../seeds/plainPage';

export const helpHandlers: Record<string, Handler> = {
  'account/sendFeeBack': (fields, { world, caller }) => {
    const Photo = textsOf(fields.Photo);
    demand(fields.Comment && Photo.every((name) => world.files.has(name)), FAILED);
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

/** In a browser's frame a link asks the app, as a phone's web view does. */
const LINKS = `<a href="https://api.whatsapp.com/send?phone=85260000000">WhatsApp 聯絡客服</a>
<a href="https://www.tevrin.example/">Tevrin 網站</a>
<script>if (parent !== window) for (const link of document.links) link.onclick = () => (parent.postMessage({ address: link.href }, '*'), false)</script>`;

const bot = (title: string, asker: FAQEntry['type'], topic: FAQEntry['part']) => {
  const answers = FAQ({ isNewPriceMode: true, isShowTopUp: false })
    .filter(({ type, part }) => type === asker && part === topic)
    .map(({ question, answer }) => `<details><summary>${question}</summary>${answer}</details>`);
  return plainPage(title, `<p>你好！請選擇你想了解的問題。</p>${answers.join('')}${LINKS}`);
};

/** The support bots and the questionnaire. */
export const helpRoutes: HttpRoutes = {
  'GET /bots/tutor': bot('導師小助手', 'Tutor', 'service'),
  'GET /bots/student': bot('學生小助手', 'Student', 'service'),
  'GET /bots/questions': bot('學生常見問題', 'Student', 'course'),
  'GET /forms/course': plainPage('課程意見問卷', '<p>多謝你參加課程！這是問卷的示例頁面。</p>'),
};
