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

/** Decides what happens to the next request of a service that comes over a socket. */
export const nextReplyOf = (world: World, service: string) => ({
  /** The server does nothing, and answers with this code. */
  answer: (resCode: number, resMsg: unknown = '') => orderNext(world, service, { resCode, resMsg }),
  /** The server does nothing and doesn't answer. */
  silence: () => orderNext(world, service, 'silence'),
  /** The line breaks before the server does anything. */
  cut: () => orderNext(world, service, 'cut'),
  /** The server does what is asked, then the line breaks before the reply. */
  actThenCut: () => orderNext(world, service, 'actThenCut'),
  /** The server does what is asked, and sends the reply when `release` is called. */
  hold: () => {
    orderNext(world, service, 'hold');
    return { arrived: once(world.holds, service), release: () => release(world, service) };
  },
});
