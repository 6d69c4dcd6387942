import type { TutorField } from '@/net/records';

/** What the home asks of each tutor that it shows. */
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
