/*
 * Draws the offer and campaign pictures from shared shapes and maps them to HTTP paths. An offer
 * is a heading, a scene and a card of ticked points, while the campaign picture reuses the scene
 * with its own rows. The drawing happens once, as the module loads, so requests get ready content.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { at, card, coin, coupon, disc, gift, ground, star, svg, tick, words } from '../seeds/artwork';
import { plainPage } from '../seeds/plainPage';

/**
 * Half of the 375 width that the full-size pictures share, so centred text and shapes use it as x.
 */
const MIDDLE = 187.5;

/**
 * Shapes are joined in painting order: the discs come first so that the centrepiece lies over
 * them. Heights follow y, so with y at 280 the coins sit at 214 and 332, but the x values assume a
 * width of 375.
 */
const scene = (y: number, centrepiece: string) =>
  [
    disc(MIDDLE, y, 112, Colors.PeachOrange, 0.22),
    disc(MIDDLE, y, 84, Colors.PeachOrange, 0.35),
    at(MIDDLE, y, 1.8, centrepiece, -6),
    at(72, y - 66, 1.3, coin),
    at(306, y + 52, 1.1, coin),
    at(298, y - 80, 1.3, star),
    at(70, y + 72, 1, star),
  ].join('');

/**
 * The card runs from 420 to 570 and the ticks stand at 453, 495 and 537, so three points fit and a
 * fourth would fall below it. On a white ground the card takes another colour, or it would vanish.
 */
const offer = (
  fill: string,
  ink: string,
  centrepiece: string,
  [partner, title, ...points]: [string, string, ...string[]],
) =>
  svg(
    375,
    696,
    ground(fill),
    words(partner, MIDDLE, 88, 18, ink, 'middle'),
    words(title, MIDDLE, 132, 32, ink, 'middle'),
    scene(280, centrepiece),
    card(36, 420, 303, 150, 18, fill === 'white' ? Colors.Background1 : 'white'),
    ...points.map(
      (point, place) =>
        at(68, 453 + 42 * place, 0.9, tick) + words(point, 90, 458 + 42 * place, 15, Colors.DarkGray),
    ),
  );

const COUPON_STEPS = ['按「立即兌換」領取優惠券', '到店出示優惠券', '每人限換一次'];

/**
 * Button labels are centred by hand: 274 + 72 / 2 = 310 and 250 + 88 / 2 = 294. Moving a button
 * means moving its label.
 */
const promotion = svg(
  375,
  557,
  ground(Colors.Logo, Colors.Trousers),
  words('配對成功', MIDDLE, 70, 20, 'white', 'middle'),
  words('送你直播課程', MIDDLE, 110, 32, 'white', 'middle'),
  scene(240, gift),
  card(20, 368, 335, 50, 14),
  words('邀請朋友一起補習', 36, 398, 15, Colors.DarkGray),
  card(274, 378, 72, 30, 15, Colors.SecondaryOrange),
  words('去帳戶', 310, 398, 14, 'white', 'middle'),
  card(20, 446, 335, 50, 14),
  words('成功配對一位導師', 36, 476, 15, Colors.DarkGray),
  card(250, 456, 88, 30, 15, Colors.SecondaryOrange),
  words('搜尋導師', 294, 476, 14, 'white', 'middle'),
);

const PICTURES = 'GET /app/img/promote';

/** The pictures of offers and campaigns, and sample pages in place of the partners' own. */
export const offerRoutes: HttpRoutes = {
  [`${PICTURES}/offer_referral.png`]: offer('white', Colors.Trousers, gift, [
    '推薦好友',
    '賺取 $20 優惠券',
    '分享你的專屬優惠碼',
    '朋友登記並輸入優惠碼',
    '成功推薦即獲優惠券',
  ]),
  [`${PICTURES}/offer_A.png`]: offer('#3369BE', 'white', coupon('半價'), [
    '澄光美研',
    '面部護理體驗',
    '新客戶專享',
    '按「立即兌換」購買',
    '每人限用一次',
  ]),
  [`${PICTURES}/offer_B.png`]: offer('#FBBD5C', '#5A3A00', coupon('免費'), [
    '小巷茶室',
    '請你飲奶茶',
    ...COUPON_STEPS,
  ]),
  [`${PICTURES}/offer_C.png`]: offer('#5CBDB4', 'white', coupon('免費'), [
    '靜讀空間',
    '自修室兩小時',
    ...COUPON_STEPS,
  ]),
  [`${PICTURES}/offer_D.png`]: offer('#F1CA9C', '#5A3A00', coupon('免費'), [
    '晴天影樓',
    '學生證件相',
    ...COUPON_STEPS,
  ]),
  [`${PICTURES}/offer_E.png`]: offer('white', Colors.Trousers, gift, [
    '青禾網店',
    '專屬護膚配方',
    '自由配搭精華',
    '適用於不同護膚步驟',
    '網店限定優惠',
  ]),
  [`${PICTURES}/voucher.png`]: svg(140, 140, at(70, 70, 1.2, coupon('$100'), -8)),
  [`${PICTURES}/campaign.png`]: promotion,
  'GET /partners/': plainPage('合作商戶', '<p>這是合作商戶網頁的示例。</p>'),
};
