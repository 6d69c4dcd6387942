import { type TranslationKey, t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import type { PickerOutcome } from './picker';

/** The chosen instruments or languages. If only one can be chosen, the list has one entry at most. */
type Chosen = readonly string[];

export interface SkillLimits {
  isMultiSelect?: boolean;
  /** How many can be chosen. */
  maxSize?: number;
  /** What the user has chosen in the other of two fields, and so can't choose here. */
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

/** A typed language, which isn't in the table, replaces the choice. */
export const typeLanguage = (chosen: Chosen, text: string): PickerOutcome<Chosen> => {
  const language = text.replace(/\s/g, '');
  return language ? { state: [language] } : { state: chosen, toast: t('LanguageView.emptyErr') };
};
