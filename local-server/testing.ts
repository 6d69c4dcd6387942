import { once } from 'node:events';
import { WebSocket } from 'ws';
import type { ReplyEnvelope } from '@/net/envelope';
import { pick } from '@/net/requests/pick';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import type { Fields } from './fields';
import { sceneOf } from './scene';
import { seedWorld } from './seeds';
import type { LocalServer } from './server';
import { createWorld, userOf, type World } from './world';

const passphrase = process.env.EXPO_PUBLIC_WS_ENCRYPTION_KEY ?? '';

export const seededWorld = () => {
  const world = createWorld();
  seedWorld(world);
  return { world, scene: sceneOf(world) };
};

/** The records about users and what they do. */
const recordsIn = (world: World) =>
  pick(
    world,
    'accounts',
    'cases',
    'rooms',
    'unseen',
    'comments',
    'transactions',
    'salaries',
    'posts',
    'courseRegistrations',
    'rewards',
  );

/** A copy of the world in which rooms and time can go on without changing the original. */
export const copyOf = (world: World): World => ({ ...world, ...structuredClone(recordsIn(world)) });

/** Everything that requests can change, as a text, so that it can be compared. */
export const stateOf = (world: World): string =>
  JSON.stringify({ ...recordsIn(world), accounts: world.accounts.filter(({ ID }) => ID % 1000 < 100) });

/** A user with a real socket, but without the app. */
export const connect = async ({ port, world }: LocalServer, ID: number) => {
  const socket = new WebSocket(`ws://localhost:${port}/`, 'echo-protocol');
  const pushes: ReplyEnvelope<Fields>[] = [];
  const waiting = new Map<unknown, (message: ReplyEnvelope['message']) => void>();
  socket.on('message', (data) => {
    const frame: ReplyEnvelope<Fields> = JSON.parse(decryptAES(data.toString(), passphrase) ?? '');
    if (frame.MID.app === 'push') pushes.push(frame);
    else waiting.get(frame.UniqueID)?.(frame.message);
  });
  const sendText = (text: string) => socket.send(encryptAES(text, passphrase));
  const ask = (name: string, fields: Fields = {}) =>
    new Promise<ReplyEnvelope['message']>((resolve) => {
      const [app, service] = name.split('/');
      waiting.set(waiting.size + 1, resolve);
      sendText(JSON.stringify({ MID: { app, service }, ...fields, UniqueID: waiting.size }));
    });
  await once(socket, 'open');
  const { Type, Email, Pwd } = userOf(world, ID);
  await ask('account/login', { Type, LoginID: Email, Pwd });
  return {
    socket,
    sendText,
    ask,
    /**
     * The pushes since the last call. Pushes and replies arrive in the order in which they were sent, so after one
     * more reply all are here.
     */
    async news(): Promise<string[]> {
      await ask('account/getNickname');
      return pushes
        .splice(0)
        .map(({ MID, message }) =>
          MID.service === 'systemMessage' ? `status ${message.resMsg.Status}` : MID.service,
        );
    },
  };
};
