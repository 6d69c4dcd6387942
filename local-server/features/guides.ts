import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { picture } from '../letters';

const text = (words: string, y: number, size: number, colour: string, x = 187.5, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${colour}" text-anchor="${anchor}">${words}</text>`;

const tickedLine = (words: string, place: number) => {
  const y = 330 + 84 * place;
  return `<rect x="68" y="${y}" width="239" height="64" rx="14" fill="${Colors.LogoLight}"/>
    <circle cx="100" cy="${y + 32}" r="14" fill="${Colors.PrimaryGreen}"/>
    <path d="M93 ${y + 32}l5 5l9 -10" fill="none" stroke="white" stroke-width="3" stroke-linecap="round"/>
    ${text(words, y + 38, 17, Colors.DarkGray, 126, 'start')}`;
};

/** A page of a guide as large as a phone's screen: its number, a title and three points. The last page is green. */
const guidePage = (step: number, title: string, points: string[], isLast = false) => {
  const [ground, ink] = isLast ? [Colors.PrimaryGreen, 'white'] : [Colors.Background1, Colors.Trousers];
  return picture(`<svg xmlns="http://www.w3.org/2000/svg" width="375" height="812" viewBox="0 0 375 812" font-family="sans-serif">
    <rect width="375" height="812" fill="${ground}"/>
    <circle cx="187.5" cy="140" r="44" fill="${Colors.SecondaryOrange}"/>
    ${text(String(step), 156, 44, 'white')}
    ${text(title, 245, 28, ink)}
    <rect x="44" y="300" width="287" height="292" rx="24" fill="white"/>
    ${points.map(tickedLine).join('')}
  </svg>`);
};

const REQUEST = 'GET /app/img/tutorial/student_apply_case_instruction';
const posting = guidePage(1, '發出補習請求', ['選擇科目及年級', '填寫地區及時間', '自訂每小時學費']);

type GuidePage = [title: string, ...points: string[]];

const chatGuide = (name: string, pages: GuidePage[]): HttpRoutes =>
  Object.fromEntries(
    pages.map(([title, ...points], place) => [
      `GET /app/img/tutorial/${name}_${place + 1}.png`,
      guidePage(place + 1, title, points, place === pages.length - 1),
    ]),
  );

const TUTOR_CHAT: GuidePage[] = [
  ['歡迎來到聊天室', '與學生直接對話', '可傳送相片及語音', '毋須交換電話'],
  ['先了解學生', '學生的程度', '需要改善的地方', '學生的目標'],
  ['查看個案', '按右邊的「個案」', '查看學費及時數', '隨時重溫守則'],
  ['選定時間', '與學生商議', '按「選定時間」', '揀選首堂日期'],
  ['確認補習', '按「確認補習」', '細閱確認信', '可使用優惠券'],
  ['等待學生付款', '學生向平台預繳', '付款前切勿上課', '付款後會通知你'],
  ['配對成功', '取得學生電話', '帶備成績證明', '準時上課'],
];

const STUDENT_CHAT: GuidePage[] = [
  ['歡迎來到聊天室', '與導師直接對話', '可傳送相片及語音', '毋須交換電話'],
  ['先了解導師', '教學經驗', '教學方法', '會否提供筆記'],
  ['查看個案', '按右邊的「個案」', '查看學費及時數', '隨時重溫守則'],
  ['選定時間', '與導師商議', '按「選定時間」', '揀選首堂日期'],
  ['確認補習', '按「確認補習」', '核對學費及時間', '等待導師回覆'],
  ['繳交學費', '在期限前付款', '學費由平台保管', '限期內取消可退款'],
  ['配對成功', '取得導師電話', '準時上課', '課後領取獎學金'],
];

const RULES_SIGN = `<svg xmlns="http://www.w3.org/2000/svg" width="34" height="34" viewBox="0 0 34 34">
  <circle cx="17" cy="17" r="17" fill="${Colors.SecondaryOrange}"/>
  <path d="M17 8v11M17 26v.1" stroke="white" stroke-width="4" stroke-linecap="round"/>
</svg>`;

/** The pictures of the app's guides. */
export const guideRoutes: HttpRoutes = {
  ...chatGuide('chat_tutor', TUTOR_CHAT),
  ...chatGuide('chat_new', STUDENT_CHAT),
  'GET /app/img/tmp/icon_chatroom_rule_alert.png': picture(RULES_SIGN),
  [`${REQUEST}_1_android.png`]: posting,
  [`${REQUEST}_1_ios.png`]: posting,
  [`${REQUEST}_2.png`]: guidePage(2, '挑選導師', ['導師主動申請', '比較成績及評價', '亦可邀請心儀導師']),
  [`${REQUEST}_3.png`]: guidePage(3, '在聊天室商議', ['了解教學方法', '約定上課時間', '雙方確認課堂']),
  [`${REQUEST}_4.png`]: guidePage(
    4,
    '付款，開始上課',
    ['在平台預繳學費', '取得導師電話', '課後領取獎學金'],
    true,
  ),
};
