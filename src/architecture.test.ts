/*
 * Checks the import rules of the source by reading the code as text, without running it. The list
 * of source files is built once when the tests load. Imports become paths from `src`, whose first
 * part is the layer and whose second part is the folder, and the tests compare those parts with
 * the ordered lists and the table of neighbours. Offenders are gathered in a list that must be
 * empty, so a failure names them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { describe, expect, it } from 'vitest';

/** The folders of `src`, from the top layer down. Each may import only from itself and from those below it. */
const LAYERS = [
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

/** The folders of the marketplace, under the same rule. */
const MARKETPLACE = ['notices', 'course', 'case', 'tutor', 'schedule', 'money', 'account'];

/**
 * The only features from which each feature may import. Anything else that two features need belongs in a lower layer.
 */
const NEIGHBOURS: Record<string, string[]> = {
  chatlists: ['chatroom', 'confirmcase'],
  chatroom: ['confirmcase'],
  caselist: ['apply'],
  help: ['auth'],
  onboarding: ['auth'],
};

const root = __dirname;
/** Windows separates folders by `\`. */
const withSlashes = (path: string): string => path.replaceAll('\\', '/');

const files = readdirSync(root, { recursive: true, encoding: 'utf8' })
  .map(withSlashes)
  .filter((file) => /\.tsx?$/.test(file) && !file.includes('.test.'));

/**
 * Relative imports become paths from `src`, like those that start with `@/`: in
 * `components/buttons/Button.tsx`, `../Sizes` gives `components/Sizes`. Packages such as `react`
 * don't match the pattern and are left out.
 */
const importsOf = (file: string): string[] =>
  [...readFileSync(join(root, file), 'utf8').matchAll(/(?:from |import ?\(?)'(@\/|\.{1,2}\/)([^']+)'/g)].map(
    ([, start, path]) =>
      start === '@/'
        ? (path ?? '')
        : withSlashes(relative(root, join(root, dirname(file), `${start}${path}`))),
  );

const layerOf = (path: string): string => path.split('/')[0] ?? '';

const folderOf = (path: string): string => path.split('/')[1] ?? '';

/** The forbidden imports between the folders of a layer. */
const forbiddenIn = (layer: string, allows: (from: string, to: string) => boolean): string[] =>
  files
    .filter((file) => layerOf(file) === layer)
    .flatMap((file) =>
      importsOf(file)
        .filter((path) => layerOf(path) === layer && folderOf(path) !== folderOf(file))
        .filter((path) => !allows(folderOf(file), folderOf(path)))
        .map((path) => `${file} -> ${path}`),
    );

describe('the source', () => {
  it('has only layers that the plan knows', () => {
    expect(files.filter((file) => file.includes('/') && !LAYERS.includes(layerOf(file)))).toEqual([]);
  });

  it('imports downwards only', () => {
    // A file directly in `src` has the index -1, so it may import from any layer, while a layer
    // that imports such a file is reported.
    const upward = files.flatMap((file) =>
      importsOf(file)
        .filter((path) => LAYERS.indexOf(layerOf(path)) < LAYERS.indexOf(layerOf(file)))
        .map((path) => `${file} -> ${path}`),
    );
    expect(upward).toEqual([]);
  });

  it('keeps the folders of the marketplace in their order', () => {
    const inMarketplace = files.filter((file) => layerOf(file) === 'marketplace');
    expect(inMarketplace.filter((file) => !MARKETPLACE.includes(folderOf(file)))).toEqual([]);
    expect(
      forbiddenIn('marketplace', (from, to) => MARKETPLACE.indexOf(from) < MARKETPLACE.indexOf(to)),
    ).toEqual([]);
  });

  it('awaits the replies of a service everywhere or nowhere, since an unread one could be taken for an awaited one', () => {
    // Joined into one text, since a name awaited in one file must not be sent through
    // `WebSocketManager` in another.
    const source = files.map((file) => readFileSync(join(root, file), 'utf8')).join('\n');
    const sentBy = (caller: string) =>
      [...source.matchAll(new RegExp(`\\b${caller}\\.(\\w+)`, 'g'))].map(([, name]) => name);
    const awaited = new Set(sentBy('requests'));
    expect(sentBy('WebSocketManager').filter((name) => awaited.has(name))).toEqual([]);
  });

  it('lets a feature import only from its named neighbours', () => {
    // A feature without an entry may import from no other feature, as its missing list counts as a
    // refusal.
    expect(forbiddenIn('pages', (from, to) => NEIGHBOURS[from]?.includes(to) ?? false)).toEqual([]);
  });
});
