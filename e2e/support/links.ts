import { encryptDES } from '@/tools/ciphers';

/** Makes a shared link with these `name=value` pairs. */
export const linkWith = (pairs: string): string =>
  `https://tevrin.example/share?content=${encryptDES(pairs, process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '')}`;
