/*
 * Serves the browser build and the fonts from disk. A path without a file gets `index.html`, so
 * the app's own routes can be opened directly.
 */
import { existsSync, readFileSync } from 'node:fs';
import { extname, resolve, sep } from 'node:path';
import { type HttpAnswer, type HttpRoutes, notFound } from '../http';
import { fontFiles, fontSheet } from '../letters';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.json': 'application/json',
};

const fileBelow = (folder: string, path: string): HttpAnswer | undefined => {
  // The path is resolved before it is compared with the folder, so `/..%2Fx` ends up outside and
  // gives undefined. So does a name without an extension, such as that of a subfolder, which
  // `readFileSync` couldn't read.
  const file = resolve(folder, `.${sep}${decodeURIComponent(path)}`);
  if (!file.startsWith(folder + sep) || !existsSync(file) || !extname(file)) return undefined;
  return { type: TYPES[extname(file)] ?? 'application/octet-stream', body: readFileSync(file) };
};

/** The browser build of the app, its fonts, and the page that shows two phones. */
export const browserRoutes = (appFolder: string): HttpRoutes => ({
  'GET /fonts.css': () => ({ type: 'text/css', body: fontSheet() }),
  'GET /fonts/': ({ url }) => fileBelow(fontFiles, url.pathname.slice('/fonts/'.length)) ?? notFound,
  'GET /': ({ url }) => fileBelow(appFolder, url.pathname) ?? fileBelow(appFolder, 'index.html') ?? notFound,
});
