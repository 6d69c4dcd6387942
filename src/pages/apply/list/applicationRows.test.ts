/*
 * Checks how raw records become rows: which are listed, under which status, at what price, and in
 * what order a page comes out.
 */
import { expect, it } from 'vitest';
import type { AppliedCase, TutorApplicationEntry } from '@/net/records';
import { applicationRow, isListed, readPage, statusOf } from './applicationRows';

/**
 * Builds a record with a single entry of type 1. `entry` changes that entry, while `fields`
 * replaces whole fields of the record.
 */
const applied = (entry: Partial<TutorApplicationEntry>, fields: Partial<AppliedCase> = {}) =>
  ({ ID: 1, Status: 0, TutorIDList: [{ TID: 2, Type: 1, ...entry }], ...fields }) as AppliedCase;

// Columns: the entry, the record's fields, whether it is listed, and its status. The two results
// are independent: type 2 has a status but isn't listed.
it.each<[Partial<TutorApplicationEntry>, Partial<AppliedCase>, boolean, string | undefined]>([
  [{}, {}, true, 'choosing'],
  [{}, { confirmedNum: 1 }, true, 'chosentutor'],
  [{}, { confirmedNum: 1, chargedNum: 1 }, true, 'finished'],
  [{ Type: 99 }, {}, true, 'replynow'],
  [{ Type: 99, isTutorApply: true }, { matched_case: [{ isTutorSideLocked: false }] }, false, undefined],
  [{ Type: 0 }, {}, false, 'replynow'],
  [{ Type: 2 }, {}, false, 'replied'],
  [{}, { Status: 103 }, true, 'ended'],
])('the entry %j in %j is listed: %s, as %s', (entry, fields, listed, status) => {
  const row = applicationRow(applied(entry, fields));
  expect([isListed(row), statusOf(row)]).toEqual([listed, status]);
});

it('shows an offered price as the only one', () => {
  expect(applicationRow(applied({ NewPrice: 260 }, { ChargeMode: 'flexible', Price: 200 }))).toMatchObject({
    ChargeMode: 'fixed',
    Price: 260,
  });
});

it('goes on after the last dated record, and puts undated ones last', () => {
  // The index becomes the ID, so the undated records are 0 and 3.
  const page = readPage([undefined, 9, 5, undefined].map((ApplyDate, ID) => applied({ ApplyDate }, { ID })));
  expect(page.map(({ row }) => row.ID)).toEqual([1, 2, 0, 3]);
  expect(page.at(-1)?.nextMaxTime).toBe(5);
  expect(readPage([applied({})])[0]?.nextMaxTime).toBeUndefined();
});
