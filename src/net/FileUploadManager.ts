import { ServerConfig } from '@/config/ServerConfig';
import { now } from '@/platform/clock';
import { formPart, readExtension } from '@/platform/localFile';
import { storedDeviceId } from '@/session/storedDeviceId';
import { type Id, SUCCESS } from './envelope';
import type { HttpOutcome } from './Net';
import { ownId, userType } from './requests/caller';
import { uploading } from './uploading';

type Query = Record<string, Id | boolean | null>;

const addressOf = (operation: string, query: Query): string => {
  const values = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`);
  return `${ServerConfig.UPLOAD_URL}${operation}?${values.join('&')}`;
};

interface Photo {
  uri: string;
  name: string;
}

const photoPart = async ({ uri, name }: Photo): Promise<Blob> => {
  const extension = await readExtension(uri);
  return formPart(uri, `${name}.${extension}`, `image/${extension}`);
};

/** Posts photos as a form. The content type is left to `fetch`, as it must name the boundary between the parts. */
const post = async <Value = undefined>(address: string, photos: Photo[]): Promise<HttpOutcome<Value>> => {
  try {
    const form = new FormData();
    for (const photo of photos) form.append('file', await photoPart(photo));
    const files = photos.map(({ uri }) => uri);
    return await uploading(files, async (signal) => {
      const headers = { Accept: 'application/json' };
      const response = await fetch(address, { method: 'POST', headers, body: form, signal });
      const { resCode, resMsg, value } = await response.json();
      return response.ok && resCode === SUCCESS
        ? { kind: 'done', value }
        : { kind: 'refused', code: resCode ?? response.status, resMsg };
    });
  } catch {
    return { kind: 'noConnection' };
  }
};

const onePhoto = (uri: string): Photo[] => [{ uri, name: 'photo' }];
const manyPhotos = (uris: string[]): Photo[] => uris.map((uri, index) => ({ uri, name: `photo${index}` }));

/** Uploads photos to the upload server, and makes the addresses for reading icons and certificates. */
export const FileUploadManager = {
  /** A new `time` makes a new address, so that a changed icon is fetched again. */
  getAccountIconUrl: (ID: Id | null, time: Id = '', original: boolean | '' = ''): string =>
    addressOf('UserIconGet', { ID, time, original }),

  async getTutorCert(ExamType: string): Promise<string> {
    const UUID = await storedDeviceId();
    return addressOf('UserCertGet', { ID: ownId(), ExamType, UUID, time: now() });
  },

  uploadAccountIcon: (uri: string) =>
    post(addressOf('UserIconUpload', { ID: ownId(), userType: userType() }), onePhoto(uri)),

  uploadBankReceipt: (uri: string, TransID: Id, Type?: string) =>
    post(
      addressOf('UserBankReceiptUpload', { ID: ownId(), TransID, ...(Type ? { Type } : {}) }),
      onePhoto(uri),
    ),

  uploadTutorCert: (uri: string, ExamType: string) =>
    post(addressOf('UserCertUpload', { ID: ownId(), ExamType }), onePhoto(uri)),

  /** All photos are stored under the first exam given. */
  uploadMultiTutorCert: (uris: string[], [ExamType = '']: string[]) =>
    post(addressOf('UserCertUpload', { ID: ownId(), ExamType }), manyPhotos(uris)),

  /** Returns the names under which the photos were stored: a list, or a single name. */
  uploadMultiFeedBackPhoto: (photos: { uri: string }[]) =>
    post<{ Photo: string | string[] }>(
      addressOf('UserFeedbackUpload', { ID: ownId(), userType: userType() }),
      manyPhotos(photos.map(({ uri }) => uri)),
    ),

  uploadMultiRejectCaseRef: (uris: string[], CID: Id, TID: Id) =>
    post(addressOf('UserRejectCaseRefUpload', { ID: ownId(), CID, TID }), manyPhotos(uris)),
};
