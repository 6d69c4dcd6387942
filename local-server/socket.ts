import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { MessageID } from '@/net/envelope';
import { decryptAES, encryptAES } from '@/tools/ciphers';
import { handlers } from './features';
import { type Answer, NOT_YOU, refused } from './handlers';
import type { Connection, World } from './world';

const UNKNOWN_SERVICE = -1132;

interface Frame {
  MID: MessageID;
  UniqueID?: number | string;
  [field: string]: unknown;
}

/** Fields in which a request names its sender. */
const SENDER_FIELDS = ['ID', 'SenderID'];

/** Requests whose `ID` names something else than their sender. */
const NAMES_OTHERS = new Set([
  'account/getAccountInfo',
  'student/getStudentInfo',
  'case/tutorReply',
  'case/rejectCase',
  'case/confirmMCase',
]);

const claimsAnother = ({ MID, ...fields }: Frame, connection: Connection): boolean =>
  connection.caller !== undefined &&
  !NAMES_OTHERS.has(`${MID.app}/${MID.service}`) &&
  SENDER_FIELDS.some((name) => fields[name] && Number(fields[name]) !== connection.caller?.ID);

const answer = (world: World, connection: Connection, frame: Frame): Answer | undefined => {
  const { MID, UniqueID: _key, ...fields } = frame;
  const service = `${MID.app}/${MID.service}`;
  const ordered = world.nextAnswers.get(service)?.shift();
  if (ordered === 'silence') return undefined;
  if (ordered) return { resMsg: '', ...ordered };
  if (claimsAnother(frame, connection)) return refused(NOT_YOU);
  const handler = handlers[service];
  return handler
    ? handler(fields, { world, connection, caller: connection.caller })
    : refused(UNKNOWN_SERVICE);
};

const serve = (world: World, socket: WebSocket, passphrase: string): void => {
  const connection: Connection = {
    send: (frame) => socket.send(encryptAES(JSON.stringify(frame), passphrase)),
    close: () => socket.terminate(),
  };
  world.connections.add(connection);
  socket.on('close', () => world.connections.delete(connection));
  socket.on('message', (data) => {
    const text = decryptAES(data.toString(), passphrase);
    if (!text) return;
    const frame = JSON.parse(text) as Frame;
    const { MID, ...fields } = frame;
    world.received.push({ MID, fields, at: Date.now() });
    const message = answer(world, connection, frame);
    if (!message) return;
    connection.send(
      frame.UniqueID === undefined ? { MID, message } : { MID, message, UniqueID: frame.UniqueID },
    );
  });
};

/** The socket side: one encrypted text frame for each request and each reply. */
export const attachSocketServer = (http: Server, world: World, passphrase: string): void => {
  const sockets = new WebSocketServer({
    server: http,
    handleProtocols: (offered) => (offered.has('echo-protocol') ? 'echo-protocol' : false),
    verifyClient: () => {
      const accepts = Date.now() >= world.refuseUntil;
      if (!accepts) world.refusals += 1;
      return accepts;
    },
  });
  sockets.on('connection', (socket) => serve(world, socket, passphrase));
};
