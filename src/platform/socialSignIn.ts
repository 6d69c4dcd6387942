import { recordCall } from './outsideCalls';

export type SignInService = 'Apple' | 'Google' | 'Facebook';

export interface SocialIdentity {
  token: string;
  email?: string;
}

/** What the next sign-in of a service brings, for journeys to choose; null is a user who cancels. */
export const nextIdentities: Partial<Record<SignInService, SocialIdentity | null>> = {};

/**
 * Signs in with an outside service and brings its token; null when the user cancelled or the service failed.
 * This form answers with a made-up identity for each service.
 */
export const signInWith = async (service: SignInService): Promise<SocialIdentity | null> => {
  recordCall('socialSignIn', 'signIn', service);
  const chosen = nextIdentities[service];
  return chosen === undefined ? { token: `${service.toLowerCase()}-demo-user` } : chosen;
};
