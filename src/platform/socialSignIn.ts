import { isSetUp } from '@/config/providers';
import { realSignIns } from './signIn/realSignIns';
import type { SignIns } from './signIn/signInService';

export type { SignInService, SocialIdentity } from './signIn/signInService';

/**
 * `hasDevHandles` isn't used here: only with the condition written out does the bundler leave the made-up identities
 * out of a release.
 */
const madeUp: SignIns | undefined =
  process.env.EXPO_PUBLIC_DEV_HANDLES === 'true'
    ? require('./signIn/madeUpIdentities').madeUpSignIns
    : undefined;

export const { offersSignIn, signInWith }: SignIns = {
  offersSignIn: (service) => isSetUp(service) || madeUp !== undefined,
  signInWith: async (service) =>
    isSetUp(service) ? realSignIns[service]() : (madeUp?.signInWith(service) ?? null),
};
