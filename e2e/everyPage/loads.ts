import { FAILED } from '@local-server/codes';
import type { LocalServer } from '@local-server/server';
import type { Page, Request } from 'playwright-core';

const CHANGES = /\/(update|add)/;

/** No page needs so many requests, unless it goes on for ever. */
const MANY_TIMES = 50;

const isOverHttp = (load: string) => load.startsWith('/');

/** Lists what a phone requests while `act` runs: services, and paths of HTTP requests. */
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

/** Refuses all requests for a load, until the returned function is called. */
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
