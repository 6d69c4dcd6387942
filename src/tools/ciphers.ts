import { cbc } from '@noble/ciphers/aes.js';
import { hmac } from '@noble/hashes/hmac.js';
import { md5 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64, base64nopad, base64urlnopad, utf8 } from '@scure/base';
import { DES } from 'des.js';
import { serverTime } from '@/platform/clock';

const SALT_HEADER = utf8ToBytes('Salted__');
const SALT_LENGTH = 8;
const KEY_LENGTH = 32;
const IV_LENGTH = 16;

/** Unlike `TextDecoder`, which a phone may lack, this is always there. */
const fromUtf8 = utf8.encode;

/** Also accepts text without its "=" padding, which links lose in their query. */
const fromBase64 = (text: string): Uint8Array => base64nopad.decode(text.replace(/=+$/, ''));

const orEmpty = (work: () => string): string => {
  try {
    return work();
  } catch {
    return '';
  }
};

/** Derives key and IV from a passphrase like `openssl enc -md md5`. */
const deriveKey = (passphrase: string, salt: Uint8Array) => {
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  let block: Uint8Array = new Uint8Array();
  let derived: Uint8Array = new Uint8Array();
  while (derived.length < KEY_LENGTH + IV_LENGTH) {
    block = md5(concatBytes(block, secret));
    derived = concatBytes(derived, block);
  }
  return { key: derived.slice(0, KEY_LENGTH), iv: derived.slice(KEY_LENGTH, KEY_LENGTH + IV_LENGTH) };
};

/** Encrypts with AES-256-CBC and a passphrase, in the salted Base64 format of `openssl enc`. */
export const encryptAES = (plain: string, passphrase: string): string =>
  orEmpty(() => {
    const salt = randomBytes(SALT_LENGTH);
    const { key, iv } = deriveKey(passphrase, salt);
    return base64.encode(concatBytes(SALT_HEADER, salt, cbc(key, iv).encrypt(utf8ToBytes(plain))));
  });

export const decryptAES = (text: string, passphrase: string): string =>
  orEmpty(() => {
    const bytes = fromBase64(text);
    if (!SALT_HEADER.every((byte, index) => bytes[index] === byte)) return '';
    const bodyStart = SALT_HEADER.length + SALT_LENGTH;
    const { key, iv } = deriveKey(passphrase, bytes.slice(SALT_HEADER.length, bodyStart));
    return fromUtf8(cbc(key, iv).decrypt(bytes.slice(bodyStart)));
  });

const desCipher = (type: 'encrypt' | 'decrypt', keyText: string) =>
  DES.create({ type, key: Array.from({ length: 8 }, (_, index) => keyText.charCodeAt(index) & 0xff) });

/**
 * DES in ECB mode, with the first eight characters of `keyText` as its key. Shared links and payment pages expect this
 * form.
 */
export const encryptDES = (plain: string, keyText: string): string =>
  orEmpty(() => {
    const cipher = desCipher('encrypt', keyText);
    return base64.encode(Uint8Array.from([...cipher.update(utf8ToBytes(plain)), ...cipher.final()]));
  });

export const decryptDES = (text: string, keyText: string): string =>
  orEmpty(() => {
    const cipher = desCipher('decrypt', keyText);
    return fromUtf8(Uint8Array.from([...cipher.update(fromBase64(text)), ...cipher.final()]));
  });

export const encodeBase64 = (text: string): string => base64.encode(utf8ToBytes(text));

/** @public */
export const encodeBase64UniCode = (text: string): string => encodeURIComponent(encodeBase64(text));

/**
 * The signature by which the video-meeting service lets a user join.
 * @public
 */
export const generateZoomSignature = (meeting: {
  apiKey: string;
  apiSecret: string;
  meetingNumber: string | number;
  role: string | number;
}): string =>
  orEmpty(() => {
    const { apiKey, apiSecret, meetingNumber, role } = meeting;
    const timestamp = serverTime() - 30_000;
    const message = encodeBase64(`${apiKey}${meetingNumber}${timestamp}${role}`);
    const hash = base64.encode(hmac(sha256, utf8ToBytes(apiSecret), utf8ToBytes(message)));
    return base64urlnopad.encode(utf8ToBytes([apiKey, meetingNumber, timestamp, role, hash].join('.')));
  });
