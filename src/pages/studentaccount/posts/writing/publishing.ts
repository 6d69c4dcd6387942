import { AWS3Manager } from '@/net/AWS3Manager';
import { ask, createUniqueID } from '@/net/ask';
import type { NewPostAnswer } from '@/net/records';
import { requests } from '@/net/requests';
import { done, type Result } from '@/net/results';
import type { ScaledPhoto } from '@/platform/photoScaling';

const fileNameOf = (place: number) => `${place}.png`;

/** Uploads one photo after the other: each has a time limit for its own size, and needs the whole line for that. */
const uploadAll = async (
  photos: readonly ScaledPhoto[],
  { uploadLinks }: NewPostAnswer,
): Promise<boolean> => {
  for (const { fileName, presignedUrl } of uploadLinks) {
    const photo = photos.find((_, place) => fileNameOf(place) === fileName);
    const file = photo && { uri: photo.uri, fileType: 'IMAGE', presignedUrl };
    const upload = file && (await AWS3Manager.uploadFileByPresignedURL(file));
    if (upload?.kind !== 'done') return false;
  }
  return true;
};

/**
 * Publishes a post: creates it, uploads its photos and reports that to the server. The result says whether the post is
 * out. If the last reply gets lost, the next try asks about the same post instead of creating a second one.
 */
export const createPublisher = (photos: readonly ScaledPhoto[]) => {
  let uploaded: { PID: number; content: string } | undefined;

  const complete = async (PID: number): Promise<Result<boolean>> => {
    const notice = await ask(
      requests.ackSharePostUploadCompleted({ PID, uniqueID: `AddShareSuccess-${createUniqueID()}` }),
    );
    if (notice.kind === 'noConnection') return notice;
    uploaded = undefined;
    return done(notice.kind === 'done');
  };

  const send = async (content: string, cover: number): Promise<Result<boolean>> => {
    if (uploaded) {
      const { PID } = uploaded;
      const edit =
        content === uploaded.content
          ? undefined
          : await ask(requests.editPostDetail({ PID, Content: content }));
      return edit && edit.kind !== 'done' ? edit : complete(PID);
    }
    const imageList = photos.map(({ width, height }, place) => ({
      fileName: fileNameOf(place),
      aspectRatio: width / height,
      isCover: place === cover,
    }));
    const created = await ask(
      requests.addSharePost({ content, imageList, uniqueID: `AddShare-${createUniqueID()}` }),
    );
    if (created.kind !== 'done') return created;
    if (!(await uploadAll(photos, created.value))) return done(false);
    uploaded = { PID: created.value.PID, content };
    return complete(created.value.PID);
  };

  /** Once the photos are uploaded, the post may be out already, and no request can change its cover. */
  const isCoverFixed = () => uploaded !== undefined;

  return { send, isCoverFixed };
};
