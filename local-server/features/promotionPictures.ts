import { Colors } from '@/config/Colors';
import { box, drawPng, ellipse, type Shape } from '../drawing';
import type { HttpRoutes } from '../http';

const GOLD = '#F6BF3F';
const PALE_GOLD = '#FFE29A';

const coin = (left: number, top: number, size: number): Shape[] => [
  ellipse(GOLD, [left, top, size, size]),
  ellipse(PALE_GOLD, [left + 0.14 * size, top + 0.14 * size, 0.72 * size, 0.72 * size]),
  box(GOLD, [left + 0.38 * size, top + 0.38 * size, 0.24 * size, 0.24 * size], 0.03 * size),
];

const gift = (left: number, top: number, size: number): Shape[] => {
  const at = (x: number, y: number, width: number, height: number): [number, number, number, number] => [
    left + x * size,
    top + y * size,
    width * size,
    height * size,
  ];
  return [
    ellipse(Colors.SecondaryOrange, at(0.14, 0.04, 0.38, 0.2), 25),
    ellipse(Colors.SecondaryOrange, at(0.48, 0.04, 0.38, 0.2), -25),
    box(Colors.PrimaryGreen, at(0.07, 0.4, 0.86, 0.6), 0.07 * size),
    box(Colors.Trousers, at(0, 0.24, 1, 0.2), 0.06 * size),
    box(Colors.PeachOrange, at(0.42, 0.24, 0.16, 0.76)),
  ];
};

/** A picture that is drawn when it is first requested. */
const picture = (width: number, height: number, shapes: Shape[]) => {
  let body: Buffer | undefined;
  return () => {
    body ??= drawPng(width, height, shapes);
    return { type: 'image/png', body };
  };
};

/** The web host's pictures for promotions. */
export const promotionPictureRoutes: HttpRoutes = {
  'GET /app/img/tmp/icon_message_reply.png': picture(72, 72, [
    box(Colors.SecondaryOrange, [4, 8, 64, 46], 14),
    ellipse(Colors.SecondaryOrange, [12, 42, 14, 24], 30),
    ...[17, 32, 47].map((left) => ellipse(Colors.white, [left, 27, 8, 8])),
  ]),
  'GET /app/img/tmp/icon_user4.png': picture(120, 120, [
    box(Colors.LogoLight, [0, 0, 120, 120]),
    ellipse(Colors.Trousers, [18, 80, 84, 80]),
    ellipse(Colors.Trousers, [30, 18, 60, 58]),
    ellipse(Colors.PeachOrange, [37, 30, 46, 48]),
    ...[26, 84].map((left) => box(Colors.SecondaryOrange, [left, 44, 10, 20], 5)),
  ]),
  'GET /app/img/tmp/poster_referral.png': picture(360, 480, [
    box(Colors.LogoLight, [0, 0, 360, 480]),
    ellipse(Colors.white, [30, 60, 300, 300]),
    ...coin(36, 96, 64),
    ...coin(262, 70, 52),
    ...coin(276, 268, 44),
    ...gift(100, 124, 160),
  ]),
};
