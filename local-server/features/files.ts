/*
 * Stores uploaded files in `world.files`, a map from a path-like name to type and bytes, and reads
 * them back. Files arrive in two ways. A form upload goes to a folder worked out from its query
 * and replaces what was there. A presigned upload first gets an address with a key from `presign`,
 * and then writes one object under exactly that name. The first part of a name decides which route
 * can read the file.
 */
import { randomUUID } from 'node:crypto';
import { NOT_YOU } from '../codes';
import { writeMembers } from '../fields';
import { done, forCaller, forTutor, type Handler, refused } from '../handlers';
import { type HttpHandler, type HttpRequest, type HttpRoutes, json, notFound } from '../http';
import { findRoom, roomsOfUser } from '../model/lookup';
import { receiptArrived } from '../model/payments';
import { freeNotes, freeVideos } from '../seeds/studyMaterial';
import { accountOf, type World } from '../world';
import { sample } from './tutorMedia';

const NO_PHOTO = -1132;
/**
 * A name given to `presign` must start with one of these folders, or `readObject` won't find the
 * file. Names under `receipts/` or `certificates/` don't match.
 */
const PRESIGNED_FOLDERS = /^(chats|tutors|posts)\//;

/** The folder for the photos of each kind of upload, made from the upload's query. */
const folders = {
  // The keys of this object are also the names of the upload routes, and `namesOwner` compares
  // against them, so a key must be renamed in all these places.
  UserIconUpload: (query: URLSearchParams) => `icons/${query.get('ID')}`,
  UserBankReceiptUpload: (query: URLSearchParams) => `receipts/${query.get('TransID')}`,
  // The exam type is part of the folder, so a new certificate replaces the photos for the same
  // exam and leaves the others.
  UserCertUpload: (query: URLSearchParams) => `certificates/${query.get('ID')}/${query.get('ExamType')}`,
  // Gives a different folder on each call, so feedback never replaces earlier photos. The folder
  // can't be worked out again later; the sender has to keep the names from the reply.
  UserFeedbackUpload: () => `feedback/${randomUUID()}`,
  UserRejectCaseRefUpload: (query: URLSearchParams) => `rejections/${query.get('CID')}/${query.get('TID')}`,
};

/**
 * The slash after the folder matters: without it, `icons/1` would also match the files in
 * `icons/12`.
 */
const namesIn = ({ files }: World, folder: string): string[] =>
  [...files.keys()].filter((name) => name.startsWith(`${folder}/`));

const photosIn = async ({ headers, body }: HttpRequest): Promise<File[]> => {
  // Lets `Response` parse the multipart body. It needs the request's own content type, because
  // that holds the boundary between the parts.
  const form = await new Response(new Uint8Array(body), {
    headers: { 'Content-Type': headers['content-type'] ?? '' },
  }).formData();
  // Drops text parts that were sent under the same name.
  return form.getAll('file').filter((part) => part instanceof File);
};

/** Replaces the photos in a folder, and returns the names of the new ones. */
const keepPhotos = async (world: World, folder: string, photos: File[]) => {
  // `namesIn` has made its list before the first deletion, so the loop isn't disturbed by the
  // shrinking map.
  for (const name of namesIn(world, folder)) world.files.delete(name);
  for (const photo of photos)
    world.files.set(`${folder}/${photo.name}`, {
      type: photo.type,
      bytes: Buffer.from(await photo.arrayBuffer()),
    });
  // Read from the map and not from `photos`: two photos with the same file name end up as one
  // entry, the later one.
  return namesIn(world, folder);
};

const fileAnswer = ({ files }: World, name = '') => {
  const file = files.get(name);
  return file ? { type: file.type, body: file.bytes } : notFound;
};

/**
 * Makes a handler that sends the first photo of the folder. An empty folder gives not found.
 */
const readBack =
  (folderOf: (query: URLSearchParams) => string): HttpHandler =>
  ({ url }, world) =>
    fileAnswer(world, namesIn(world, folderOf(url.searchParams))[0]);

/** Only the phone on which the tutor logged in last can read the certificates. */
const readCertificate: HttpHandler = (request, world) => {
  const query = request.url.searchParams;
  // An unknown tutor gives undefined and a missing parameter gives null. The strict comparison
  // keeps them apart, so that case ends in 403.
  return accountOf(world, query.get('ID'), 'TUTOR')?.UUID === query.get('UUID')
    ? readBack(folders.UserCertUpload)(request, world)
    : { status: 403 };
};

/** True if the uploader owns the payment or chatroom that the upload belongs to. */
const namesOwner = (world: World, operation: string, query: URLSearchParams): boolean => {
  const ID = Number(query.get('ID'));
  if (operation === 'UserBankReceiptUpload')
    return world.transactions.some((row) => row.ID === Number(query.get('TransID')) && row.userId === ID);
  // The room matters for rejection photos, where the uploader must be its student or tutor. For
  // the operations left besides that, the result is true whatever `findRoom` gives.
  const room = findRoom(world, query.get('CID'), query.get('TID'));
  return operation !== 'UserRejectCaseRefUpload' || ID === room?.SID || ID === room?.TID;
};

