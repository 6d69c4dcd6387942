/*
 * Brings each request from its service name to its handler, and turns thrown errors into refusals.
 * Rules that are due run first, so the handler works on an up-to-date world. Unknown services and
 * unexpected errors are also noted in `world.faults`; a thrown `Refusal` isn't, since it is an
 * ordinary answer.
 */
import { FAILED, NOT_YOU } from './codes';
import { handlers } from './features';
import type { Fields } from './fields';
import { type Answer, Refusal, refused } from './handlers';
import { runDueRules } from './model/time';
import type { Connection, World } from './world';

/** Fields in which a request names its sender. */
const SENDER_FIELDS = ['ID', 'SenderID'];

/** Requests whose `ID` isn't their sender's. */
const NAMES_OTHERS = new Set([
  'account/getAccountInfo',
  'student/getStudentInfo',
  'tutor/getTutorInfo',
  'case/tutorReply',
]);

/**
 * Passes if nobody is logged in or the fields are missing, 0 or empty. If caller 2001 sends
 * `SenderID: '1001'`, the result is true.
 */
const claimsAnother = (service: string, fields: Fields, { caller }: Connection): boolean =>
  caller !== undefined &&
  !NAMES_OTHERS.has(service) &&
  SENDER_FIELDS.some((name) => fields[name] && Number(fields[name]) !== caller.ID);

/** Answers a request. An error in its handler becomes a refusal. */
export const dispatch = (world: World, connection: Connection, service: string, fields: Fields): Answer => {
  const handler = handlers[service];
  if (!handler) {
    world.faults.push(`No handler answers ${service}`);
    return refused(FAILED);
  }
  try {
    if (claimsAnother(service, fields, connection)) return refused(NOT_YOU);
    const { caller } = connection;
    runDueRules(world);
    return handler(fields, { world, connection, caller });
  } catch (error) {
    if (error instanceof Refusal) return refused(error.resCode, error.resMsg);
    console.error(service, error);
    world.faults.push(`${service} threw ${error}`);
    return refused(FAILED);
  }
};
