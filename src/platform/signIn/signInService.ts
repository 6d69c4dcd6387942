export type SignInService = 'Apple' | 'Google' | 'Facebook';

export interface SocialIdentity {
  token: string;
  email?: string;
}

export interface SignIns {
  offersSignIn(service: SignInService): boolean;
  /** Signs in with an outside service and brings its token; null or a failure when the user cancelled. */
  signInWith(service: SignInService): Promise<SocialIdentity | null>;
}
