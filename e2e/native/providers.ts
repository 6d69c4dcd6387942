/** Names of the native modules that a build has only with their provider. */
export const OF_PROVIDERS = /RNFB|^FB[A-Z]|GoogleSignin|Stripe|Onramp|ExpoAppleAuth/;

/** What the providers' native modules answer, by the module's name; the events that they are told go to `events`. */
export const providerAnswers = (events: string[]): Record<string, Record<string, unknown>> => ({
  NativeRNFBTurboApp: {
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '1' } }],
      FIREBASE_RAW_JSON: '{}',
    }),
  },
  NativeRNFBTurboMessaging: { getToken: async () => 'token-of-firebase' },
  NativeRNFBTurboAnalytics: { logEvent: async (name: string) => events.push(`Firebase ${name}`) },
  FBAppEventsLogger: { logEvent: (name: string) => events.push(`Facebook ${name}`) },
  FBLoginManager: { logInWithPermissions: async () => ({ isCancelled: false }) },
  FBAccessToken: {
    getCurrentAccessToken: (done: (token: object) => void) => done({ accessToken: 'token-of-Facebook' }),
  },
  StripeSdk: { createToken: async () => ({ token: { id: 'token-of-Stripe', card: { funding: 'Debit' } } }) },
  RNGoogleSignin: { signIn: async () => ({ idToken: 'token-of-Google' }) },
  ExpoAppleAuthentication: {
    requestAsync: async () => ({ identityToken: 'token-of-Apple', authorizationCode: 'code', user: 'user' }),
  },
});
