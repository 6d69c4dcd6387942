/*
 * Checks the AES and DES helpers against fixed ciphertexts and their own output, and that AES
 * decryption turns unusable input into an empty text.
 */
import { describe, expect, it } from 'vitest';
import { decryptAES, decryptDES, encryptAES, encryptDES } from './ciphers';

const PASSPHRASE = 'localphras';

describe('ciphers', () => {
  it('reads what openssl enc wrote', () => {
    expect(decryptAES('U2FsdGVkX1/V+F+MtpOiysFhJN5aWEnl14YFS974X3u/s653j+RyQqtIu5vK5O6w', PASSPHRASE)).toBe(
      '你好 Tevrin, 收費 $310',
    );
    expect(decryptDES('w7JBc9kvgBBw8Spr8dYd8doZg3kSx0JE', PASSPHRASE)).toBe('type=caseProfile&id=12');
    expect(encryptDES('type=caseProfile&id=12', PASSPHRASE)).toBe('w7JBc9kvgBBw8Spr8dYd8doZg3kSx0JE');
  });

  it('reads its own text, also without padding, and salts each one anew', () => {
    const [first, second] = [encryptAES('個案', PASSPHRASE), encryptAES('個案', PASSPHRASE)];
    expect(first).not.toBe(second);
    // 個案 takes 6 bytes, padded to 16. Header and salt add 16 more, and the Base64 of 32 bytes ends
    // in one "=", so the stripped text really differs.
    for (const text of [first, second, first.replace(/=+$/, '')])
      expect(decryptAES(text, PASSPHRASE)).toBe('個案');
    expect(decryptDES(encryptDES('a', PASSPHRASE).replace(/=+$/, ''), PASSPHRASE)).toBe('a');
  });

  // The DES text is valid Base64 but lacks the salt header.
  it.each(['', 'no base64!', encryptDES('a', PASSPHRASE), encryptAES('a', 'another')])(
    'gives nothing for %s',
    (text) => {
      expect(decryptAES(text, PASSPHRASE)).toBe('');
    },
  );
});
