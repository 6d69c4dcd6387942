import { getRandomValues } from 'expo-crypto';

/** The ciphers take their random bytes from the place where browsers have them. */
if (!globalThis.crypto?.getRandomValues) Object.assign(globalThis, { crypto: { getRandomValues } });
