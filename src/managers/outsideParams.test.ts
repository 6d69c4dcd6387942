/*
 * Checks row by row how `readPushParams` turns a notification's texts into typed parameters; a row
 * holds its name, the payload and the fields expected.
 */
import { expect, it } from 'vitest';
import { readPushParams } from './outsideParams';

// `toMatchObject` ignores fields that a row leaves out. `" 12abc"` gives 12, as parsing skips the
// space and stops at the first letter; 3.7 gives 3.
it.each([
  ['ids that travel as texts', { param: '{"caseId":"3001","TID":2001}' }, { caseId: 3001, tutorId: 2001 }],
  [
    'the number with which an id begins',
    { param: '{"caseId":" 12abc","TID":3.7}' },
    { caseId: 12, tutorId: 3 },
  ],
  ['what is no id', { param: '{"caseId":"abc","ID":{}}' }, { caseId: undefined, ID: undefined }],
  ['codes as texts', { param: '{"tag":2024}', code: '007' }, { tag: '2024', code: '007' }],
  ['its own code before the outer one', { param: '{"code":"A"}', code: 'B' }, { code: 'A' }],
  [
    'a flag that is off',
    { param: '{"isLocked":"false","isFullList":"true"}' },
    { isLocked: false, isFullList: true },
  ],
  ['an opener of its own', { param: '{"from":"URL"}' }, { from: 'URL' }],
  ['one subject as a list', { param: '{"subject":"math"}' }, { newCase: { subject: ['math'] } }],
  ['no object at all', { param: 'null' }, { from: 'CloudMessagingManager' }],
])('a notification hands over %s', (_name, payload, read) =>
  expect(readPushParams(payload)).toMatchObject(read),
);
