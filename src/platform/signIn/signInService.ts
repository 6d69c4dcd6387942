export type SignInService = 'Apple' | 'Google' | 'Facebook';

export interface SocialIdentity {
  token: string;
  email?: string;
}

export interface SignIns {
  offersSignIn(service: SignInService): boolean;
  /** Signs in with an outside service and returns its token. A user who cancels gives null or an error. */
  signInWith(service: SignInService): Promise<SocialIdentity | null>;
}
