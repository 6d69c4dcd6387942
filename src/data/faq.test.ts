/*
 * Checks the size of the whole question list on each kind of platform, and which questions the
 * service section shows to tutors, in order, and to students, by number.
 */
import { expect, it } from 'vitest';
import { FAQ } from './faq';

const COMMON = 'cancel noReply info firstMeeting chance tel rank';

it.each([
  [true, false, 51, `chargeHow feeHow depositWhy depositHowMuch ${COMMON}`, 12],
  [true, true, 53, `chargeHow feeHow depositWhy depositNumber withdrawal depositHowMuch ${COMMON}`, 12],
  [false, false, 31, `feeWhen depositWhy depositNumber withdrawal ${COMMON}`, 9],
])('new prices %s, top-up %s: %i questions', (isNewPriceMode, isShowTopUp, count, forTutors, forStudents) => {
  const entries = FAQ({ isNewPriceMode, isShowTopUp });
  const service = (type: string) =>
    entries.filter((entry) => entry.type === type && entry.part === 'service');
  // Names repeat across types, as `noReply` does for tutors and students, so only type and name
  // together identify an entry.
  expect(new Set(entries.map(({ type, name }) => `${type}.${name}`)).size).toBe(count);
  expect(service('Tutor').map(({ name }) => name)).toEqual(forTutors.split(' '));
  expect(service('Student')).toHaveLength(forStudents);
});
