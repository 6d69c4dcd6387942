import { editorPriceGroups, getFormattedPriceGroup } from '@/marketplace/tutor/prices';
import type { TutorProfile, TutorRecord } from '@/net/records';
import { changedFields } from '../changedFields';

/** Remaining levels keep their prices, new ones get suggested prices. IELTS has no row here and keeps its price. */
export const withLevels = ({ PriceSetting = {} }: TutorRecord, levels: readonly string[]): TutorRecord => ({
  Teach_student_level: levels,
  PriceSetting: {
    ...(PriceSetting.ielts && { ielts: PriceSetting.ielts }),
    ...getFormattedPriceGroup(PriceSetting, editorPriceGroups(levels)),
  },
});

/** Prices are saved as they were shown, even suggested ones. Without a level, nothing is sent. */
export const salaryChanges = (tutor: TutorRecord, loaded: TutorRecord): TutorProfile => {
  const { PriceSetting: prices = {}, Teach_student_level: levels = [] } = tutor;
  if (levels.length === 0) return {};
  const shown = { ...prices, ...getFormattedPriceGroup(prices, editorPriceGroups(levels)) };
  const PriceSetting = Object.keys(shown).length > 0 ? shown : undefined;
  return changedFields({ ...tutor, PriceSetting }, loaded, ['Teach_student_level', 'PriceSetting']);
};
