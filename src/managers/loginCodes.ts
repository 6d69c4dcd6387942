/** The codes with which `LoginManager` itself ends a login, beside those of the server. */
export const LoginCode = { hasUnreadChats: -1125, systemTooOld: -1133, signInFailed: -9999 } as const;
