/*
 * Serves one HTML page with two framed copies of the app and a table of logins beneath. The page
 * is built anew for each request from the accounts of that moment, narrowed to those that isInCast
 * accepts.
 */
import type { HttpRoutes } from '../http';
import { type Account, CAST_PASSWORD, isInCast } from '../seeds/accounts';

/**
 * Follows the host name given to phone, as in student.localhost:8081.
 */
const APP = 'localhost:8081';

/**
 * Both arguments enter the markup as they stand, so pass fixed text only.
 */
const phone = (name: string, host: string): string =>
  `<figure><iframe src="http://${host}.${APP}/" title="${name}" allow="microphone; camera; geolocation; clipboard-write"></iframe><figcaption>${name}</figcaption></figure>`;

/**
 * Null becomes an empty cell. One pass handles the ampersand with the rest, so no reference is
 * escaped twice.
 */
const escapeHtml = (text: string | number | null): string =>
  String(text ?? '').replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * The cells must keep the order of the header row in page. A password other than CAST_PASSWORD is
 * left blank.
 */
const login = ({ Type, Nickname, Phone, Email, Pwd, Status }: Account): string =>
  `<tr>${[
    Type === 'TUTOR' ? '導師' : '學生',
    Nickname,
    Phone,
    Email,
    Pwd === CAST_PASSWORD ? Pwd : '',
    Status,
  ]
    .map((cell) => `<td>${escapeHtml(cell)}</td>`)
    .join('')}</tr>`;

const page = (accounts: Account[]): string => `<!doctype html>
<html lang="zh-HK">
<meta charset="utf-8">
<title>Tevrin: two phones</title>
<link rel="stylesheet" href="/fonts.css">
<style>
  body { margin: 0; padding: 32px; background: #EDF9F7; color: #262626; font: 15px Roboto, sans-serif; }
  main { display: flex; gap: 40px; justify-content: center; flex-wrap: wrap; }
  figure { margin: 0; text-align: center; }
  iframe { width: 375px; height: 812px; border: 10px solid #262626; border-radius: 44px; background: #fff; }
  figcaption { margin-top: 12px; font-weight: bold; }
  table { margin: 32px auto 0; border-collapse: collapse; background: #fff; border-radius: 12px; }
  th, td { padding: 8px 16px; text-align: left; }
  tr + tr { border-top: 1px solid #E6E6E6; }
</style>
<main>${phone('學生的手機 · a student', 'student')}${phone('導師的手機 · a tutor', 'tutor')}</main>
<table><tr><th>Role</th><th>Name</th><th>Phone</th><th>E-mail</th><th>Password</th><th>Status</th></tr>
${accounts.map(login).join('\n')}</table>
</html>`;

/**
 * The page that shows a student's and a tutor's phone side by side. They use two host names, as each needs its own
 * storage.
 */
export const phonesRoutes: HttpRoutes = {
  'GET /phones': (_request, { accounts }) => ({
    type: 'text/html; charset=utf-8',
    body: page(accounts.filter(isInCast)),
  }),
};
