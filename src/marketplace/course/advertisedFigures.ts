import type { CourseRecord } from '@/net/records';
import { HOUR } from '@/tools/durations';

// What the course pages show to advertise a course. These figures are not the server's facts.

const ADDED_REGISTRATIONS = 10;

/** Ten more than have registered; nothing when the server gave no count. */
export const advertisedRegistrations = ({ ApplyNumber = -1 }: CourseRecord): number | undefined =>
  ApplyNumber >= 0 ? ApplyNumber + ADDED_REGISTRATIONS : undefined;

/** Half of the seats that are left. */
export const advertisedSeats = ({ RemainQuota = 0 }: CourseRecord): number => Math.ceil(RemainQuota / 2);

/** From 11 to 20, by chance. */
export const advertisedViewers = (): number => 11 + Math.floor(Math.random() * 10);

const HALF_A_DAY = 12 * HOUR;

/** How long ago a course was bought; what is older than half a day gets a younger age, by chance. */
export const advertisedPurchaseAge = (age: number): number =>
  age > HALF_A_DAY ? Math.floor(Math.random() * HALF_A_DAY) : Math.max(age, 0);
