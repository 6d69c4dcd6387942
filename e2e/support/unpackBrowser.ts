import { execFile } from 'node:child_process';
import { chmodSync, existsSync, mkdtempSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { promisify } from 'node:util';
import type { BrowserProgram } from './browser';

/** In the package's own folder, so that another release of the package is unpacked anew. */
const FOLDER = resolve(import.meta.dirname, '../../node_modules/@sparticuz/chromium/unpacked');

/** The machine's own fonts, and those of the package for a machine without any: no text is drawn without a font. */
const FONTS = `<?xml version="1.0"?>
<!DOCTYPE fontconfig SYSTEM "fonts.dtd">
<fontconfig>
  <include ignore_missing="yes">/etc/fonts/fonts.conf</include>
  <dir prefix="relative">fonts</dir>
  <cachedir prefix="xdg">fontconfig</cachedir>
</fontconfig>
`;

/** The package unpacks the libraries only where it takes the machine for one of a cloud service that lacks them. */
const WITH_LIBRARIES = { AWS_LAMBDA_JS_RUNTIME: 'nodejs20.x' };

const UNPACK = `import('@sparticuz/chromium').then(({ default: chromium }) => chromium.executablePath())`;

/** The folder gets its name when it is complete: the unpacking may be interrupted, or done by two at once. */
const INCOMPLETE = `${FOLDER}-`;

const remove = (folder: string): void => rmSync(folder, { recursive: true, force: true, maxRetries: 10 });

/** Lets every user of the machine run what is in a folder. The package keeps it to the one who unpacks it. */
const openToAll = (folder: string): void => {
  for (const file of ['', ...readdirSync(folder, { recursive: true })])
    chmodSync(join(folder, String(file)), 0o755);
};

const unpack = async (): Promise<void> => {
  const incomplete = mkdtempSync(INCOMPLETE);
  try {
    const env = { ...process.env, ...WITH_LIBRARIES, TMPDIR: incomplete };
    await promisify(execFile)(process.execPath, ['-e', UNPACK], { env, cwd: import.meta.dirname });
    writeFileSync(`${incomplete}/fonts.conf`, FONTS);
    openToAll(incomplete);
    renameSync(incomplete, FOLDER);
  } catch (error) {
    remove(incomplete);
    // Another run was faster.
    if (!existsSync(FOLDER)) throw error;
  }
};

/** Removes what interrupted runs have left, 200 MB each. A run that is still unpacking then takes the complete folder. */
const removeIncomplete = (): void => {
  for (const name of readdirSync(dirname(FOLDER)))
    if (name.startsWith(basename(INCOMPLETE))) remove(join(dirname(FOLDER), name));
};

/** Unpacks the browser that comes with npm, with its libraries and fonts, unless that has been done before. */
export const unpackBrowser = async (): Promise<BrowserProgram> => {
  if (!existsSync(FOLDER)) {
    await unpack();
    removeIncomplete();
  }
  return {
    executablePath: `${FOLDER}/chromium`,
    env: { LD_LIBRARY_PATH: `${FOLDER}/al2023/lib`, FONTCONFIG_FILE: `${FOLDER}/fonts.conf` },
  };
};
