// The server's refusals that the pages of the sign-up answer in their own way.

export const PHONE_TAKEN = -1007;
export const EMAIL_TAKEN = -1101;
