/** The daily check-in. */
export const SignInInfo = {
  hasSignIn: '簽到',
} as const;
