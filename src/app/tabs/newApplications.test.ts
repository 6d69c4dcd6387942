/*
 * For a tutor, a filled list gives true, an empty one false, and a failed reply undefined, which
 * leaves the dot unchanged.
 */
import { expect, it } from 'vitest';
import { newApplicationsIn } from './newApplications';

it.each([
  [1, [{ CID: 3001 }], true],
  [1, [], false],
  [-9999, '', undefined],
])("a list of applications with the code %i and %j sets the tutor's dot to %s", (resCode, resMsg, hasNew) => {
  const frame = { MID: { app: 'case', service: 'getApplyList' }, message: { resCode, resMsg } };
  expect(newApplicationsIn(frame, 'TUTOR')).toBe(hasNew);
});
