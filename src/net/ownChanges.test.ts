/*
 * Checks that a saved change is laid over an older answer of the matching reader, for the same
 * user and a limited time. Each test notes a save first, then reads through `withSaved`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SECOND } from '@/tools/durations';
import { noteSaved, withSaved } from './ownChanges';
import { requests } from './requests';

beforeEach(() => {
  vi.useFakeTimers();
  AppStatusManager.setId(2001);
});
afterEach(() => {
  vi.useRealTimers();
});

it('keeps what the user has just saved in a profile that does not show it yet, until slow records must show it', () => {
  const late = [{ Sex: 'M', PremiumTutor: { ZoomID: '1', Seats: 3 } }];
  const read = () => withSaved<unknown>(requests.getTutorInfo(['Sex', 'PremiumTutor']), late);
  // `Major` was not asked for, so it stays out of the answer; the dotted name replaces only
  // `ZoomID` and leaves `Seats` at 3.
  noteSaved(requests.updateTutorInfo({ Sex: 'F', Major: '數學', 'PremiumTutor.ZoomID': '2' }));
  expect(read()).toEqual([{ Sex: 'F', PremiumTutor: { ZoomID: '2', Seats: 3 } }]);
  // `toBe` holds because an answer without changes to apply is returned itself, not copied.
  expect(withSaved<unknown>(requests.getStudentInfo(), late)).toBe(late);
  AppStatusManager.setId(2005);
  expect(read()).toBe(late);
  AppStatusManager.setId(2001);
  vi.advanceTimersByTime(13 * SECOND);
  expect(read()).toBe(late);
});

it('takes a new e-mail address for verified only if the record that says so has it already', () => {
  noteSaved(requests.updateAccountInfo({ Email: 'new@a.hk' }));
  const read = (Email: string) =>
    withSaved<unknown>(requests.getAccountInfo(['Email', 'flag']), [
      { Email, flag: { isEmailActivate: true } },
    ]);
  // The record's address differs from the saved one, so its `true` belongs to the former address.
  expect(read('old@a.hk')).toEqual([{ Email: 'new@a.hk', flag: { isEmailActivate: false } }]);
  expect(read('new@a.hk')).toEqual([{ Email: 'new@a.hk', flag: { isEmailActivate: true } }]);
});
