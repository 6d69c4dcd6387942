import { item } from '@/data/lookup';
import { TimeMode } from '@/net/records';

export const TIME_MODES = [
  item<number>(TimeMode.dates, 'Case.flexible'),
  item<number>(TimeMode.weekly, 'Case.fix'),
];
