import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface ScaledPhoto {
  uri: string;
  width: number;
  height: number;
}

const QUALITY = 0.7;

const save = async (
  drawing: ReturnType<typeof ImageManipulator.manipulate>,
  format: SaveFormat,
  compress: number,
): Promise<ScaledPhoto> => {
  const image = await drawing.renderAsync();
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
 * Draws a picture anew. A camera's file also tells where and when it was taken; the copy holds nothing but the picture.
 * A PNG stays one, since it may be transparent.
 */
export const redrawPhoto = (uri: string, mimeType = ''): Promise<ScaledPhoto> =>
  save(
    ImageManipulator.manipulate(uri),
    mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG,
    QUALITY,
  );
