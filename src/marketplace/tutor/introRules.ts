import type { TranslationKey } from '@/i18n/Translations';
import { isContainChineseNumber, isContainEmail, isContainPhoneNumber } from '@/tools/contactGuards';

export const SHORTEST_INTRO = 30;

/** Whether a text that students will read tells how to reach the tutor outside the app. */
export const holdsContactDetails = (text?: string): boolean =>
  isContainPhoneNumber(text) || isContainEmail(text) || isContainChineseNumber(text);

/** What is wrong with an introduction; contact details come before its length. */
export const introWarning = (text: string, needsLength = true): TranslationKey | undefined => {
  if (holdsContactDetails(text)) return 'EditIntro.remind';
  return needsLength && text.length < SHORTEST_INTRO ? 'EditIntro.nolower30' : undefined;
};