const AWAITS_REVIEW = 2;

const submitCertificates = (world: World, query: URLSearchParams, photo?: string): void => {
  const tutor = accountOf(world, query.get('ID'), 'TUTOR');
  if (tutor)
    writeMembers(tutor.profile, {
      [`CertDetail.${query.get('ExamType')}`]: { status: AWAITS_REVIEW, photo },
    });
};

const uploadRoutes: HttpRoutes = Object.fromEntries(
  Object.entries(folders).map(([operation, folderOf]) => [
    `POST /${operation}`,
    async (request: HttpRequest, world: World) => {
      const query = request.url.searchParams;
      const photos = await photosIn(request);
      // Both refusals must come before `keepPhotos`, which deletes the earlier photos of the
      // folder first.
      if (photos.length === 0) return json(refused(NO_PHOTO));
      if (!namesOwner(world, operation, query)) return json(refused(NOT_YOU));
      const names = await keepPhotos(world, folderOf(query), photos);
      const account = accountOf(world, query.get('ID'), query.get('userType'));
      if (account && operation === 'UserIconUpload') account.Icon = names[0] ?? '';
      // Runs once the photos are stored, so the receipt is already in place when the payment moves
      // on.
      if (operation === 'UserBankReceiptUpload') receiptArrived(world, Number(query.get('TransID')));
      if (operation === 'UserCertUpload') submitCertificates(world, query, names[0]);
      // One photo is sent as a plain name, several as a list.
      return json({ ...done(), value: { Photo: names.length === 1 ? names[0] : names } });
    },
  ]),
);

/** Makes an address to which one file can be uploaded, once, and the address for reading it. */
export const presign = (world: World, name: string) => {
  const key = randomUUID();
  // The key is tied to this exact name; `writeObject` compares the two.
  world.uploadKeys.set(key, name);
  const url = `${world.host}/objects/${name}`;
  return { presignedUrl: `${url}?key=${key}`, url };
};

/**
 * Turns `/objects/chats/5/abc` into `chats/5/abc`, the form in which names are kept in
 * `world.files`.
 */
const objectName = ({ url }: HttpRequest): string => url.pathname.slice('/objects/'.length);

/**
 * Reads a file that was uploaded by `presign`, whose address can't be guessed. Certificates and receipts can't be read
 * here.
 */
const readObject: HttpHandler = (request, world) =>
  PRESIGNED_FOLDERS.test(objectName(request)) ? fileAnswer(world, objectName(request)) : notFound;

const writeObject: HttpHandler = (request, { files, uploadKeys }) => {
  const key = request.url.searchParams.get('key') ?? '';
  const name = objectName(request);
  // An unknown key gives undefined, which equals no name. A key used with another name is refused
  // too, but stays valid for its own.
  if (uploadKeys.get(key) !== name) return { status: 403, body: 'this address is used up' };
  // Deleting the key is what makes the address work just once.
  uploadKeys.delete(key);
  files.set(name, { type: request.headers['content-type'] ?? '', bytes: request.body });
  return {};
};

/** Makes whole addresses of the seeded covers, which are paths on this server. */
const withAddresses = (lists: object, host: string): unknown =>
  JSON.parse(JSON.stringify(lists), (key, value) => (key === 'image' ? new URL(value, host).href : value));

/** The data server answers only requests with its own header. */
const dataAnswer =
  (lists: object): HttpHandler =>
  ({ headers }, { host }) =>
    headers['x-custom-header'] === process.env.EXPO_PUBLIC_DATA_SERVER_HEADER
      ? json(withAddresses(lists, host))
      : json({}, 403);

/**
 * Icons and certificates have their own reading routes, and presigned files are read under
 * `/objects/`. Receipts, feedback and rejection photos have no reading route here.
 */
export const fileRoutes: HttpRoutes = {
  ...uploadRoutes,
  'GET /UserIconGet': readBack(folders.UserIconUpload),
  'GET /UserCertGet': readCertificate,
  'PUT /objects/': writeObject,
  'GET /objects/': readObject,
  'POST /NotesSubject/Free': dataAnswer(freeNotes),
  'POST /VideoSubject/Free': dataAnswer(freeVideos),
  'GET /app/img/tmp/icon_invite_friend.png': sample('invitation.png', 'image/png'),
};

/**
 * A chat upload needs a room of the user's own. A tutor's upload goes under the tutor's own ID, so
 * there is nothing to compare. The random part gives each request a new name.
 */
export const fileHandlers: Record<string, Handler> = {
  'chat/getAWSPushRequest': forCaller((user, { CID }, { world }) =>
    roomsOfUser(world, user).some(({ ID }) => ID === Number(CID))
      ? done(presign(world, `chats/${CID}/${randomUUID()}`))
      : refused(NOT_YOU),
  ),
  'tutor/getAWSPushRequest': forTutor(({ ID }, { fileExt }, { world }) =>
    done(presign(world, `tutors/${ID}/${randomUUID()}.${fileExt}`)),
  ),
};
