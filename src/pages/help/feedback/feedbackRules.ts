import { isContainPhoneNumber } from '@/tools/contactGuards';

const SHORTEST = 10;

/** The chat's contact guard misses many Hong Kong numbers that contain a 1. */
const HONG_KONG_NUMBER = /[2-9]\d{3}[ -]?\d{4}/;

/** The first reason why the feedback can't be sent; undefined when it can. */
export const feedbackProblem = (feedBack: string, contact: string) => {
  if (!feedBack || !contact) return 'missingInfo';
  if (feedBack.length < SHORTEST) return 'wordLengthIssue';
  return isContainPhoneNumber(contact) || HONG_KONG_NUMBER.test(contact) ? undefined : 'contactIssue';
};
