import { startWatch } from '@/platform/clock';
import { AppStatusManager } from '@/session/AppStatusManager';
import type { MessageID, ServerRequest } from './envelope';
import { LONGEST_LAG } from './lastChange';

/** The services that save something about the user, and those that read it. */
const READ_BY: Record<string, string | undefined> = {
  'account/updateAccount': 'account/getAccountInfo',
  'student/updateStudent': 'student/getStudentInfo',
  'tutor/updateTutor': 'tutor/getTutorInfo',
};

type Members = Record<string, unknown>;

interface Saved {
  reader: string;
  userId: unknown;
  fields: Members;
  age: () => number;
}

let saved: Saved[] = [];

const nameOf = ({ app, service }: MessageID): string => `${app}/${service}`;

/** The record with one more value. A dotted name changes a record inside it, as it does on the platform. */
const withValue = (record: Members, name: string, value: unknown): Members => {
  const [first = '', ...rest] = name.split('.');
  if (rest.length === 0) return { ...record, [first]: value ?? undefined };
  const inner = record[first];
  const nested = typeof inner === 'object' && inner !== null ? { ...inner } : {};
  return { ...record, [first]: withValue(nested, rest.join('.'), value) };
};

const isAskedFor = (asked: unknown, name: string): boolean =>
  !Array.isArray(asked) || asked.includes(name.split('.')[0]);

/** Remembers what a request has saved, since the platform's records may not show it at once. */
export const noteSaved = ({ MID, fields: { ID: _id, TID: _tid, ...fields } }: ServerRequest): void => {
  const reader = READ_BY[nameOf(MID)];
  if (!reader) return;
  const recent = saved.filter(({ age }) => age() < LONGEST_LAG);
  saved = [...recent, { reader, userId: AppStatusManager.getId(), fields, age: startWatch() }];
};

/** The answer to a request, with what the user has saved meanwhile. A form would otherwise save the old values again. */
export const withSaved = <Answer>({ MID, fields }: ServerRequest<Answer>, answer: Answer): Answer => {
  const userId = AppStatusManager.getId();
  const changes = saved
    .filter((one) => one.reader === nameOf(MID) && one.userId === userId && one.age() < LONGEST_LAG)
    .flatMap((one) => Object.entries(one.fields))
    .filter(([name, value]) => value !== undefined && isAskedFor(fields.FieldID, name));
  if (changes.length === 0 || fields.ID !== userId || !Array.isArray(answer) || answer.length !== 1)
    return answer;
  const [record] = answer;
  const email = changes.findLast(([name]) => name === 'Email');
  // A record with the former address tells whether that one is verified.
  if (email && record.flag && record.Email !== email[1]) changes.push(['flag.isEmailActivate', false]);
  return [changes.reduce((latest, [name, value]) => withValue(latest, name, value), record)] as Answer;
};
