/*
 * Draws the guides' pages as SVG and maps each to the address of a picture. Everything is drawn
 * once, when the module loads, and requests get the finished result. The chat guides are made from
 * tables of texts, while the pages about posting a request are listed one by one. The addresses
 * end in `.png` although the content is SVG.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { at, card, disc, ground, svg, tick, words } from '../seeds/artwork';

/**
 * Half the page width of 375, for centred texts.
 */
const MIDDLE = 187.5;

const tickedLine = (line: string, place: number) => {
  // The three lines lie at 362, 446 and 530. Their boxes reach from 330 to 562, inside the white
  // card from 300 to 592. A fourth would end at 646, below the card, so a page has room for three
  // points.
  const y = 362 + 84 * place;
  return (
    card(68, y - 32, 239, 64, 14, Colors.LogoLight) +
    at(100, y, 1.15, tick) +
    words(line, 126, y + 6, 17, Colors.DarkGray)
  );
};

/** A page of a guide as large as a phone's screen: its number, a title and three points. The last page is green. */
const guidePage = (step: number, title: string, points: string[], isLast = false) =>
  svg(
    375,
    812,
    ground(isLast ? Colors.PrimaryGreen : Colors.Background1),
    disc(MIDDLE, 140, 44, Colors.SecondaryOrange),
    words(String(step), MIDDLE, 156, 44, 'white', 'middle'),
    words(title, MIDDLE, 245, 28, isLast ? 'white' : Colors.Trousers, 'middle'),
    card(44, 300, 287, 292, 24),
    ...points.map(tickedLine),
  );

/**
 * The start of the route names for the request guide. The method belongs to it, since it is part
 * of a route's key.
 */
const REQUEST = 'GET /app/img/tutorial/student_apply_case_instruction';
/**
 * Drawn once and shared by the Android and iOS addresses of the first page.
 */
const posting = guidePage(1, '發出補習請求', ['選擇科目及年級', '填寫地區及時間', '自訂每小時學費']);

type GuidePage = [title: string, ...points: string[]];

/**
 * File names and printed numbers count from 1, so the first page of `chat_tutor` is
 * `chat_tutor_1.png`. The last row gets the green page, however many there are.
 */
const chatGuide = (name: string, pages: GuidePage[]): HttpRoutes =>
  Object.fromEntries(
    pages.map(([title, ...points], place) => [
      `GET /app/img/tutorial/${name}_${place + 1}.png`,
      guidePage(place + 1, title, points, place === pages.length - 1),
    ]),
  );

/**
 * The order of the rows sets the page numbers; a row put in between moves all later pages to other
 * addresses.
 */
const TUTOR_CHAT: GuidePage[] = [
  ['歡迎來到聊天室', '與學生直接對話', '可傳送相片及語音', '毋須交換電話'],
  ['先了解學生', '學生的程度', '需要改善的地方', '學生的目標'],
  ['查看個案', '按右邊的「個案」', '查看學費及時數', '隨時重溫守則'],
  ['選定時間', '與學生商議', '按「選定時間」', '揀選首堂日期'],
  ['確認補習', '按「確認補習」', '細閱確認信', '可使用優惠券'],
  ['等待學生付款', '學生向平台預繳', '付款前切勿上課', '付款後會通知你'],
  ['配對成功', '取得學生電話', '帶備成績證明', '準時上課'],
];

/**
 * Follows the tutors' guide page by page: on page 6 the student pays while the tutor waits for the
 * payment.
 */
const STUDENT_CHAT: GuidePage[] = [
  ['歡迎來到聊天室', '與導師直接對話', '可傳送相片及語音', '毋須交換電話'],
  ['先了解導師', '教學經驗', '教學方法', '會否提供筆記'],
  ['查看個案', '按右邊的「個案」', '查看學費及時數', '隨時重溫守則'],
  ['選定時間', '與導師商議', '按「選定時間」', '揀選首堂日期'],
  ['確認補習', '按「確認補習」', '核對學費及時間', '等待導師回覆'],
  ['繳交學費', '在期限前付款', '學費由平台保管', '限期內取消可退款'],
  ['配對成功', '取得導師電話', '準時上課', '課後領取獎學金'],
];

/** The pictures of the app's guides. */
export const guideRoutes: HttpRoutes = {
  ...chatGuide('chat_tutor', TUTOR_CHAT),
  ...chatGuide('chat_new', STUDENT_CHAT),
  'GET /app/img/tmp/icon_chatroom_rule_alert.png': svg(
    34,
    34,
    disc(17, 17, 17, Colors.SecondaryOrange),
    words('!', 17, 26, 26, 'white', 'middle'),
  ),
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
