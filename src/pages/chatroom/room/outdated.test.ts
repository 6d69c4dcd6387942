/*
 * Checks how long values that a step has ended count as outdated. Each test applies steps to a
 * room store, moves the fake clock on and asks `isOutdated` about records from before or after
 * those steps.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CaseStatus } from '@/net/records';
import { MINUTE, SECOND } from '@/tools/durations';
import { sampleRecord } from '../model/samples';
import { isOutdated } from './outdated';
import { createRoomStore } from './roomStore';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const FirstLessonTime = 1;
/**
 * The ended values outlive a room and are kept by case and tutor, so a new ID keeps the tests
 * apart.
 */
let lastId = 0;

/** A room whose lessons wait for their payment. */
const unpaidRoom = () => {
  const record = sampleRecord({ ID: ++lastId, Status: CaseStatus.awaitingPayment, FirstLessonTime });
  return { record, room: createRoomStore(false, record) };
};

it('knows a record from before the payment for ten minutes, also when the room is opened again', () => {
  const { record, room } = unpaidRoom();
  expect(isOutdated(record)).toBe(false);
  room.apply({ kind: 'paidAtOnce' });
  vi.advanceTimersByTime(9 * MINUTE);
  expect(isOutdated(record)).toBe(true);
  expect(isOutdated({ ...record, Status: CaseStatus.matched })).toBe(false);
  expect(isOutdated({ ...record, ID: record.ID + 1000 })).toBe(false);
  // 9 + 1 minutes reach the limit exactly, and a value counts as outdated only below it.
  vi.advanceTimersByTime(MINUTE);
  expect(isOutdated(record)).toBe(false);
});

it('believes a record that shows an earlier state again after some seconds, or once a step has led back to it', () => {
  const { record, room } = unpaidRoom();
  const talking = { ...record, Status: CaseStatus.talking };
  room.set({ caseDetail: talking });
  room.apply({ kind: 'proposed', byTutor: true, terms: { FirstLessonTime } });
  expect(isOutdated(talking)).toBe(true);
  vi.advanceTimersByTime(13 * SECOND);
  expect(isOutdated(talking)).toBe(false);
  room.apply({ kind: 'takenBack', byTutor: true });
  room.apply({ kind: 'proposed', byTutor: true, terms: { FirstLessonTime } });
  room.apply({ kind: 'takenBack', byTutor: true });
  // Taking back makes `talking` current again, which drops it from the ended values;
  // `tutorProposed` has just ended instead.
  expect(isOutdated(talking)).toBe(false);
  expect(isOutdated({ ...record, Status: CaseStatus.tutorProposed })).toBe(true);
});
