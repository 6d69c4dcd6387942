/*
 * Runs the upload and data clients against a real local server, from asking for an address to
 * reading the stored file back. The server, the logged-in tutor and the stubbed globals are shared
 * by all tests, so their order counts: a test that changes the user must restore it, and the one
 * that stops the server comes last. Some tests reach into `server.world` to plan answers or to
 * look at what was stored.
 */
import { presign } from '@local-server/features/files';
import { startLocalServer } from '@local-server/server';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';

/**
 * Port 0 lets the system choose a free port, so the addresses below are built from `server.port`.
 */
const server = await startLocalServer({ port: 0 });
const host = `http://localhost:${server.port}/`;
vi.stubGlobal('WebSocket', WebSocket);
// Whatever key is read, the answer is 'phone', the same text that the login below passes last.
vi.stubGlobal('window', { localStorage: { getItem: () => 'phone' } });
vi.stubGlobal('tevrinSettings', {
  WS_SERVER: `ws://localhost:${server.port}/`,
  UPLOAD_URL: host,
  DATA_SERVER: host,
});
/**
 * These imports must wait until the globals are stubbed. Static imports would run first, and the
 * modules would load without the settings and the socket.
 */
const { ask } = await import('./ask');
const { AWS3Manager } = await import('./AWS3Manager');
const { FileUploadManager } = await import('./FileUploadManager');
const { Net } = await import('./Net');
const { requests } = await import('./requests');
const { WebSocketManager } = await import('./WebSocketManager');
const { uploading } = await import('./uploading');
const { AppStatusManager } = await import('@/session/AppStatusManager');

const TUTOR = 2001;

beforeAll(async () => {
  AppStatusManager.setUserType('TUTOR');
  AppStatusManager.setId(TUTOR);
  await ask(requests.userLogin(null, 'tutor@tevrin.example', 'tevrin123', 'phone'));
});

afterAll(async () => {
  WebSocketManager.disconnectWebSocket();
  await server.stop();
});

/** The address of a chosen file in a browser. */
const chosen = (type: string, text: string) => `data:${type};base64,${btoa(text)}`;

/**
 * Gives the type along with the text, so that one comparison covers both.
 */
const read = async (address: string) => {
  const response = await fetch(address);
  return [response.headers.get('content-type'), await response.text()];
};

/**
 * A failed upload yields its kind instead of an address, which no fetch can read, so the test
 * fails rather than passing by accident.
 */
const urlOf = (outcome: Awaited<ReturnType<typeof AWS3Manager.put>>) =>
  outcome.kind === 'done' ? outcome.value : outcome.kind;

describe('files for chats, profiles and posts', () => {
  // The chosen file claims 'any/type', so the types expected below can only come from `fileType`.
  const toChat = (fileType: 'IMAGE' | 'PDF' | 'AUDIO', text: string) =>
    AWS3Manager.put({ uri: chosen('any/type', text), fileType, CID: 3001, SenderID: TUTOR });

  it('arrive each at an address of its own, though sent at once', async () => {
    const outcomes = await Promise.all([
      toChat('IMAGE', 'a picture'),
      toChat('PDF', 'a document'),
      toChat('AUDIO', 'a voice'),
      AWS3Manager.putTutor({ uri: chosen('video/mov', 'a lesson'), fileType: 'VIDEO', fileExt: 'mov' }),
    ]);
    expect(await Promise.all(outcomes.map((outcome) => read(urlOf(outcome))))).toEqual([
      ['image/jpeg', 'a picture'],
      ['application/pdf', 'a document'],
      ['audio/aac', 'a voice'],
      ['video/mov', 'a lesson'],
    ]);
  });

  it('fail alone when their address is refused, missing or out of reach', async () => {
    // Three planned answers meet four uploads: a refusal, a success without an address, and an
    // address on a port where nothing should listen. The fourth upload gets the server's normal
    // answer and shows that its neighbours' failures don't spread.
    server.world.nextAnswers.set('chat/getAWSPushRequest', [
      { resCode: -1203 },
      { resCode: 1 },
      { resCode: 1, resMsg: { presignedUrl: 'http://localhost:1/', url: '' } },
    ]);
    const outcomes = await Promise.all(['a', 'b', 'c', 'd'].map((text) => toChat('IMAGE', text)));
    expect(outcomes).toMatchObject([
      { kind: 'refused', code: -1203 },
      { kind: 'refused' },
      { kind: 'noConnection' },
      { kind: 'done' },
    ]);
  });

  it('go to a given address once', async () => {
    const { presignedUrl, url } = presign(server.world, 'posts/1.png');
    const send = (text: string) =>
      AWS3Manager.uploadFileByPresignedURL({
        uri: chosen('image/png', text),
        fileType: 'IMAGE',
        presignedUrl,
      });
    expect(await send('first')).toMatchObject({ kind: 'done' });
    // The address is used up by the first upload. Reading the file afterwards proves that the
    // second left it unchanged.
    expect(await send('second')).toEqual({ kind: 'refused', code: 403 });
    expect(await read(url)).toEqual(['image/jpeg', 'first']);
  });
});

