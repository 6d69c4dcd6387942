import { type ReplyEnvelope, SUCCESS } from '@/net/envelope';
import type { UserType } from '@/session/types';

const NO_NEW_APPLICATION = [-9999, -9996, -9992];

/** Replies and pushes after which the server's list may have changed. */
const CHANGES = [
  'getStudentCaseList',
  'studentDeleteCase',
  'updateApplyLastSeen',
  'tutorReply',
  'tutorUnlockMatchCase',
  'tutorRejectCase',
  'studentAppyCase',
  'systemMessage',
];

export const mayChangeApplications = ({ MID }: ReplyEnvelope): boolean => CHANGES.includes(MID?.service);

const isFilledList = (value: unknown): boolean => Array.isArray(value) && value.length > 0;

/**
 * Whether a message from the server tells of new applications by tutors, for a student, or of invitations to answer, for
 * a tutor. Undefined if the message is about something else.
 */
export const newApplicationsIn = (frame: ReplyEnvelope, userType: UserType | null): boolean | undefined => {
  const service = frame.MID?.service;
  const { resMsg, resCode } = frame.message ?? {};
  if (userType === 'STUDENT') {
    if (service !== 'getApplyList' && service !== 'tutorApplyCase') return undefined;
    return Array.isArray(resMsg)
      ? isFilledList(resMsg)
      : Boolean(resMsg) && !NO_NEW_APPLICATION.includes(resCode);
  }
  return service === 'getApplyList' && resCode === SUCCESS ? isFilledList(resMsg) : undefined;
};
