import { accountRequests } from './account';
import { caseRequests } from './cases';
import { chatRequests } from './chat';
import { courseRequests } from './courses';
import { matchedCaseRequests } from './matchedCases';
import { postRequests } from './posts';
import { tutorRequests } from './tutor';
import { walletRequests } from './wallet';

/** Every request the app can make, by the name of its builder. */
export const requests = {
  ...accountRequests,
  ...caseRequests,
  ...matchedCaseRequests,
  ...tutorRequests,
  ...chatRequests,
  ...postRequests,
  ...walletRequests,
  ...courseRequests,
};