describe('the upload server', () => {
  it('takes feedback photos under their own names and types', async () => {
    const photos = ['jpg', 'png', 'jpg'].map((extension) => ({
      uri: chosen(`image/${extension}`, extension),
    }));
    const outcome = await FileUploadManager.uploadMultiFeedBackPhoto(photos);
    // `Photo` may be one name or a list; wrapping and flattening makes a list of either.
    const names = outcome.kind === 'done' ? [outcome.value.Photo].flat() : [];
    const kept = names.map((name) => [name.split('/').pop(), server.world.files.get(name)?.type]);
    expect(kept).toEqual([
      ['photo0.jpg', 'image/jpg'],
      ['photo1.png', 'image/png'],
      ['photo2.jpg', 'image/jpg'],
    ]);
  });

  it('gives icons and certificates back', async () => {
    await FileUploadManager.uploadAccountIcon(chosen('image/png', 'my face'));
    expect(await read(FileUploadManager.getAccountIconUrl(TUTOR))).toEqual(['image/png', 'my face']);
    // The space, `&` and `?` would break an address if the name were put in unescaped.
    const exam = 'IB & HL?';
    await FileUploadManager.uploadMultiTutorCert([chosen('image/png', 'grade 7')], [exam, 'HKDSE']);
    expect(await read(await FileUploadManager.getTutorCert(exam))).toEqual(['image/png', 'grade 7']);
    const stored = [...server.world.files.keys()].find((name) => name.startsWith('certificates/'));
    // Checks that a name was found as well as the 404, since a lookup of `undefined` would give a
    // 404 too.
    expect([stored, (await fetch(`${host}objects/${stored}`)).status]).toEqual([expect.any(String), 404]);
  });
});

it('an upload of a user who leaves meanwhile fails, so that nothing follows it in the name of the next', async () => {
  // The upload itself succeeds but switches the user to 1001, so the rejection comes from the
  // comparison of ids that `uploading` makes afterwards.
  const sent = uploading([chosen('image/png', 'x')], async () => AppStatusManager.setId(1001));
  await expect(sent).rejects.toThrow();
  // Later tests expect the tutor again.
  AppStatusManager.setId(TUTOR);
});

it('reads lists from the data server, and says when it has none', async () => {
  expect(await Net('NotesSubject/Free', {})).toMatchObject({
    kind: 'done',
    value: { math: [{ title: 'F6' }, { title: 'F3' }] },
  });
  expect(await Net('Nothing/Free', {})).toEqual({ kind: 'refused', code: 404 });
});

it('reports an upload host and a data server that are down', async () => {
  await server.stop();
  expect(await FileUploadManager.uploadAccountIcon(chosen('image/png', 'x'))).toEqual({
    kind: 'noConnection',
  });
  expect(await Net('NotesSubject/Free', {})).toEqual({ kind: 'noConnection' });
});
