import type { TranslationKey } from '@/i18n/Translations';
import {
  isContainChineseNumber,
  isContainEmail,
  isContainPhoneNumber,
  withoutDaysAndFees,
} from '@/tools/contactGuards';

export const SHORTEST_INTRO = 30;

/** Years such as 2020-2024, which look like a phone number. */
const YEARS = /(?<![0-9])20[0-3][0-9]\s*-\s*20[0-3][0-9](?![0-9])/g;

/** True if a text contains contact details, which students must not see in it. */
export const holdsContactDetails = (text?: string): boolean =>
  isContainPhoneNumber(text?.replace(YEARS, '年')) ||
  isContainEmail(text) ||
  isContainChineseNumber(withoutDaysAndFees(text));

/** The warning for an introduction, if any. Contact details are reported first, and its length last. */
export const introWarning = (text: string, needsLength = true): TranslationKey | undefined => {
  if (holdsContactDetails(text)) return 'EditIntro.remind';
  return needsLength && text.length < SHORTEST_INTRO ? 'EditIntro.nolower30' : undefined;
};
