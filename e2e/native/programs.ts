import { execFile } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { promisify } from 'node:util';
import { Script } from 'node:vm';
import { quietly } from '../../scripts/bundle';
import { PREFIX, type Settings } from '../../scripts/native/buildSettings';
import { sampleRelease } from '../../scripts/native/sampleRelease';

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

const PROGRAM = { android: 'dist/native-android.js', ios: 'dist/native-ios.js' };

/** Builds the app for development, with the handles of `entry.ts` for the tests, and for a release. */
export const buildPrograms = async (platform: Platform): Promise<void> => {
  const options = ['--entry-file', 'e2e/native/entry.ts', '--bundle-output', PROGRAM[platform]];
  await expo(['export:embed', '--platform', platform, ...options, '--dev', 'false', '--minify', 'false']);
  await expo(['export', '--platform', platform, '--output-dir', `dist/${platform}`], sampleRelease());
};

export const developmentProgram = (platform: Platform) => {
  const filename = PROGRAM[platform];
  const text = readFileSync(`${REPOSITORY}/${filename}`, 'utf8');
  return { text, script: new Script(text, { filename }) };
};

/** The bytecode of a release, in which texts can still be searched. */
export const releasedProgram = (platform: Platform): string => {
  const folder = `${REPOSITORY}/dist/${platform}/_expo/static/js/${platform}`;
  return readdirSync(folder)
    .map((file) => readFileSync(`${folder}/${file}`, 'latin1'))
    .join('');
};
