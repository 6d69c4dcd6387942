/*
 * Checks which required answers missingFields reports, comparing the field names in order.
 */
import { expect, it } from 'vitest';
import { emptyForm, missingFields, type StudentForm } from './studentProfile';

/**
 * `mode1` is 0, so the first case also proves that 0 counts as answered.
 */
const COMPLETE: StudentForm = {
  ...emptyForm,
  sex: 'F',
  name: '陳太',
  role: 'Parent',
  years: 'F3',
  location: ['tai_wo'],
  mode1: 0,
};

it.each<[string, StudentForm, string[]]>([
  ['nothing of a complete form', COMPLETE, []],
  ['a nickname of blanks', { ...COMPLETE, name: '  ' }, ['name']],
  ['all of an empty form', emptyForm, ['sex', 'name', 'role', 'years', 'location', 'mode1']],
])('misses %s', (_, form, fields) => expect(Object.keys(missingFields(form))).toEqual(fields));
