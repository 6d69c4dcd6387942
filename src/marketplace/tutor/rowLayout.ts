import { deviceOS } from '@/platform/device';
import { getRelativelyWidth } from '@/tools/layout';

export const ROW_PADDING = getRelativelyWidth(25);
export const HEART_SIZE = 35;
export const PHOTO_SIZE = 60;

/** The height of all tutor rows in a list. With it the list can place rows before they are drawn. */
export const tutorRowHeight = (isPremium = false): number => {
  if (deviceOS() === 'ios') return isPremium ? 135 : 115;
  return isPremium ? 150 : 110;
};
