/**
 * Tests a whole text as a mail address, in lower case because the domain pattern has only small
 * letters.
 */
const RUN = '[^<>()[\\]\\\\.,;:\\s@"]+';
const LOCAL_PART = `(?:${RUN}(?:\\.${RUN})*|".+")`;
const ADDRESS_LITERAL = '\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]';
const DOMAIN = `(?:${ADDRESS_LITERAL}|(?:[a-z0-9-]+\\.)+[a-z]{2,})`;

const EMAIL = new RegExp(`^${LOCAL_PART}@${DOMAIN}$`);

export const validateEmail = (text: string): boolean => EMAIL.test(text.toLowerCase());
