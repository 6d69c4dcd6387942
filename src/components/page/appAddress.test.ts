/*
 * Checks how `readAppAddress` splits an address into the one for the app and an optional web
 * fallback, including damaged texts, which give undefined.
 */
import { expect, it } from 'vitest';
import { readAppAddress } from './appAddress';

/**
 * Has `;`, `=` and `#` inside, which also divide an intent's fields, so it survives only if it is
 * decoded after the split.
 */
const shop = 'https://pay.example/get?app=1;2#top';

it.each([
  ['wallet://pay?id=1', { address: 'wallet://pay?id=1' }],
  ['intent://pay?id=1#Intent;scheme=wallet;package=example.wallet;end;', { address: 'wallet://pay?id=1' }],
  [
    'intent:wallet://pay?a=scheme=b#Intent;package=example.wallet;end',
    { address: 'wallet://pay?a=scheme=b' },
  ],
  ['intent:wallet:pay#1#Intent;end', { address: 'wallet:pay#1' }],
  [
    `intent://pay#Intent;S.browser_fallback_url=${encodeURIComponent(shop)};scheme=wallet;end`,
    { address: 'wallet://pay', fallback: shop },
  ],
  ['intent:wallet:#Intent;S.browser_fallback_url=javascript%3Aalert();end', { address: 'wallet:' }],
  ['intent:wallet:#Intent;S.browser_fallback_url=https%3A%2F%2Fpay%E5;end', { address: 'wallet:' }],
  ['intent://pay?id=1', undefined],
  ['intent://pay#Intent;scheme=wallet', undefined],
  ['intent://pay#Intent;scheme=walletend', undefined],
])('%s names the app that a web page asks for', (text, target) => {
  // `toEqual` ignores undefined properties, so `{ address }` also matches a result whose
  // `fallback` is undefined.
  expect(readAppAddress(text)).toEqual(target);
});
