/*
 * Sends files to storage in two steps: the app's server is asked for a presigned address, then the
 * file is put there. `upload` joins both steps and hands back the reading address, while `write`
 * does the second step alone for callers that already have a presigned address. Failures come back
 * as outcomes in the same form as those of other requests.
 */
import { putFile } from '@/platform/localFile';
import { askRepeatable } from './askRepeatable';
import type { Id, ServerRequest } from './envelope';
import type { HttpOutcome } from './Net';
import type { IntroFileType, UploadAddress } from './records';
import { requests } from './requests';
import { uploading } from './uploading';

/** The app makes each kind of chat file in one format only. */
const chatTypes = {
  VIDEO: 'video/mp4',
  VIDEO_PREMIUM: 'video/mp4',
  IMAGE: 'image/jpeg',
  AUDIO: 'audio/aac',
  PDF: 'application/pdf',
};

/**
 * Video and audio take their type from the extension, so `mov` gives `video/mov`. Everything else
 * is sent as JPEG, whatever its extension.
 */
const contentType = (fileType: string, fileExt = ''): string => {
  if (fileType === 'VIDEO' || fileType === 'VIDEO_PREMIUM') return `video/${fileExt}`;
  return fileType === 'AUDIO' ? `audio/${fileExt}` : 'image/jpeg';
};

/**
 * Only status 200 counts as stored. Whatever is thrown on the way becomes `noConnection`, so
 * callers check `kind` and need no `catch`.
 */
const write = async (uri: string, presignedUrl: string, type: string): Promise<HttpOutcome<undefined>> => {
  try {
    const status = await uploading([uri], (signal) => putFile(uri, presignedUrl, type, signal));
    return status === 200 ? { kind: 'done', value: undefined } : { kind: 'refused', code: status };
  } catch {
    return { kind: 'noConnection' };
  }
};

const upload = async (
  uri: string,
  type: string,
  addressRequest: ServerRequest,
): Promise<HttpOutcome<string>> => {
  const answer = await askRepeatable(addressRequest as ServerRequest<UploadAddress | undefined>);
  if (answer.kind !== 'done') return answer;
  // A successful reply can still lack an address. It then counts as refused, with the reply's own
  // code, and nothing is sent.
  if (!answer.value?.presignedUrl) return { kind: 'refused', code: answer.reply.message.resCode };
  const { presignedUrl, url } = answer.value;
  const written = await write(uri, presignedUrl, type);
  // `url` is returned only after the file is written, so a caller can't pass on the address of a
  // failed upload.
  return written.kind === 'done' ? { kind: 'done', value: url } : written;
};

/** Uploads files directly to the object storage. `put` and `putTutor` return the address for reading the file. */
export const AWS3Manager = {
  put: (file: { uri: string; fileType: keyof typeof chatTypes; CID: Id; SenderID: Id }) =>
    upload(file.uri, chatTypes[file.fileType], requests.getAWSPushRequest(file)),

  putTutor: (file: { uri: string; fileType: IntroFileType; fileExt: string }) =>
    upload(file.uri, contentType(file.fileType, file.fileExt), requests.getTutorAWSPushRequest(file)),

  // Returns no reading address, as only the presigned one is known here.
  uploadFileByPresignedURL: (file: {
    uri: string;
    fileType: string;
    fileExt?: string;
    presignedUrl: string;
  }) => write(file.uri, file.presignedUrl, contentType(file.fileType, file.fileExt)),
};
