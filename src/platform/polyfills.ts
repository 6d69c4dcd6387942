import { getRandomValues } from 'expo-crypto';

/** The ciphers get random bytes from `crypto.getRandomValues`, which phones lack. */
if (!globalThis.crypto?.getRandomValues) Object.assign(globalThis, { crypto: { getRandomValues } });
