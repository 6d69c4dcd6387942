/*
 * Draws pictures by joining strings of SVG markup. Shapes, texts and finished figures are plain
 * fragments; `at` places a fragment, and `svg` wraps the fragments in a document and passes it to
 * `picture` to get an HTTP handler. What comes later covers what came before, so backgrounds must
 * go first. Texts are inserted as they are, so characters such as `&` and `<` have to be escaped
 * by the caller.
 */
import { Colors } from '@/config/Colors';
import type { HttpHandler } from '../http';
import { picture } from '../letters';

/** SVG parts for banners, posters and the pages of the tour. Each is drawn around its own origin. */

const DARK = '#26424A';
const GOLD = '#F6BF3F';

export const svg = (width: number, height: number, ...parts: string[]): HttpHandler => {
  // The view box repeats the size, so the parts are placed in the same units as `width` and
  // `height`.
  const size = `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  return picture(
    `<svg xmlns="http://www.w3.org/2000/svg" ${size} font-family="sans-serif">${parts.join('')}</svg>`,
  );
};

/**
 * SVG applies these from right to left: the part is scaled and turned around its own origin, then
 * moved, so `x` and `y` are not scaled. With a scale of 2 at 100, 50, a `coin` of radius 16 gets a
 * radius of 32 around that point.
 */
export const at = (x: number, y: number, scale: number, part: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${part}</g>`;

/**
 * The gradient runs from the top left to the bottom right corner; with one colour, both stops are
 * equal and the ground is plain. Its id is fixed, so use it once per picture.
 */
export const ground = (from: string, to = from) =>
  `<linearGradient id="ground" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
  <rect width="100%" height="100%" fill="url(#ground)"/>`;

export const disc = (x: number, y: number, radius: number, fill: string, opacity = 1) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" fill-opacity="${opacity}"/>`;

/**
 * A corner of half the height gives round ends, as for the button of `banner`, which is 26 high
 * with a corner of 13.
 */
export const card = (x: number, y: number, width: number, height: number, corner: number, fill = 'white') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;

/**
 * `y` is the baseline of the text, not its top. Sizes above 15 are bold, so in `banner` the title
 * of 22 is bold and the line of 13 is not.
 */
export const words = (text: string, x: number, y: number, size: number, fill: string, anchor = 'start') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-weight="${size > 15 ? 'bold' : 'normal'}" fill="${fill}" text-anchor="${anchor}">${text}</text>`;

export const star = `<path d="M0-10l3 6.3 6.8.9-5 4.8 1.3 6.8L0 5.5-6.1 8.8-4.8 2l-5-4.8 6.8-.9z" fill="${GOLD}" stroke="${GOLD}" stroke-width="2" stroke-linejoin="round"/>`;

export const coin = `${disc(0, 0, 16, GOLD)}${disc(0, 0, 12, '#FFE29A')}${words('$', 0, 6, 17, '#D99100', 'middle')}`;

export const tick = `${disc(0, 0, 12, Colors.Logo)}<path d="M-5 0l3.5 4 7-8" fill="none" stroke="white" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The two halves of a gift. */
export const giftBox = `${card(-30, -10, 60, 46, 5, Colors.PrimaryGreen)}${card(-6, -10, 12, 46, 0, Colors.PeachOrange)}`;
export const giftLid = `<path d="M0-22c-22-24-36 2 0 0c36 2 22-24 0 0" fill="none" stroke="${Colors.SecondaryOrange}" stroke-width="6"/>
  ${card(-35, -22, 70, 17, 4, Colors.Trousers)}${card(-6, -22, 12, 17, 0, Colors.PeachOrange)}`;

/**
 * The lid reaches down to -5 and the box starts at -10, so the lid must come last to cover the
 * upper edge of the box.
 */
export const gift = giftBox + giftLid;

/**
 * One stroke draws both hands: from the top to the centre, then on to about four o'clock.
 */
export const clock = `${disc(0, 0, 34, 'white')}<circle r="27" fill="none" stroke="${Colors.Logo}" stroke-width="3"/>
  <path d="M0-17V0l12 8" fill="none" stroke="${Colors.Trousers}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The ticket is 108 wide and 56 high around the origin. The arcs of radius 8 bend inwards and cut
 * the notches at both sides. The text is centred on -10 to leave room for the dashed line at 28,
 * and it isn't shrunk to fit, so it must be short.
 */
export const coupon = (
  text: string,
) => `<path d="M-48-28h96a6 6 0 0 1 6 6v14a8 8 0 0 0 0 16v14a6 6 0 0 1-6 6h-96a6 6 0 0 1-6-6V8a8 8 0 0 0 0-16v-14a6 6 0 0 1 6-6z" fill="white"/>
  <path d="M28-22v46" stroke="${Colors.PeachOrange}" stroke-width="2" stroke-dasharray="4 4"/>${words(text, -10, 9, 24, '#F2683C', 'middle')}`;

/** Head and shoulders of a person. The origin is the neck. */
export const person = (shirt: string, hair: 'long' | 'short' | 'bun') =>
  `${hair === 'long' ? `<path d="M-24-28a24 26 0 0 1 48 0l5 36h-58z" fill="${DARK}"/>` : ''}${hair === 'bun' ? disc(0, -53, 10, DARK) : ''}
  <path d="M-42 80c0-50 14-76 42-76s42 26 42 76z" fill="${shirt}"/>${card(-7, -10, 14, 22, 7, '#F6C6A8')}
  <ellipse cy="-25" rx="18" ry="20" fill="#FFD9C2"/>
  <path d="M-20-25c-2-18 7-26 20-26s22 8 20 26c-3-6-5-9-8-11-8 1-16-1-22-5-4 4-7 9-10 16z" fill="${DARK}"/>
  ${disc(-7, -24, 2, DARK)}${disc(7, -24, 2, DARK)}${disc(-11, -18, 3, Colors.SecondaryOrange, 0.3)}${disc(11, -18, 3, Colors.SecondaryOrange, 0.3)}
  <path d="M-5-16q5 5 10 0" fill="none" stroke="${DARK}" stroke-width="1.8" stroke-linecap="round"/>`;

/** A person in a circle with the radius 50. */
export const portrait = (fill: string, somebody: string) =>
  `<clipPath id="round"><circle r="50"/></clipPath><g clip-path="url(#round)">${disc(0, 0, 50, fill)}${at(0, 18, 0.95, somebody)}</g>`;

/**
 * A banner, three times as wide as high, with a title, a line of text and a button at the left, and a picture at the
 * right.
 */
export const banner = (
  [from, to]: [string, string],
  [title, line, call]: [string, string, string],
  ...scene: string[]
) =>
  svg(
    360,
    120,
    ground(from, to),
    disc(290, 84, 88, 'white', 0.14),
    disc(290, 84, 62, 'white', 0.16),
    words(title, 20, 40, 22, 'white'),
    words(line, 20, 62, 13, 'white'),
    card(20, 76, 84, 26, 13),
    words(call, 62, 93.5, 13, from, 'middle'),
    ...scene,
  );
