import { done, type Result } from '@/net/results';
import { resizePhoto, type ScaledPhoto } from '@/platform/photoScaling';
import { scaleFactor } from './photoRules';

const scaled = async ({ uri, width, height }: ScaledPhoto): Promise<ScaledPhoto> => {
  const factor = scaleFactor({ width, height });
  if (factor === 1) return { uri, width, height };
  return resizePhoto({ uri, width: Math.ceil(width * factor), height: Math.ceil(height * factor) }, factor);
};

/** Turns a failure of the phone into the result of a request without a connection. */
export const resultOf = <Value>(work: Promise<Value>): Promise<Result<Value>> =>
  work.then(done, () => ({ kind: 'noConnection' }));

/** Scales photos to the size that posts use, one after another: a phone has no memory for several at once. */
export const scaledPhotos = (photos: Promise<ScaledPhoto[]>): Promise<Result<ScaledPhoto[]>> =>
  resultOf(
    photos.then(async (picked) => {
      const ready: ScaledPhoto[] = [];
      for (const photo of picked) ready.push(await scaled(photo));
      return ready;
    }),
  );
