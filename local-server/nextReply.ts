import { once } from 'node:events';
import type { NextAnswer, World } from './world';

export const orderNext = (world: World, service: string, answer: NextAnswer): void => {
  world.nextAnswers.set(service, [...(world.nextAnswers.get(service) ?? []), answer]);
};

/** Sends the held replies of a service, and cancels the orders to hold later ones. */
export const release = (world: World, service: string): void => {
  const held = world.heldReplies.filter((other) => other.service === service);
  world.heldReplies = world.heldReplies.filter((other) => other.service !== service);
  world.nextAnswers.set(service, world.nextAnswers.get(service)?.filter((answer) => answer !== 'hold') ?? []);
  for (const { connection, reply } of held) connection.send(reply);
};

/** What becomes of the next request of a service that comes over a socket. */
export const nextReplyOf = (world: World, service: string) => ({
  /** The server doesn't act, and answers with this code. */
  answer: (resCode: number, resMsg: unknown = '') => orderNext(world, service, { resCode, resMsg }),
  /** The server neither acts nor answers. */
  silence: () => orderNext(world, service, 'silence'),
  /** The line breaks before the server acts. */
  cut: () => orderNext(world, service, 'cut'),
  /** The server acts, and the line breaks before the reply. */
  actThenCut: () => orderNext(world, service, 'actThenCut'),
  /** The server acts, and the reply waits for `release`. */
  hold: () => {
    orderNext(world, service, 'hold');
    return { arrived: once(world.holds, service), release: () => release(world, service) };
  },
});
