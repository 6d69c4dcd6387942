import type { TranslationKey } from '@/i18n/Translations';
import { holdsContactDetails, SHORTEST_INTRO } from '@/marketplace/tutor/introRules';
import type { SelfIntroEntry } from '@/net/records';

const LONGEST_REQUEST = 100;

export type IntroField = 'intro' | 'experience' | 'request';

export const introFieldOf = (type?: string): IntroField =>
  type === 'experience' || type === 'request' ? type : 'intro';

/** Why a text can't be saved. */
export const textProblem = (text: string): TranslationKey | undefined => {
  if (holdsContactDetails(text)) return 'UpdateTextView.numErr';
  return text.length < SHORTEST_INTRO ? 'UpdateTextView.nolower30' : undefined;
};

/** Why an entry can't be saved from the editor of one of its fields. */
export const entryProblem = (entry: SelfIntroEntry, field: IntroField): TranslationKey | undefined => {
  const text = entry[field] ?? '';
  if (holdsContactDetails(text)) return 'EditIntro.numErr';
  if (entry.intro === '' && entry.experience === '') return 'EditIntro.fill';
  if (field === 'intro' && text && text.length < SHORTEST_INTRO) return 'EditIntro.nolower30';
  return field === 'request' && text.length > LONGEST_REQUEST ? 'EditIntro.nomore100' : undefined;
};

/** A new entry takes the time of its first saving as its id. */
export const savedEntry = (entry: SelfIntroEntry, time: number): SelfIntroEntry =>
  (entry.introId ?? 0) < 0 ? { ...entry, introId: time } : entry;
