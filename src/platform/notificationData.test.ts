/*
 * Checks that `dataOf` gives the same data from either place. On iOS `aps` must be gone, or
 * `toEqual` would fail.
 */
import type { Notification } from 'expo-notifications';
import { expect, it } from 'vitest';
import { dataOf } from './notificationData';

const DATA = { page: 'CaseInfo', param: '{"ID":"3001"}' };

it.each([
  ['Android', { content: { data: DATA }, trigger: { type: 'push' } }],
  [
    'iOS',
    { content: { data: null }, trigger: { type: 'push', payload: { aps: { alert: '新個案' }, ...DATA } } },
  ],
])('finds the data of a notification on %s', (_system, request) =>
  expect(dataOf({ request } as unknown as Notification)).toEqual(DATA),
);
