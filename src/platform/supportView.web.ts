/** The browser has no messaging app to open. */
export const openSupportView = (_draft: string): boolean => false;
