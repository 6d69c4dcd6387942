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

const root = __dirname;
const files = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(
  (file) => /\.tsx?$/.test(file) && !file.includes('.test.'),
);

const importsOf = (file: string): string[] =>
  [...readFileSync(join(root, file), 'utf8').matchAll(/from '(@\/|\.{1,2}\/)([^']+)'/g)].map(
    ([, start, path]) =>
      start === '@/' ? (path ?? '') : relative(root, join(root, dirname(file), `${start}${path}`)),
  );

const roomOf = (path: string): string => path.split('/')[0] ?? '';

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
});
