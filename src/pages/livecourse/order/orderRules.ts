import type { PickupPoint, PickupRegion } from '@/data/pickupPoints';
import {
  type CourseAddOn,
  type CourseAddOnEntry,
  type CourseRecord,
  CourseRegistrationStatus,
} from '@/net/records';
import { words } from '../common/words';

export const COURIER_NOTES = 'NORMAL_NOTES001';

/** The notes of these subjects exist in one language only. */
const LANGUAGE_SUBJECTS = [
  'chinese_overall',
  'english_overall',
  'chinese_history',
  'chinese_literature',
  'english_literature',
];

/** The content of the order form. */
export interface Order {
  requiredField: string;
  /** The printed notes, if they are ticked. */
  addOn?: CourseAddOn;
  sfAddress?: PickupPoint;
  notesLang: string;
}

export const needsCourier = (course: CourseRecord, order: Order): boolean =>
  Boolean(course.isSFAddress || order.addOn);

export const needsLanguage = (course: CourseRecord, order: Order): boolean =>
  needsCourier(course, order) && !course.Subject?.some((subject) => LANGUAGE_SUBJECTS.includes(subject));

export const orderProblem = (course: CourseRecord, order: Order): string | undefined => {
  if (needsCourier(course, order) && !order.sfAddress) return words('order.addressNeeded');
  return needsLanguage(course, order) && !order.notesLang ? words('order.languageNeeded') : undefined;
};

export const addOnEntries = ({ addOn }: Order): CourseAddOnEntry[] => {
  if (!addOn) return [];
  const { Code, Title, Price } = addOn;
  return [{ Code, Title, Price, Status: CourseRegistrationStatus[Price > 0 ? 'unpaid' : 'registered'] }];
};

/** The districts of an area with the pickup points that match. If a district's name matches, all its points do. */
export const searchPickupPoints = (areas: PickupRegion[], area: number, text: string) =>
  (areas.find(({ id }) => id === area)?.districts ?? []).flatMap((district) => {
    if (district.name.includes(text)) return district;
    const locations = district.locations.filter(({ id, name, address }) =>
      [id, name, address].some((value) => value?.includes(text)),
    );
    return locations.length > 0 ? { ...district, locations } : [];
  });
