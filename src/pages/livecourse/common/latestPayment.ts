import { showsPayment, withPayment } from '@/marketplace/course/registration';
import { createLatestStep } from '@/net/latestStep';
import type { CourseRecord } from '@/net/records';

const latestPayment = createLatestStep<CourseRecord>();

/**
 * Remembers that the user has paid all that was due for a registration, or registered for a free course. Returns the
 * course as it is now.
 */
export const notePayment = (course: CourseRecord, isSettled: boolean): CourseRecord => {
  const paid = withPayment(course, isSettled);
  latestPayment.note(paid);
  return paid;
};

/** The course as the latest payment has left it, if this record is too old to show that. */
const unshownPayment = (record: CourseRecord): CourseRecord | undefined => {
  const paid = latestPayment.current();
  if (!paid) return undefined;
  const isSameCourse = record.Code === paid.Code || record.CourseOption?.includes(paid.Code);
  return isSameCourse && !showsPayment(record, paid) ? paid : undefined;
};

export const showsLatestPayment = (record: CourseRecord): boolean => !unshownPayment(record);

/** Adds the latest payment to a record that doesn't show it yet, so that nobody is asked to pay twice. */
export const withLatestPayment = (record: CourseRecord): CourseRecord => {
  const paid = unshownPayment(record);
  return paid ? { ...record, isRegistered: true, StudentInfo: paid.StudentInfo } : record;
};
