/*
 * Checks cell states and taps against one small diary.
 */
import { describe, expect, it } from 'vitest';
import { HOUR } from '@/tools/durations';
import { cellState, type Diary, onClickTimeSlot } from './booking';

/** A time in Hong Kong. Day 3 is a Sunday. */
const at = (time: string, day = 3) => Date.parse(`2027-01-0${day}T${time}:00+08:00`);
const hourFrom = (time: string) => ({ Time: at(time), EndTime: at(time) + HOUR });

/**
 * Weekday 0 is Sunday, day 3. Monday offers nothing yet has a lesson, and the matched lessons
 * carry no EndTime.
 */
const diary: Diary = {
  offered: { 0: [[800, 2300]], 1: [], 2: [[800, 1000]] },
  matched: [{ Time: at('12:00') }, { Time: at('14:15') }, { Time: at('12:00', 4) }],
  selection: [hourFrom('18:00')],
  notBefore: at('09:00'),
};

describe('a half-hour', () => {
  // 09:00 equals notBefore and is still closed. The 14:15 lesson takes the 14:00 cell too, and
  // 10:30 on Tuesday is free because the range up to 1000 includes that hour.
  it.each([
    ['09:00', 3, 'closed'],
    ['09:30', 3, 'free'],
    ['12:30', 3, 'booked'],
    ['13:00', 3, 'free'],
    ['14:00', 3, 'booked'],
    ['18:30', 3, 'selected'],
    ['12:00', 4, 'closed'],
    ['10:30', 5, 'free'],
    ['11:00', 5, 'closed'],
  ])('at %s of day %i is %s', (time, day, state) => expect(cellState(at(time, day), diary)).toBe(state));
});

describe('a tap', () => {
  // The partlyTaken cases fail on their second half: 12:00 is booked, 18:00 is selected, and
  // midnight falls on Monday.
  it.each([
    ['10:00', [hourFrom('10:00'), hourFrom('18:00')]],
    ['18:30', []],
    ['11:30', 'partlyTaken'],
    ['17:30', 'partlyTaken'],
    ['23:30', 'partlyTaken'],
  ])('at %s gives %j', (time, outcome) => expect(onClickTimeSlot(at(time), diary, true)).toEqual(outcome));

  it('adds no fifth lesson', () => {
    // 11:30 would also be partlyTaken, so this fixes which reason comes first.
    const selection = ['16:00', '17:00', '18:00', '19:00'].map(hourFrom);
    expect(onClickTimeSlot(at('11:30'), { ...diary, selection }, true)).toBe('tooMany');
  });

  it('moves a trial lesson', () =>
    expect(onClickTimeSlot(at('11:30'), diary, false)).toEqual([
      { Time: at('11:30'), EndTime: at('12:00') },
    ]));
});
