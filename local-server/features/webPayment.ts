/*
 * Plays a web payment in three steps: a page with the amount, the choice to pay or cancel, and an
 * end page that reports to the window around it. The form names no address, so it posts to the
 * same link with its query, and `depositOf` finds the payment anew from `content`. Nothing is kept
 * between the requests except the transaction itself.
 */
import { Colors } from '@/config/Colors';
import { decryptDES } from '@/tools/ciphers';
import type { HttpAnswer, HttpRoutes } from '../http';
import { webPage } from '../letters';
import { isWaiting } from '../model/ledger';
import { abandon, decide } from '../model/payments';
import type { World } from '../world';

const START = '/app/TevrinAlipay.php';
const END = '/app/paymentEnd';

const page = (body: string): HttpAnswer =>
  webPage(`<style>
    body { margin: 0; padding: 48px 30px; font-family: Roboto, sans-serif; text-align: center; color: ${Colors.DarkGray} }
    p { color: ${Colors.RegularGray} } h1 { font-size: 40px; margin: 32px 0 }
    button { width: 100%; height: 46px; margin-top: 12px; font: 16px Roboto, sans-serif; border: 0; border-radius: 10px }
    [value=pay] { color: white; background: ${Colors.blue} }
  </style>${body}`);

/**
 * The payment that a link names. The Base64 text in the link isn't escaped, so each "+" arrives as a space. The amount
 * must be that of the record.
 */
const depositOf = (world: World, url: URL) => {
  const passphrase = process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '';
  const content = (url.searchParams.get('content') ?? '').replaceAll(' ', '+');
  // `reference=S12-345&amount=80.5` gives user 12, payment 345 and amount 80.5. If the text
  // doesn't match, the parts are undefined and become NaN, which equals no ID, so no row is found.
  const [, user, id, amount] =
    /^reference=S(\d+)-(\d+)&amount=([\d.]+)$/.exec(decryptDES(content, passphrase)) ?? [];
  const row = world.transactions.find(({ ID, userId }) => ID === Number(id) && userId === Number(user));
  // A payment that no longer waits isn't found, so sending the form again for it changes nothing.
  return row?.Platform === 'AliPayBusiness' && isWaiting(row) && row.Amount === Number(amount)
    ? row
    : undefined;
};

/** Replaces the web page of the instant payment service. */
export const webPaymentRoutes: HttpRoutes = {
  [`GET ${START}`]: ({ url }, world) => {
    const row = depositOf(world, url);
    if (!row) return page('<p>找不到這筆付款。</p>');
    return page(`<p>示範付款頁，不會收取任何款項</p><h1>HK$${row.Amount}</h1><p>S${row.userId}-${row.ID}</p>
      <form method="post"><button name="choice" value="pay">付款</button><button name="choice">取消</button></form>`);
  },
  [`POST ${START}`]: ({ url, body }, world) => {
    const row = depositOf(world, url);
    // The cancel button has no value, so any choice other than "pay" abandons the payment.
    if (row && new URLSearchParams(String(body)).get('choice') === 'pay') decide(world, row, true);
    else if (row) abandon(world, row);
    // `replace` puts the end page in the place of this one in the browser's history. It's also
    // reached when no payment was found.
    return page(`<script>location.replace('${END}')</script>`);
  },
  // The message carries the address of this page, by which the window around it can tell that the
  // payment has ended.
  [`GET ${END}`]: () =>
    page(`<p>正在返回 Tevrin…</p><script>parent.postMessage({ address: location.href }, '*')</script>`),
};
