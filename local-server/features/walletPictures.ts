import { Colors } from '@/config/Colors';
import type { HttpRoutes } from '../http';
import { picture } from '../letters';

const { Logo, LogoLight, Trousers, SecondaryOrange, PeachOrange, DarkGray, RegularGray } = Colors;
const GOLD = '#F6BF3F';

const drawing = (width: number, height: number, shapes: string) =>
  picture(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif" text-anchor="middle">${shapes}</svg>`,
  );

const rect = (x: number, y: number, width: number, height: number, fill: string, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;

const words = (text: string, x: number, y: number, size: number, fill: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="bold" fill="${fill}">${text}</text>`;

const badge = (text: string, colour: string) =>
  drawing(50, 32, rect(3, 3, 44, 26, colour, 7) + words(text, 25, 21, 14, 'white'));

const corner = (x: number, y: number) =>
  rect(x, y, 48, 48, DarkGray, 6) +
  rect(x + 7, y + 7, 34, 34, 'white', 3) +
  rect(x + 14, y + 14, 20, 20, DarkGray, 2);

/** Looks like a QR code, with the word "sample" on it. */
const sampleCode = (service: string) =>
  drawing(
    200,
    200,
    rect(0, 0, 200, 200, LogoLight, 12) +
      [corner(12, 12), corner(140, 12), corner(12, 140)].join('') +
      words('樣本', 100, 100, 28, SecondaryOrange) +
      words(`${service}・不能付款`, 100, 124, 13, RegularGray),
  );

const bow = `<path d="M85 34C60 0 40 30 85 34C130 30 110 0 85 34" fill="none" stroke="${SecondaryOrange}" stroke-width="7" stroke-linejoin="round"/>`;
const lid = bow + rect(33, 34, 104, 22, Trousers, 6) + rect(77, 34, 16, 22, PeachOrange);
const carton = rect(41, 56, 88, 64, Logo, 6) + rect(77, 56, 16, 64, PeachOrange);
const coin = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${GOLD}"/>${words('$', x, y + radius * 0.42, radius * 1.2, 'white')}`;

const pictures = {
  icon_fps: badge('FPS', Logo),
  icon_octopus_v2: badge('八', SecondaryOrange),
  img_qrcode_wechatpay_new: sampleCode('微信支付'),
  img_qrcode_payme: sampleCode('PayMe'),
  qrcode_alipay: sampleCode('支付寶'),
  img_qrcode_octopus01: sampleCode('八達通'),
  icon_coupon_swipe: drawing(190, 50, words('向右滑動換領 ›››', 108, 31, 16, RegularGray)),
  icon_gift_green: drawing(170, 124, carton + lid),
  icon_gift_green_open: drawing(
    200,
    164,
    `${coin(82, 82, 17)}${coin(46, 56, 11)}${coin(162, 104, 9)}<g transform="translate(15 40)">${carton}</g><g transform="translate(52 -14) rotate(20)">${lid}</g>`,
  ),
  banner_student_referral: drawing(
    375,
    120,
    `${rect(0, 0, 375, 120, LogoLight)}${words('推薦朋友 齊賺獎賞', 124, 56, 22, Trousers)}${words('分享你的推薦碼 ›', 88, 84, 14, SecondaryOrange)}
    ${coin(250, 84, 11)}${coin(346, 32, 13)}<g transform="translate(232 10) scale(0.8)">${carton}${lid}</g>`,
  ),
};

/** The web host's pictures for payments, coupons and the student's account. */
export const walletPictureRoutes: HttpRoutes = Object.fromEntries(
  Object.entries(pictures).map(([name, picture]) => [`GET /app/img/tmp/${name}.png`, picture]),
);
