import type { CourseRecord } from '@/net/records';

// What the course pages show to advertise a course. These figures are not the server's facts.

const ADDED_REGISTRATIONS = 10;

/** Ten more than have registered; nothing when the server gave no count. */
export const advertisedRegistrations = ({ ApplyNumber = -1 }: CourseRecord): number | undefined =>
  ApplyNumber >= 0 ? ApplyNumber + ADDED_REGISTRATIONS : undefined;
