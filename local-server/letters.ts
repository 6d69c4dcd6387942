import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { HttpAnswer, HttpHandler } from './http';

/**
 * Chinese fonts for machines that have none. Each weight has a style sheet, which names a file for every few
 * characters.
 */
const folder = dirname(createRequire(__filename).resolve('@fontsource/noto-sans-tc/package.json'));
export const fontFiles = join(folder, 'files');
const WEIGHTS = ['400', '700'];

const sheet = (weight: string): string => readFileSync(join(folder, `${weight}.css`), 'utf8');

/** The fonts are renamed to one that the app's styles use anyway, so the app needs no change for them. */
export const fontSheet = (): string =>
  WEIGHTS.map(sheet).join('\n').replaceAll("'Noto Sans TC'", "'Roboto'").replaceAll('./files/', '/fonts/');

interface Face {
  weight: string;
  file: string;
  /** The range as written in the style sheet. */
  range: string;
  letters: [first: number, last: number][];
}

const facesOf = (weight: string): Face[] =>
  [...sheet(weight).matchAll(/url\(\.\/files\/([^)]+\.woff2)\)[^}]*?unicode-range: ([^;]+);/g)].map(
    ([, file = '', range = '']) => ({
      weight,
      file,
      range,
      letters: range.split(',').map((part) => {
        const [first = 0, last = first] = part
          .replace('U+', '')
          .split('-')
          .map((code) => Number.parseInt(code, 16));
        return [first, last];
      }),
    }),
  );

let faces: Face[] | undefined;

/** Puts the fonts for its Chinese characters into an SVG picture, which can't use those of the page that shows it. */
const withLetters = (drawing: string): string => {
  const codes = [...new Set(drawing)]
    .map((letter) => letter.codePointAt(0) ?? 0)
    .filter((code) => code > 0x2e7f);
  if (codes.length === 0) return drawing;
  faces ??= WEIGHTS.flatMap(facesOf);
  const isBold = drawing.includes('font-weight="bold"');
  const rules = faces
    .filter(({ weight }) => weight === '400' || isBold)
    .filter(({ letters }) =>
      codes.some((code) => letters.some(([first, last]) => first <= code && code <= last)),
    )
    .map(({ weight, file, range }) => {
      const data = readFileSync(join(fontFiles, file)).toString('base64');
      return `@font-face{font-family:letters;font-weight:${weight};src:url(data:font/woff2;base64,${data});unicode-range:${range}}`;
    });
  return drawing.replace(
    '</svg>',
    `<style>${rules.join('')}text{font-family:letters,sans-serif}</style></svg>`,
  );
};

export const picture = (drawing: string): HttpHandler => {
  let body: string | undefined;
  return () => {
    body ??= withLetters(drawing);
    return { type: 'image/svg+xml', body };
  };
};

/** A web page for a phone, with the app's fonts. */
export const webPage = (content: string): HttpAnswer => ({
  type: 'text/html; charset=utf-8',
  body: `<!doctype html><meta name="viewport" content="width=device-width"><link rel="stylesheet" href="/fonts.css">${content}`,
});
