/*
 * Checks that a foreign https address waits for consent, while the upload folder, device files and
 * bare names don't.
 */
import { expect, it } from 'vitest';
import { needsConsent } from './uploadedFile';

it.each([
  ['http://localhost:3004/objects/chats/3001/a', false],
  ['https://moved.invalid/uploads/a', true],
  ['file:///var/mobile/photo.jpg', false],
  ['photo.png', false],
])('loads %s only when it is asked for: %s', (address, isHeldBack) => {
  expect(needsConsent(address)).toBe(isHeldBack);
});
