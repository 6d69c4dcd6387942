import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface ScaledPhoto {
  uri: string;
  width: number;
  height: number;
}

/** Saves a copy of a photo in another size, as PNG. */
export const resizePhoto = async (
  { uri, width, height }: ScaledPhoto,
  compress: number,
): Promise<ScaledPhoto> => {
  const image = await ImageManipulator.manipulate(uri).resize({ width, height }).renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.PNG, compress });
  return { uri: saved.uri, width: saved.width, height: saved.height };
};
