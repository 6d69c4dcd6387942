/*
 * Checks that only the whole mark counts: `//Enc` begins like it but ends too early.
 */
import { expect, it } from 'vitest';
import { mayBeLocked } from './pdfLock';

it.each([
  ['trailer << /Size 8 /Root 1 0 R /Encrypt 7 0 R >>', true],
  ['trailer << /Size 8 /Root 1 0 R >> //Enc', false],
  ['', false],
])('a PDF with "%s" may need a password: %s', (text, isLocked) => {
  expect(mayBeLocked(new TextEncoder().encode(text))).toBe(isLocked);
});
