import type { IncomingHttpHeaders } from 'node:http';

/** The address by which an Android emulator reaches the machine that it runs on. */
const EMULATOR_HOST = '10.0.2.2';

const nameIn = (address: string): string => (URL.canParse(address) ? new URL(address).hostname : '');

const isOwnName = (name: string): boolean =>
  ['localhost', '127.0.0.1', '[::1]'].includes(name) || name.endsWith('.localhost');

/**
 * False for requests from other web pages in the developer's browser, even if their domain name points to this
 * machine.
 */
export const isFromThisMachine = ({ host, origin }: IncomingHttpHeaders): boolean => {
  const name = nameIn(`http://${host}`);
  if (!isOwnName(name) && name !== EMULATOR_HOST) return false;
  return origin === undefined || isOwnName(nameIn(origin)) || nameIn(origin) === name;
};
