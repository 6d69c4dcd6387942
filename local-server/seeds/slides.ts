import { Colors } from '@/config/Colors';
import { box, drawPng, ellipse } from '../drawing';

const { Logo, TousersDark, SecondaryOrange, OrangeExtraLight } = Colors;
const WHITE = '#FFFFFF';

const scenes = {
  search: () => [
    box(TousersDark, [222, 400, 28, 110], 14),
    ellipse(TousersDark, [166, 280, 140, 140]),
    ellipse(WHITE, [182, 296, 108, 108]),
    ellipse(SecondaryOrange, [219, 316, 34, 34]),
    box(SecondaryOrange, [208, 354, 56, 32], 16),
    ...[330, 375, 420].map((y) => box(Logo, [72, y, 80, 20], 10)),
  ],
  talk: () => [
    box(Logo, [75, 305, 170, 85], 26),
    box(SecondaryOrange, [130, 410, 170, 85], 26),
    ...[112, 150, 188].flatMap((x) => [
      ellipse(WHITE, [x, 338, 20, 20]),
      ellipse(WHITE, [x + 55, 443, 20, 20]),
    ]),
  ],
  lesson: () => [
    box(OrangeExtraLight, [92, 315, 190, 180], 18),
    box(SecondaryOrange, [92, 315, 190, 48], 18),
    ...[132, 230].map((x) => box(TousersDark, [x, 298, 12, 38], 6)),
    ...[385, 438].flatMap((y) =>
      [115, 170, 225].map((x) => box(x === 170 && y === 438 ? Logo : WHITE, [x, y, 34, 34], 8)),
    ),
  ],
};

type Slide = keyof typeof scenes;

export const SLIDES: readonly Slide[] = ['search', 'talk', 'lesson'];

const drawn: Partial<Record<Slide, Buffer>> = {};

/** A picture of the slide show that ends a sign-up, as large as a phone's screen. */
export const slidePicture = (slide: Slide): Buffer => {
  drawn[slide] ??= drawPng(375, 812, [
    box(Logo, [0, 0, 375, 812]),
    ellipse(WHITE, [27, 240, 320, 320]),
    ...scenes[slide](),
  ]);
  return drawn[slide];
};
