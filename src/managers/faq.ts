import { FAQ, type FAQEntry } from '@/data/faq';
import { AppStatusManager } from '@/session/AppStatusManager';

interface Selection extends Partial<Pick<FAQEntry, 'type' | 'part'>> {
  names?: readonly string[];
}

/** The help entries for a selection, in the order of the list. */
export const selectFAQ = ({ type, part, names }: Selection): FAQEntry[] =>
  FAQ({
    isNewPriceMode: AppStatusManager.isNewPriceMode(),
    isShowTopUp: AppStatusManager.isShowTopUp(),
  }).filter(
    (entry) =>
      (!type || entry.type === type) &&
      (!part || entry.part === part) &&
      (!names || names.includes(entry.name)),
  );
