/*
 * Checks which addresses a bot page may load when the tutor and student bots are permitted.
 */
import { expect, it } from 'vitest';
import { setting } from '@/config/settings';
import { isBotAddress } from './botAddresses';

const bot = setting('TUTOR_BOT_PAGE');

// Bot addresses must match exactly, so a slash or query added to one is refused, as is a bot
// outside the given list.
it.each([
  [bot, true],
  [`${bot}/`, false],
  [`${bot}?next=1`, false],
  [setting('STUDENT_FAQ_BOT_PAGE'), false],
  ['https://api.whatsapp.com/send?phone=85260000000', true],
  ['http://api.whatsapp.com/send?text=hi', true],
  ['https://other.example/send?phone=85260000000', false],
  ['whatsapp://send?phone=85260000000', false],
])('a bot page may load %s: %s', (address, isPermitted) => {
  expect(isBotAddress(address, ['TUTOR_BOT_PAGE', 'STUDENT_BOT_PAGE'])).toBe(isPermitted);
});
