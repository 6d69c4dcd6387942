import { FAILED } from '@local-server/codes';
import type { LocalServer } from '@local-server/server';
import type { Page, Request } from 'playwright-core';

const CHANGES = /\/(update|add)/;

/** More than a page asks for, unless it asks for ever. */
const MANY_TIMES = 50;

const isOverHttp = (load: string) => load.startsWith('/');

/** What a phone asks the servers for while it does something: services, and the paths of HTTP requests. */
export const loadsDuring = async (
  phone: Page,
  { world }: LocalServer,
  act: () => Promise<void>,
): Promise<string[]> => {
  const paths: string[] = [];
  const note = (request: Request) => {
    if (request.resourceType() === 'fetch') paths.push(new URL(request.url()).pathname);
  };
  const before = world.received.length;
  phone.on('request', note);
  await act();
  phone.off('request', note);
  const services = world.received.slice(before).map(({ MID }) => `${MID.app}/${MID.service}`);
  return [...new Set([...services, ...paths])].filter((load) => !CHANGES.test(load));
};

/** Refuses a load, however often it is asked for, until the returned function is called. */
export const refuse = async (phone: Page, { world }: LocalServer, load: string) => {
  if (isOverHttp(load)) {
    await phone.route(
      ({ pathname }) => pathname === load,
      (route) => route.fulfill({ status: 500 }),
    );
    return () => phone.unrouteAll();
  }
  world.nextAnswers.set(load, Array(MANY_TIMES).fill({ resCode: FAILED }));
  return async () => void world.nextAnswers.delete(load);
};
