import { accountRequests } from './account';
import { chatRequests } from './chat';

/** Every request the app can make, by the name of its builder. */
export const requests = {
  ...accountRequests,
  ...chatRequests,
};
