import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface ScaledPhoto {
  uri: string;
  width: number;
  height: number;
}

const QUALITY = 0.7;
const TRANSPARENT = ['image/png', 'image/webp', 'image/gif'];

/** An Android phone may end the app that shows a larger picture. */
const MOST_PIXELS = 16_000_000;

const save = async (
  drawing: ReturnType<typeof ImageManipulator.manipulate>,
  format: SaveFormat,
  compress: number,
): Promise<ScaledPhoto> => {
  const image = await drawing.renderAsync();
  const factor = Math.sqrt(MOST_PIXELS / (image.width * image.height));
  if (factor < 1) {
    const size = { width: Math.floor(image.width * factor), height: Math.floor(image.height * factor) };
    image.release();
    return save(drawing.resize(size), format, compress);
  }
  const { uri, width, height } = await image.saveAsync({ format, compress });
  // Both hold the whole picture in memory, perhaps long after the last use.
  drawing.release();
  image.release();
  return { uri, width, height };
};

/** Saves a copy of a photo in another size, as PNG. */
export const resizePhoto = ({ uri, width, height }: ScaledPhoto, compress: number): Promise<ScaledPhoto> =>
  save(ImageManipulator.manipulate(uri).resize({ width, height }), SaveFormat.PNG, compress);

/**
 * Draws pictures anew, one after another: a phone has no memory for several at once. A camera's file also tells where and
 * when it was taken; the copy holds nothing but the picture. What may be transparent becomes a PNG: in a JPEG it would be
 * black.
 */
export const redrawPhotos = async (
  photos: readonly { uri: string; mimeType?: string }[],
): Promise<ScaledPhoto[]> => {
  const drawn: ScaledPhoto[] = [];
  for (const { uri, mimeType } of photos) {
    const format = mimeType && TRANSPARENT.includes(mimeType) ? SaveFormat.PNG : SaveFormat.JPEG;
    drawn.push(await save(ImageManipulator.manipulate(uri), format, QUALITY));
  }
  return drawn;
};
