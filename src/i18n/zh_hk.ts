import { General } from './sections/General';
import { PreLoadDataManager } from './sections/PreLoadDataManager';
import { Tab4_Tutor } from './sections/Tab4_Tutor';

/** Traditional Chinese as written in Hong Kong: every section of texts, shared ones first, then each feature's. */
export const StringTableZhHk = {
  General,
  PreLoadDataManager,
  Tab4_Tutor,
} as const;
