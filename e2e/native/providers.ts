/** The names of native modules that a build contains only if their provider is set up. */
export const OF_PROVIDERS = /RNFB|^FB[A-Z]|GoogleSignin|Stripe|Onramp|ExpoAppleAuth|Tracking/;

/**
 * What the native modules of the providers return. Events sent to them are added to `events`. With `refusesTracking`
 * the user of the iPhone has refused to be tracked.
 */
export const providerAnswers = (
  events: string[],
  { refusesTracking }: { refusesTracking: boolean },
): Record<string, Record<string, unknown>> => ({
  NativeRNFBTurboApp: {
    getConstants: () => ({
      NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: { messagingSenderId: '1' } }],
      FIREBASE_RAW_JSON: '{}',
    }),
  },
  NativeRNFBTurboConfig: {
    getConstants: () => ({ values: {} }),
    fetchAndActivate: async () => ({
      result: true,
      constants: { values: { show_chatroom_illustration: { value: 'false', source: 'remote' } } },
    }),
  },
  NativeRNFBTurboMessaging: { getToken: async () => 'token-of-firebase' },
  NativeRNFBTurboAnalytics: {
    logEvent: async (name: string, params: object) =>
      events.push(['Firebase', name, ...Object.values(params)].join(' ')),
  },
  NativeRNFBTurboCrashlytics: {
    recordErrorPromise: async ({ message }: Error) => events.push(`Crashlytics ${message}`),
  },
  FBAppEventsLogger: { logEvent: (name: string) => events.push(`Facebook ${name}`) },
  FBLoginManager: { logInWithPermissions: async () => ({ isCancelled: false }) },
  FBAccessToken: {
    getCurrentAccessToken: (done: (token: object) => void) => done({ accessToken: 'token-of-Facebook' }),
  },
  FBAuthenticationToken: {
    getAuthenticationToken: (done: (token: object) => void) =>
      done({ authenticationToken: 'proof-of-Facebook' }),
  },
  ExpoTrackingTransparency: {
    getPermissionsAsync: async () => ({ granted: !refusesTracking }),
    requestPermissionsAsync: async () => ({ granted: !refusesTracking }),
  },
  StripeSdk: { createToken: async () => ({ token: { id: 'token-of-Stripe', card: { funding: 'Debit' } } }) },
  RNGoogleSignin: { signIn: async () => ({ idToken: 'token-of-Google' }) },
  ExpoAppleAuthentication: {
    requestAsync: async () => ({ identityToken: 'token-of-Apple', authorizationCode: 'code', user: 'user' }),
  },
});
