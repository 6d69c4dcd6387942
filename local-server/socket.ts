/*
 * Turns encrypted socket frames into requests, has them answered and sends the replies back
 * encrypted. A socket is let in by its headers and then served through a `Connection`, which hides
 * the encryption from the rest of the server. Each readable request is recorded in the `world`,
 * which may also hold an order for it: a fixed answer, silence, a cut or a delay. Without a fixed
 * answer, silence or a cut, `dispatch` does the work.
 */
import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { MessageID } from '@/net/envelope';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { dispatch } from './dispatch';
import { type Fields, recordOf } from './fields';
import { isFromThisMachine } from './origins';
import type { Connection, World } from './world';

interface Frame {
  MID: MessageID;
  fields: Fields;
}

const frameIn = (data: string, passphrase: string): Frame | undefined => {
  try {
    // If the decryption yields nothing, `JSON.parse` throws on the empty text, so a wrong key ends
    // in the `catch` just like broken JSON.
    const { MID, ...fields } = recordOf(JSON.parse(decryptAES(data, passphrase) ?? ''));
    const { app, service } = recordOf(MID);
    return typeof app === 'string' && typeof service === 'string'
      ? { MID: { app, service }, fields }
      : undefined;
  } catch {
    return undefined;
  }
};

const answer = (world: World, connection: Connection, frame: Frame): void => {
  // Recorded before any order is looked at, so requests that get no answer are listed too. The
  // copy keeps later changes to the fields out of the record.
  world.received.push({ ...structuredClone(frame), at: Date.now() });
  // `UniqueID` isn't meant for the handler. It goes back unchanged in the reply, so that the
  // sender can match the two.
  const { UniqueID, ...fields } = frame.fields;
  const service = `${frame.MID.app}/${frame.MID.service}`;
  // `shift` uses up one order per request. The standing order is asked only when none is queued
  // for this service.
  const ordered =
    world.nextAnswers.get(service)?.shift() ??
    world.standingOrder?.({ service, fields, caller: connection.caller });
  if (ordered === 'cut') connection.close();
  if (ordered === 'silence' || ordered === 'cut') return;
  // A fixed answer replaces the handler, so the request changes nothing in that case. For "hold"
  // and "actThenCut" the work is done here, before the reply is held or dropped.
  const message =
    typeof ordered === 'object' ? { resMsg: '', ...ordered } : dispatch(world, connection, service, fields);
  const reply = { MID: frame.MID, message, UniqueID };
  // Replies of the same service keep their order, so this one waits if an earlier one is held.
  const mustWait = world.heldReplies.some(
    (held) => held.service === service && held.connection === connection,
  );
  if (ordered === 'actThenCut') connection.close();
  else if (ordered === 'hold' || mustWait) {
    // Copied, so that the reply keeps the state of this moment even if the records in it change
    // before its release.
    world.heldReplies.push({ service, connection, reply: structuredClone(reply) });
    world.holds.emit(service);
  } else connection.send(reply);
};

const serve = (world: World, socket: WebSocket, passphrase: string): void => {
  const connection: Connection = {
    send: (frame) => socket.send(encryptAES(JSON.stringify(frame), passphrase)),
    close: () => socket.terminate(),
  };
  world.connections.add(connection);
  socket.on('close', () => world.connections.delete(connection));
  // Without a listener, an 'error' event would be thrown and could end the whole server.
  socket.on('error', connection.close);
  socket.on('message', (data) => {
    const frame = frameIn(data.toString(), passphrase);
    if (frame) answer(world, connection, frame);
  });
};

/** Answers requests over sockets. Each request and each reply is an encrypted text frame. Anything else is ignored. */
export const attachSocketServer = (http: Server, world: World, passphrase: string): void => {
  const sockets = new WebSocketServer({
    server: http,
    // Otherwise `ws` would close the connection at a frame that isn't UTF-8.
    skipUTF8Validation: true,
    handleProtocols: (offered) => (offered.has('echo-protocol') ? 'echo-protocol' : false),
    verifyClient: ({ req }: { req: IncomingMessage }) => {
      const accepts = isFromThisMachine(req.headers) && Date.now() >= world.refuseUntil;
      if (!accepts) world.refusals += 1;
      return accepts;
    },
  });
  sockets.on('connection', (socket) => serve(world, socket, passphrase));
};
