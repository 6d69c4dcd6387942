/** Codes that `LoginManager` itself passes to the login listener, besides those of the server. */
export const LoginCode = { hasUnreadChats: -1125, systemTooOld: -1133, signInFailed: -9999 } as const;
