import { isContainPhoneNumber } from '@/tools/contactGuards';

const SHORTEST = 10;

/** The guard of the chats misses many Hong Kong numbers that have a 1 in them. */
const HONG_KONG_NUMBER = /[2-9]\d{3}[ -]?\d{4}/;

/** The first thing that keeps a feedback from being sent. */
export const feedbackProblem = (feedBack: string, contact: string) => {
  if (!feedBack || !contact) return 'missingInfo';
  if (feedBack.length < SHORTEST) return 'wordLengthIssue';
  return isContainPhoneNumber(contact) || HONG_KONG_NUMBER.test(contact) ? undefined : 'contactIssue';
};
