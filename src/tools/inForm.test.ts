/*
 * Checks that entries and fields of another form drop out at each level of nested data.
 */
import { expect, it } from 'vitest';
import { inForm } from './inForm';

it('leaves out what has another form, and keeps all the rest', () => {
  const form = { itemList: [{ btn: {} }], names: ['value'] } as const;
  const item = { url: 'a', btn: { label: 'b' } };
  expect(
    inForm({ itemList: [null, 'x', [], item, { url: {}, btn: 'x' }], names: ['c', null, {}], mode: 0 }, form),
  ).toEqual({ itemList: [item, { url: undefined, btn: undefined }], names: ['c'], mode: 0 });
  // toEqual treats undefined fields as absent, so {} matches the three undefined fields returned
  // here.
  expect(inForm({ itemList: 'x', names: {}, other: [] }, form)).toEqual({});
  expect([inForm(null, form), inForm([], form), inForm(5, form)]).toEqual([undefined, undefined, undefined]);
});
