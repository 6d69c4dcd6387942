import { General } from './sections/General';

/** Traditional Chinese as written in Hong Kong: every section of texts, shared ones first, then each feature's. */
export const StringTableZhHk = {
  General,
} as const;
