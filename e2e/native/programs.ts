import { execFile } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { Script } from 'node:vm';
import { quietly } from '../../scripts/bundle';
import { PREFIX, type Settings } from '../../scripts/native/buildSettings';

export const REPOSITORY = `${import.meta.dirname}/../..`;

export const PLATFORMS = ['android', 'ios'] as const;

export type Platform = (typeof PLATFORMS)[number];

/** Runs an Expo command. These settings replace the usual ones. */
export const expo = (words: string[], settings: Settings = {}, cwd = REPOSITORY) => {
  const variables = Object.entries(settings).map(([name, value]) => [`${PREFIX}${name}`, value]);
  return promisify(execFile)(process.execPath, ['node_modules/expo/bin/cli', ...words], {
    cwd,
    env: { ...process.env, ...quietly, NODE_ENV: 'production', ...Object.fromEntries(variables) },
  });
};

/** Builds the app for development, with the handles of `entry.ts` for the tests. */
export const developmentProgram = async (platform: Platform) => {
  const file = `${REPOSITORY}/dist/native-${platform}.js`;
  const options = ['--platform', platform, '--entry-file', 'e2e/native/entry.ts', '--bundle-output', file];
  await expo(['export:embed', ...options, '--dev', 'false', '--minify', 'false']);
  const text = readFileSync(file, 'utf8');
  return { text, script: new Script(text, { filename: `dist/native-${platform}.js` }) };
};

/** Builds the app for a release and returns its bytecode, in which texts can still be searched. */
export const releasedProgram = async (platform: Platform, settings: Settings): Promise<string> => {
  await expo(['export', '--platform', platform, '--output-dir', `dist/${platform}`], settings);
  const folder = `${REPOSITORY}/dist/${platform}/_expo/static/js/${platform}`;
  return readdirSync(folder)
    .map((file) => readFileSync(`${folder}/${file}`, 'latin1'))
    .join('');
};
