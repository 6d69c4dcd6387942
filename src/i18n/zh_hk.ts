import { General } from './sections/General';
import { SearchCaseManager } from './sections/SearchCaseManager';

/** Traditional Chinese as written in Hong Kong: every section of texts, shared ones first, then each feature's. */
export const StringTableZhHk = {
  General,
  SearchCaseManager,
} as const;
