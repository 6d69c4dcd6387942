/*
 * Draws the wallet's badges, sample payment codes, gifts and banner as SVG, and turns them into
 * routes. The keys of `pictures` become the file names in the paths, so renaming a key changes the
 * address under which its picture is found. The pictures are built once, when the module loads.
 */
import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { at, card, coin, gift, giftBox, giftLid, ground, svg, words } from '../seeds/artwork';

const { Logo, LogoLight, Trousers, SecondaryOrange, DarkGray, RegularGray } = Colors;

/**
 * The card leaves a margin of 3 on each side: 3 + 44 + 3 = 50 and 3 + 26 + 3 = 32.
 */
const badge = (text: string, colour: string) =>
  svg(50, 32, card(3, 3, 44, 26, 7, colour), words(text, 25, 21.5, 16, 'white', 'middle'));

/**
 * Three squares of 48, 34 and 20, each 7 further in, so they share a centre. They must be joined
 * from the largest to the smallest, or the large one would cover the others. Placed at 12 or 140,
 * a corner keeps 12 from the edge of the picture, as 140 + 48 + 12 = 200.
 */
const corner = (x: number, y: number) =>
  card(x, y, 48, 48, 6, DarkGray) + card(x + 7, y + 7, 34, 34, 3) + card(x + 14, y + 14, 20, 20, 2, DarkGray);

/** Looks like a QR code, with the word "sample" on it. */
const sampleCode = (service: string) =>
  svg(
    200,
    200,
    card(0, 0, 200, 200, 12, LogoLight),
    corner(12, 12),
    corner(140, 12),
    corner(12, 140),
    words('樣本', 100, 100, 28, SecondaryOrange, 'middle'),
    words(`${service}・不能付款`, 100, 124, 13, RegularGray, 'middle'),
  );

const pictures = {
  icon_fps: badge('FPS', Logo),
  icon_octopus_v2: badge('八', SecondaryOrange),
  img_qrcode_wechatpay_new: sampleCode('微信支付'),
  img_qrcode_payme: sampleCode('PayMe'),
  qrcode_alipay: sampleCode('支付寶'),
  img_qrcode_octopus01: sampleCode('八達通'),
  icon_coupon_swipe: svg(190, 50, words('向右滑動換領 ›››', 108, 31, 16, RegularGray, 'middle')),
  icon_gift_green: svg(170, 124, at(85, 67, 1.5, gift)),
  icon_gift_green_open: svg(
    200,
    164,
    at(100, 110, 1.5, giftBox),
    at(110, 76, 1.5, giftLid, 20),
    at(82, 82, 1.1, coin),
    at(46, 56, 0.7, coin),
    at(162, 104, 0.6, coin),
  ),
  banner_student_referral: svg(
    375,
    120,
    ground(LogoLight),
    words('推薦朋友 齊賺獎賞', 28, 56, 22, Trousers),
    words('分享你的推薦碼 ›', 28, 84, 14, SecondaryOrange),
    at(300, 63, 1.2, gift),
    at(250, 84, 0.7, coin),
    at(346, 32, 0.8, coin),
  ),
};

/** The web host's pictures for payments, coupons and the student's account. */
export const walletPictureRoutes: HttpRoutes = Object.fromEntries(
  Object.entries(pictures).map(([name, picture]) => [`GET /app/img/tmp/${name}.png`, picture]),
);
