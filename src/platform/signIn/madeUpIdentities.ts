import { hasDevHandles } from '@/config/settings';
import { recordCall } from '../outsideCalls';
import type { SignInService, SignIns, SocialIdentity } from './signInService';

/** What the next sign-in of a service brings, for journeys to choose; null is a user who cancels. */
export const nextIdentities: Partial<Record<SignInService, SocialIdentity | null>> = {};

/** Stands in for the services during development, with one identity for each. */
export const madeUpSignIns: SignIns = {
  offersSignIn: () => hasDevHandles,
  async signInWith(service) {
    if (!hasDevHandles) return null;
    recordCall('socialSignIn', 'signIn', service);
    const chosen = nextIdentities[service];
    return chosen === undefined ? { token: `${service.toLowerCase()}-demo-user` } : chosen;
  },
};
