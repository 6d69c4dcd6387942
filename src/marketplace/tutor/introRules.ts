import type { TranslationKey } from '@/i18n/Translations';
import {
  isContainChineseNumber,
  isContainEmail,
  isContainPhoneNumber,
  withoutDaysAndFees,
} from '@/tools/contactGuards';

export const SHORTEST_INTRO = 30;

/** True if a text contains contact details, which students must not see in it. */
export const holdsContactDetails = (text?: string): boolean =>
  isContainPhoneNumber(text) || isContainEmail(text) || isContainChineseNumber(withoutDaysAndFees(text));

/** True for a template whose blanks the tutor has still to fill in. */
export const hasBlanks = (text: string): boolean => text.includes('＿');

/** The warning for an introduction, if any. Contact details are reported first, and its length last. */
export const introWarning = (text: string, needsLength = true): TranslationKey | undefined => {
  if (holdsContactDetails(text)) return 'EditIntro.remind';
  if (hasBlanks(text)) return 'EditIntro.blanks';
  return needsLength && text.length < SHORTEST_INTRO ? 'EditIntro.nolower30' : undefined;
};
