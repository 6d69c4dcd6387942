/*
 * Pairs each way of giving lesson times with its label.
 */
import { TimeMode } from '@/data/caseKinds';
import { item } from '@/data/lookup';

export const TIME_MODES = [
  item<number>(TimeMode.dates, 'Case.flexible'),
  item<number>(TimeMode.weekly, 'Case.fix'),
];
