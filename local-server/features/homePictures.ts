/*
 * Draws the pictures of the home screen as SVG: the gift button, the poster for premium tutors,
 * the reviewers' portraits and the three pages of the tour. Small helpers place shared artwork at
 * fixed coordinates, and the route table puts their results together once, when the module loads.
 * Parts are painted in the order in which they are passed, so a background has to come before what
 * stands on it.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import {
  at,
  card,
  coin,
  disc,
  gift,
  ground,
  person,
  portrait,
  star,
  svg,
  tick,
  words,
} from '../seeds/artwork';

const { Trousers, SecondaryOrange, PrimaryGreen, LogoLight, OrangeLighter, ContentGray } = Colors;
const PALE_BLUE = '#DCEBFF';

/**
 * These three figures appear both on the poster and in the tour, so a change here shows in both.
 */
const natalie = person(SecondaryOrange, 'long');
const marcus = person(Trousers, 'short');
const hazel = person(Colors.blue, 'bun');

/**
 * The scene is painted over the pale disc and under the two texts. The dots lie at 167.5, 187.5
 * and 207.5, centred on the page, and the one for `step` is green. Their number is fixed, so a
 * fourth page would need a fourth dot.
 */
const tourPage = (step: number, title: string, line: string, ...scene: string[]) =>
  svg(
    375,
    812,
    ground('#F4FCFA', '#DDF5F0'),
    disc(187.5, 320, 160, '#C9EFE8', 0.7),
    ...scene,
    words(title, 187.5, 570, 28, Trousers, 'middle'),
    words(line, 187.5, 606, 15, ContentGray, 'middle'),
    ...[1, 2, 3].map((dot) => disc(147.5 + 20 * dot, 650, 5, dot === step ? PrimaryGreen : '#BFDCD7')),
  );

/**
 * `y` is the top edge of the card. The portrait sits at `y + 38`, half of the height of 76, and
 * the stars run from 149 to 221 in steps of 18. The tour sets its cards 88 apart, which leaves
 * gaps of 12. The stars need `join('')`, as adding the list itself to the text would put commas
 * between them.
 */
const tutorCard = (y: number, fill: string, somebody: string) =>
  card(62, y, 251, 76, 16) +
  at(102, y + 38, 0.54, portrait(fill, somebody)) +
  card(142, y + 20, 96, 10, 5, '#CFE3E0') +
  [0, 1, 2, 3, 4].map((place) => at(149 + 18 * place, y + 50, 0.62, star)).join('');

/**
 * Used with `map`, which passes the index as `place`. Four lines put the ticks at 256, 302, 348
 * and 394, inside the card from 200 to 436. The text sits 6 lower than its tick, because its
 * position is the baseline.
 */
const requestLine = (text: string, place: number) =>
  at(112, 256 + 46 * place, 1, tick) + words(text, 134, 262 + 46 * place, 16, Colors.Matterhorn);

/**
 * The portrait's centre is at 50,50, the middle of a square of 100.
 */
const reviewer = (fill: string, somebody: string) => svg(100, 100, at(50, 50, 1, portrait(fill, somebody)));

/**
 * Both prefixes begin with the method, since the finished strings are keys of the route table.
 */
const PICTURES = 'GET /app/img/tmp';
const TOUR = 'GET /app/img/tutorial/instruction';

/** Pictures of the floating gift button, the poster for premium tutors, and the tour for new students. */
export const homePictureRoutes: HttpRoutes = {
  [`${PICTURES}/icon_earn_discount_v4.png`]: svg(
    64,
    101,
    disc(27, 54, 23.5, Trousers, 0.08),
    disc(27, 53, 22, Trousers, 0.12),
    disc(27, 52, 21, 'white'),
    at(27, 52, 0.38, gift),
    at(43, 36, 0.5, coin),
  ),
  [`${PICTURES}/premiumtutorial.png`]: svg(
    375,
    250,
    ground(Trousers, '#2CC8BD'),
    disc(277, 190, 130, 'white', 0.12),
    disc(277, 190, 92, 'white', 0.14),
    words('精選導師', 46, 112, 34, 'white'),
    words('經專業篩選的資深導師', 47, 142, 15, 'white'),
    ...[0, 1, 2, 3, 4].map((place) => at(56 + 24 * place, 170, 0.85, star)),
    at(274, 160, 1.6, natalie),
    at(326, 62, 1.3, tick),
  ),
  [`${PICTURES}/premiumtutorial_2.png`]: svg(
    375,
    180,
    words('資深導師，用心教學', 187.5, 48, 20, Trousers, 'middle'),
    at(62.5, 124, 0.92, portrait(OrangeLighter, natalie)),
    at(187.5, 124, 0.92, portrait(LogoLight, marcus)),
    at(312.5, 124, 0.92, portrait(PALE_BLUE, hazel)),
  ),
  [`${PICTURES}/premiumtutorial_feedback_1.png`]: reviewer(OrangeLighter, person(Trousers, 'bun')),
  [`${PICTURES}/premiumtutorial_feedback_2.png`]: reviewer(PALE_BLUE, person(Colors.blue, 'short')),
  [`${PICTURES}/premiumtutorial_feedback_3.png`]: reviewer(LogoLight, person(PrimaryGreen, 'long')),

  [`${TOUR}_1.png`]: tourPage(
    1,
    '按科目搜尋導師',
    '成績、評價和學費，一目了然',
    tutorCard(194, OrangeLighter, natalie),
    tutorCard(282, LogoLight, marcus),
    tutorCard(370, PALE_BLUE, hazel),
  ),
  [`${TOUR}_2.png`]: tourPage(
    2,
    '發出補習請求',
    '寫下你的需要，導師主動申請',
    card(82, 200, 190, 236, 20),
    ...['中三數學', '沙田區', '逢星期六', '每小時 $220'].map(requestLine),
    at(288, 420, 0.95, portrait(OrangeLighter, person(PrimaryGreen, 'long'))),
  ),
  [`${TOUR}_3.png`]: tourPage(
    3,
    '傾好先上課',
    '在聊天室約定時間，確認後才付款',
    at(78, 256, 0.72, portrait(OrangeLighter, person(PrimaryGreen, 'long'))),
    card(124, 228, 186, 56, 20),
    words('星期六下午可以嗎？', 217, 262, 16, Colors.Matterhorn, 'middle'),
    at(298, 346, 0.72, portrait('white', marcus)),
    card(80, 318, 172, 56, 20, Trousers),
    words('沒問題，到時見！', 170, 352, 16, 'white', 'middle'),
    at(187.5, 428, 2, tick),
  ),
};
