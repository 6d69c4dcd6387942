import { hasDevHandles } from '@/config/settings';
import { recordCall } from '../outsideCalls';
import type { SignInService, SignIns, SocialIdentity } from './signInService';

/** The identity that the next sign-in with a service returns; journeys set it. Null stands for a user who cancels. */
export const nextIdentities: Partial<Record<SignInService, SocialIdentity | null>> = {};

/** Replaces the sign-in services during development. Each has one identity. */
export const madeUpSignIns: SignIns = {
  offersSignIn: () => hasDevHandles,
  async signInWith(service) {
    if (!hasDevHandles) return null;
    recordCall('socialSignIn', 'signIn', service);
    const chosen = nextIdentities[service];
    return chosen === undefined ? { token: `${service.toLowerCase()}-demo-user` } : chosen;
  },
};
