import type { CourseRecord } from '@/net/records';
import { HOUR } from '@/tools/durations';

// Numbers that the course pages show to advertise a course. They aren't the real ones from the server.

const ADDED_REGISTRATIONS = 10;

/** Ten more than the real number of registrations; undefined if the server sent none. */
export const advertisedRegistrations = ({ ApplyNumber = -1 }: CourseRecord): number | undefined =>
  ApplyNumber >= 0 ? ApplyNumber + ADDED_REGISTRATIONS : undefined;

/** Half of the free seats. */
export const advertisedSeats = ({ RemainQuota = 0 }: CourseRecord): number => Math.ceil(RemainQuota / 2);

/** A random number from 11 to 20. */
export const advertisedViewers = (): number => 11 + Math.floor(Math.random() * 10);

const HALF_A_DAY = 12 * HOUR;

/** How long ago a course was bought. Anything longer than half a day is replaced by a random shorter time. */
export const advertisedPurchaseAge = (age: number): number =>
  age > HALF_A_DAY ? Math.floor(Math.random() * HALF_A_DAY) : Math.max(age, 0);
