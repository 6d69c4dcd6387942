import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { describe, expect, it } from 'vitest';

/** The rooms of the house from the top floor down: each imports only from itself and from those below it. */
const FLOORS = [
  'app',
  'pages',
  'marketplace',
  'components',
  'managers',
  'net',
  'session',
  'data',
  'i18n',
  'tools',
  'platform',
  'config',
  'img',
];

/** The same holds among the rooms of the marketplace. */
const MARKETPLACE = ['notices', 'course', 'case', 'tutor', 'schedule', 'money', 'account'];

/** The only features that a feature imports from. Whatever else two of them need moves down a floor. */
const NEIGHBOURS: Record<string, string[]> = {
  chatlists: ['chatroom', 'confirmcase'],
  chatroom: ['confirmcase'],
  caselist: ['apply'],
  help: ['auth'],
  onboarding: ['auth'],
};

const root = __dirname;
const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(
  (file) => /\.tsx?$/.test(file) && !file.includes('.test.'),
);

const importsOf = (file: string): string[] =>
  [...readFileSync(join(root, file), 'utf8').matchAll(/(?:from |import ?\(?)'(@\/|\.{1,2}\/)([^']+)'/g)].map(
    ([, start, path]) =>
      start === '@/' ? (path ?? '') : relative(root, join(root, dirname(file), `${start}${path}`)),
  );

const roomOf = (path: string): string => path.split('/')[0] ?? '';

const innerRoomOf = (path: string): string => path.split('/')[1] ?? '';

/** The imports from one room of a floor into another that the rule forbids. */
const forbiddenOn = (floor: string, allows: (from: string, to: string) => boolean): string[] =>
  files
    .filter((file) => roomOf(file) === floor)
    .flatMap((file) =>
      importsOf(file)
        .filter((path) => roomOf(path) === floor && innerRoomOf(path) !== innerRoomOf(file))
        .filter((path) => !allows(innerRoomOf(file), innerRoomOf(path)))
        .map((path) => `${file} -> ${path}`),
    );

describe('the house', () => {
  it('has only rooms that the plan knows', () => {
    expect(files.filter((file) => file.includes('/') && !FLOORS.includes(roomOf(file)))).toEqual([]);
  });

  it('imports downwards only', () => {
    const upward = files.flatMap((file) =>
      importsOf(file)
        .filter((path) => FLOORS.indexOf(roomOf(path)) < FLOORS.indexOf(roomOf(file)))
        .map((path) => `${file} -> ${path}`),
    );
    expect(upward).toEqual([]);
  });

  it('keeps the rooms of the marketplace in their order', () => {
    const inMarketplace = files.filter((file) => roomOf(file) === 'marketplace');
    expect(inMarketplace.filter((file) => !MARKETPLACE.includes(innerRoomOf(file)))).toEqual([]);
    expect(
      forbiddenOn('marketplace', (from, to) => MARKETPLACE.indexOf(from) < MARKETPLACE.indexOf(to)),
    ).toEqual([]);
  });

  it('lets a feature import only from its named neighbours', () => {
    expect(forbiddenOn('pages', (from, to) => NEIGHBOURS[from]?.includes(to) ?? false)).toEqual([]);
  });
});
