import type { TutorField } from '@/net/records';

/** The fields that the home page needs of each tutor. */
export const HOME_TUTOR_FIELDS: readonly TutorField[] = [
  'Major',
  'expected_salary',
  'University',
  'University_Other',
  'Teach_exp',
  'Sex',
  'PriceSetting',
  'Tag',
  'Secondary_school',
  'TotalFavourite',
  'TotalSelected',
  'TotalMatched',
  'interestedValue',
  'Education_level',
];
