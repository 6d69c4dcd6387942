import { type TranslationKey, t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import type { PickerOutcome } from './picker';

/** The instruments or languages chosen; a single choice is a list of one at most. */
type Chosen = readonly string[];

export interface SkillLimits {
  isMultiSelect?: boolean;
  /** The most that a list may hold. */
  maxSize?: number;
  /** Taken for the other of two slots, so that a single choice can't be it. */
  otherValue?: string;
}

export const tapSkill = (
  chosen: Chosen,
  id: string,
  { isMultiSelect, maxSize = 0, otherValue }: SkillLimits,
  repeatError: TranslationKey,
): PickerOutcome<Chosen> => {
  if (!isMultiSelect && id === otherValue) return { state: chosen, toast: t(repeatError) };
  if (chosen.includes(id)) return { state: without(chosen, id) };
  if (!isMultiSelect) return { state: [id] };
  if (chosen.length >= maxSize) return { state: chosen, toast: t('MusicView.maxSizeErr', { maxSize }) };
  return { state: [...chosen, id] };
};

/** A language that the table lacks takes the place of the choice. */
export const typeLanguage = (chosen: Chosen, text: string): PickerOutcome<Chosen> => {
  const language = text.replace(/\s/g, '');
  return language ? { state: [language] } : { state: chosen, toast: t('LanguageView.emptyErr') };
};
