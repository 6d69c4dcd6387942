import { encryptDES } from '@/tools/ciphers';

/** A shared link that carries these `name=value` pairs. */
export const linkWith = (pairs: string): string =>
  `https://tevrin.example/share?content=${encryptDES(pairs, process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '')}`;
