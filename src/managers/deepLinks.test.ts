/*
 * Checks how the query of a shared link becomes parameters, with links encrypted on the spot under
 * the app's own key.
 */
import { describe, expect, it, vi } from 'vitest';
import { ServerConfig } from '@/config/ServerConfig';
import { encryptAES, encryptDES } from '@/tools/ciphers';

vi.mock('./navigation', () => ({ navigate: vi.fn() }));

const { decodeLink } = await import('./deepLinks');

const KEY = ServerConfig.WS_ENCRYPTION_KEY;
const PAIRS = 'type=caseProfile&id=12';
const READ = { type: 'caseProfile', id: '12' };

describe('the parameters of a link', () => {
  // `decodeLink` tries AES first and falls back to DES when that yields no text. A lone item
  // without `content=` is taken as encrypted, so the clear-text rows need two pairs:
  // `type=caseProfile&id=12` splits into two items and is read directly.
  it.each([
    ['encrypted as the app shares it', `https://t.hk/s?content=${encryptDES(PAIRS, KEY)}`, READ],
    ['encrypted like a frame', `https://t.hk/s?content=${encryptAES(PAIRS, KEY)}`, READ],
    ['encrypted, with more behind it', `https://t.hk/s?content=${encryptDES(PAIRS, KEY)}&utm=mail`, READ],
    [
      'encrypted, with no name before it',
      `https://t.hk/s?${encryptDES('type=notes', KEY)}`,
      { type: 'notes' },
    ],
    ['in clear', `https://t.hk/s?${PAIRS}`, READ],
    ['a name without a value', 'https://t.hk/s?a&b=1', { a: undefined, b: '1' }],
    ['without a query', 'https://t.hk/s', undefined],
    ['that nobody can read', 'https://t.hk/s?content=broken', undefined],
  ])('%s', (_name, address, param) => expect(decodeLink(address)).toEqual(param));
});
