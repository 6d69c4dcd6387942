// Refusals of the server for which the sign-up pages have their own answers.

export const PHONE_TAKEN = -1007;
export const EMAIL_TAKEN = -1101;
