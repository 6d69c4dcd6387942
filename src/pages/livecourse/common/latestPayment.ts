import { showsPayment, withPayment } from '@/marketplace/course/registration';
import { LONGEST_LAG } from '@/net/lastChange';
import type { CourseRecord } from '@/net/records';
import { startWatch } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';

let latest: { paid: CourseRecord; payer: unknown; age: () => number } | undefined;

/**
 * Remembers that the user has paid all that was due for a registration, or registered for a free course. Returns the
 * course as it is now.
 */
export const notePayment = (course: CourseRecord, isSettled: boolean): CourseRecord => {
  const paid = withPayment(course, isSettled);
  latest = { paid, payer: AppStatusManager.getId(), age: startWatch() };
  return paid;
};

/** The course as the latest payment has left it, if this record is too old to show that. */
const unshownPayment = (record: CourseRecord): CourseRecord | undefined => {
  if (!latest || latest.payer !== AppStatusManager.getId() || latest.age() > LONGEST_LAG) return undefined;
  const { paid } = latest;
  const isSameCourse = record.Code === paid.Code || record.CourseOption?.includes(paid.Code);
  return isSameCourse && !showsPayment(record, paid) ? paid : undefined;
};

export const showsLatestPayment = (record: CourseRecord): boolean => !unshownPayment(record);

/** Adds the latest payment to a record that doesn't show it yet, so that nobody is asked to pay twice. */
export const withLatestPayment = (record: CourseRecord): CourseRecord => {
  const paid = unshownPayment(record);
  return paid ? { ...record, isRegistered: true, StudentInfo: paid.StudentInfo } : record;
};
