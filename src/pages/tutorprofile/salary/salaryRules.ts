import { editorPriceGroups, getFormattedPriceGroup } from '@/marketplace/tutor/prices';
import type { TutorProfile, TutorRecord } from '@/net/records';
import { changedFields } from '../changedFields';

/** Levels that stay keep their prices and new ones get the suggested. IELTS, which has no row here, keeps its own. */
export const withLevels = ({ PriceSetting = {} }: TutorRecord, levels: readonly string[]): TutorRecord => ({
  Teach_student_level: levels,
  PriceSetting: {
    ...(PriceSetting.ielts && { ielts: PriceSetting.ielts }),
    ...getFormattedPriceGroup(PriceSetting, editorPriceGroups(levels)),
  },
});

/** The prices go out as they were shown, suggested ones too. Without a level nothing does. */
export const salaryChanges = (tutor: TutorRecord, loaded: TutorRecord): TutorProfile => {
  const { PriceSetting: prices = {}, Teach_student_level: levels = [] } = tutor;
  if (levels.length === 0) return {};
  const PriceSetting = { ...prices, ...getFormattedPriceGroup(prices, editorPriceGroups(levels)) };
  return {
    ...changedFields(tutor, loaded, ['Teach_student_level']),
    ...(Object.keys(PriceSetting).length > 0 && { PriceSetting }),
  };
};
